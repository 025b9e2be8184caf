namespace Fivelane.Content;

/// <summary>High masts and machines that stop a leap, too: radio towers, whose waves heat the tiles beside them, and coils.</summary>
public sealed class Masts : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        RadioTower("Base/World/Enemies/43_enemyRadioTower", WhorlShape.Saucer, 4),
        RadioTower("Base/World/Enemies/110_Level14RadioTower", WhorlShape.Saucer, 8),
        RadioTower("Base/World/Enemies/135_Level15Bigtree", WhorlShape.Fir, 8),
        new("Base/World/Enemies/27_Tesla", Coil),
    ];

    static Model RadioTower(string path, WhorlShape shape, int sides) => new(path, () =>
    {
        const float height = 2.55f;
        var tower = Nodes.Model(path);
        Nodes.Shadow(tower, 0.4f, upright: true);
        Nodes.CastShadow(Upright.Shape("mast", tower, Mast(shape, sides, height), MaterialKind.Enemy), 0.25f, height * 0.9f);
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(1, 0), (-1, 0), (0, 1), (0, -1)])
            Nodes.WarningCell(tower, new Vector3(x, 0.043f, z), "heat");
        var pulse = new SceneObject("RadioPulse", tower);
        pulse.Transform.LocalPosition = new Vector3(0, height - 0.1f, 0);
        new SceneObject("Particle System", pulse).AddComponent<ParticleSystem>(p =>
        {
            (p.Material, p.Cell, p.Paint, p.Loops, p.Duration, p.Rate) = (Refer.Material("Materials/Ember"), (int)SpriteCell.Ring, 0.8f, true, 1, 2);
            (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh) = (0.9f, 0.9f, 0, 0, 1.1f, 1.1f);
            p.SizeOverLife = Curve.Straight(0, 0.1f, 1, 1);
        });
        Nodes.Socle(tower, upright: true);
        Nodes.Sound(tower, "Signal");
        return tower;
    });

    static Mesh Mast(WhorlShape shape, int sides, float height)
    {
        var mesh = new MeshBuilder();
        mesh.Block(0.36f, 0, 0.22f, sides: sides);
        mesh.Column(sides, 0.22f, 0.2f).Up(0.07f, height - 0.3f, Surface.Body).Tip(height, Surface.Edge);
        for (int i = 0; i < 3; i++)
        {
            float low = 0.75f + 0.55f * i, wide = (shape == WhorlShape.Fir ? 0.44f : 0.3f) - 0.07f * i;
            mesh.Column(sides, 0.1f, low).Up(wide, low + (shape == WhorlShape.Fir ? -0.05f : 0.06f), Surface.Hem)
                .Up(wide * 0.9f, low + 0.11f, Surface.Edge).Tip(low + 0.1f + wide, Surface.Point);
        }
        return mesh.ToUprightMesh("mast");
    }

    /// <summary>A base comes up, then three rings telescope out of it; "altAnim" is the node that carries them.</summary>
    static SceneObject Coil()
    {
        const float foot = 1.1f;
        ReadOnlySpan<(float Low, float High, float Half)> rings =
        [
            (foot - 0.2f, foot + 0.2f, 0.3f),
            (foot + 0.2f - 0.55f, foot + 0.75f, 0.21f),
            (foot + 0.75f - 0.9f, foot + 1.45f, 0.13f)
        ];
        var coil = SceneObject.Template("27_Tesla");
        Nodes.Ember(coil);
        Nodes.Shadow(coil, 0.4f);
        var anim = Nodes.Stand("anim", coil);
        var mesh = new MeshBuilder();
        mesh.Column(8, 0.4f, -0.1f).Up(0.4f, 0.1f, Surface.Edge).Up(0.36f, foot - 0.1f, Surface.Foot)
            .Up(0.4f, foot - 0.05f, Surface.Edge).Up(0.36f, foot, Surface.Edge).Lid(Surface.Lid);
        Upright.Shape("tesla_tower", anim, mesh.ToUprightMesh("tower"), MaterialKind.Enemy);
        var pulse = new SceneObject("radio_pulse", anim);
        pulse.Transform.LocalPosition = new Vector3(0, foot + 1.3f, 0);
        new SceneObject("effect", pulse).AddComponent<ParticleSystem>(p =>
        {
            (p.Material, p.Cell, p.Paint, p.Stretch, p.Loops, p.Duration, p.Rate) =
                (Refer.Material("Materials/Ember"), (int)SpriteCell.Streak, 0.8f, 0.05f, true, 1, 60);
            (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh, p.Radius) = (0.1f, 0.2f, 4, 7, 0.05f, 0.09f, 0.15f);
        });

        var rising = Nodes.Stand("altAnim", coil);
        foreach (var (low, high, half) in rings)
        {
            var ring = new MeshBuilder();
            ring.Column(8, half, low).Up(half, high - 0.12f, Surface.Body).Up(half * 1.3f, high - 0.08f, Surface.Edge)
                .Up(half * 1.2f, high, Surface.Edge).Tip(high + 0.05f, Surface.Point);
            Upright.Shape("ring", rising, ring.ToUprightMesh("ring"), MaterialKind.Enemy);
        }
        Nodes.Socle(coil);
        Nodes.Sound(coil, "Spark");
        Nodes.Sound(coil, "Spark", "altSound");
        return coil;
    }
}
