namespace Fivelane.Content;

/// <summary>Signs on tiles that carry the ball away, or that start by themselves. They point forward; the game turns them.</summary>
public sealed class Arrows : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        Sign("Base/World/Arrows/01_moveArrow", "Mover", m => Chevrons(m, 0.02f, 0.28f)),
        Sign("Base/World/Arrows/02_moveAutoArrow", "Mover", AutoArrow),
        // Put out the beams of their colour, whose posts have as many sides.
        Sign("Base/World/Arrows/01_triggerRedLaser", "Trigger", m => Ring(m, 4), "Signal"),
        Sign("Base/World/Arrows/02_triggerGreenLaser", "Trigger", m => Ring(m, 3), "OtherSignal"),
    ];

    /// <summary>The second look is the fired one: the sign has sunk and glows no more.</summary>
    static Model Sign(string path, string sound, Action<MeshBuilder> draw, string? plate = null) => new(path, () =>
    {
        var sign = Nodes.Model(path);
        Upright.Shape("state1", sign, Draw(0.055f, draw), MaterialKind.Mover);
        Upright.Shape("state2", sign, Draw(0.015f, draw), MaterialKind.Mover);
        if (plate is not null)
            Nodes.Sprite("plate", sign, plate, SpriteCell.Plain, new Vector2(0.47f), SpriteFacing.Floor, 0.95f, 1, new Vector3(0, 0, -0.041f));
        Nodes.Sound(sign, sound);
        return sign;
    });

    static Mesh Draw(float height, Action<MeshBuilder> draw)
    {
        var mesh = new MeshBuilder();
        draw(mesh);
        mesh.Move(0, Matrix4x4.CreateScale(1, 1, height));
        return mesh.ToMesh("sign");
    }

    static void Chevrons(MeshBuilder mesh, params ReadOnlySpan<float> tips)
    {
        foreach (float tip in tips) mesh.Chevron(tip, 0.28f, 0.13f, 0, 1);
    }

    /// <summary>A single arrow with a shaft.</summary>
    static void AutoArrow(MeshBuilder mesh)
    {
        Chevrons(mesh, 0.3f);
        mesh.Stroke(new(0, -0.26f), new(0, 0.1f), 0.12f, 0, 1);
    }

    static void Ring(MeshBuilder mesh, int sides) =>
        mesh.Column(sides, 0.4f, 0).Up(0.38f, 0.8f, Surface.Side).To(0.27f, Surface.Sign)
            .Up(0.25f, 0.3f, Surface.Side).To(0.15f, Surface.Plate).Up(0.13f, 1, Surface.Side).Lid(Surface.Sign);
}
