namespace Fivelane.Content;

/// <summary>Tiles that throw the ball up. They bring their own ground, and a curtain of light that tells of them from far away.</summary>
public sealed class JumpPads : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        Pad("Base/World/Core/07_jump", _ => { }),
        Pad("Base/World/Core/07_jump 1", SideArrows),
        Pad("Pack/World/Level34/Enemies/285_Level34_Jump1Tile", _ => { }),
        Pad("Pack/World/Level50/Enemies/584_Level50SecondJump", FloorAbove),
    ];

    static Model Pad(string path, Action<MeshBuilder> signs) => new(path, () =>
    {
        var pad = Nodes.Model(path);
        Upright.Shape("slab", pad, Slabs.Tile(), MaterialKind.Mover);

        var armed = Upright.Shape("state1", pad, Spring(0.07f, Surface.Sign, signs), MaterialKind.Mover);
        Nodes.Sprite("light", armed, "Glow", SpriteCell.SoftDisc, new Vector2(0.9f), SpriteFacing.Floor, 0.4f, 0.4f, new Vector3(0, 0, -0.04f));
        Nodes.Sprite("curtain", armed, "Glow", SpriteCell.Curtain, new Vector2(0.42f, 0.85f),
            SpriteFacing.Upright, 0.85f, 0.25f, new Vector3(0, 0.42f, -0.9f));

        // Pressed down, its light gone.
        Upright.Shape("state2", pad, Spring(0.03f, Surface.Rim.Shaded(0.8f), signs), MaterialKind.Mover);
        return pad;
    });

    /// <summary>An eight-sided frame around the signs, which lie on a plate inside it.</summary>
    static Mesh Spring(float height, Surface sign, Action<MeshBuilder> signs)
    {
        float plate = height - 0.03f;
        var mesh = new MeshBuilder();
        mesh.Column(8, 0.42f, 0).Up(0.4f, height, Surface.Side).Up(0.38f, height + 0.02f, Surface.Rim)
            .To(0.345f, Surface.Rim).Up(0.33f, plate, Surface.Side).Lid(Surface.Plate.Shaded(0.9f));
        foreach (float tip in (ReadOnlySpan<float>)[0.05f, 0.25f]) mesh.Chevron(tip, 0.2f, 0.11f, plate, plate + 0.05f, sign);
        signs(mesh);
        return mesh.ToMesh("spring");
    }

    /// <summary>Says that another floor lies above: a leaping ball is carried up to it.</summary>
    static void FloorAbove(MeshBuilder mesh)
    {
        foreach (float y in (ReadOnlySpan<float>)[0.38f, -0.38f]) mesh.Stroke(new(-0.2f, y), new(0.2f, y), 0.05f, 0, 0.1f);
    }

    /// <summary>Says that the pad sways from side to side.</summary>
    static void SideArrows(MeshBuilder mesh)
    {
        foreach (float turn in (ReadOnlySpan<float>)[90, -90]) mesh.Put(Solids.Turned(0, 0, turn), m => m.Chevron(0.46f, 0.07f, 0.05f, 0, 0.06f));
    }
}
