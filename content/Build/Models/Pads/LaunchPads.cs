/*
 * Builds the launch plates, each as a path with a function that makes its nodes. Pad meshes the
 * armed and the pressed state with the same Plate method, then adds the sound named in the list.
 * The light sprites hang below the armed node, so they come and go with it.
 */
namespace Fivelane.Content;

/// <summary>Plates on ordinary tiles that shoot the ball up, higher than a jump pad does, or several times in a row.</summary>
public sealed class LaunchPads : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        Pad("Base/World/Enemies/157_SuperJumper", "SuperJump", 3),
        Pad("Pack/World/Level25/Enemies/213_Level25_SuperJumperFictitious", "SuperJump", 3),
        Pad("Pack/World/Level23/Enemies/179_Level23_SuccessiveJump", "SuccessiveJump", 1),
    ];

    static Model Pad(string path, string sound, int chevrons) => new(path, () =>
    {
        var pad = Nodes.Model(path);
        var armed = Upright.Shape("state1", pad, Plate(0.12f, chevrons, Surface.Sign), MaterialKind.Mover);
        Nodes.Sprite("light", armed, "Glow", SpriteCell.SoftDisc, new Vector2(1), SpriteFacing.Floor, 0.5f, 0.4f, new Vector3(0, 0, -0.04f));
        // Up is negative Z here: the centre lies 1.35 up and the half-height is 1.3, so the foot
        // of the curtain hangs 0.05 above the ground.
        Nodes.Sprite("curtain", armed, "Glow", SpriteCell.Curtain, new Vector2(0.44f, 1.3f),
            SpriteFacing.Upright, 0.9f, 0.3f, new Vector3(0, 0.42f, -1.35f));
        Upright.Shape("state2", pad, Plate(0.04f, chevrons, Surface.Rim.Shaded(0.8f)), MaterialKind.Mover);
        Nodes.Sound(pad, sound);
        return pad;
    });

    /// <summary>A round plate between four studs.</summary>
    static Mesh Plate(float height, int chevrons, Surface sign)
    {
        var mesh = new MeshBuilder();
        mesh.Column(8, 0.38f, 0).Up(0.36f, height, Surface.Side).Up(0.33f, height + 0.02f, Surface.Rim).Lid(Surface.Plate);
        for (int i = 0; i < chevrons; i++) mesh.Chevron(0.25f - 0.15f * i + 0.075f * (3 - chevrons), 0.2f, 0.08f, height, height + 0.05f, sign);
        // The turn by 45 degrees takes the stud from (0.53, 0) to about (0.37, 0.37), towards a
        // corner of the tile and clear of the plate.
        mesh.Around(4, m => m.Put(Solids.Turned(0, 0, 45),
            s => s.Column(4, 0.05f, 0, new(0.53f, 0)).Up(0.04f, 0.1f, Surface.Side).Lid(Surface.Sign)));
        return mesh.ToMesh("pad");
    }
}
