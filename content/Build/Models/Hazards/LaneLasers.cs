namespace Fivelane.Content;

/// <summary>
/// Posts whose light bars their tile until the trigger of the same sign is touched. The light belongs to the effect, which the game switches.
/// </summary>
public sealed class LaneLasers : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        Laser("Base/World/Enemies/52_EnemyRedLaserH", 4, "Signal", isLevel: true),
        Laser("Base/World/Enemies/53_EnemyRedLaserV", 4, "Signal", isLevel: false),
        Laser("Base/World/Enemies/54_EnemyGreenLaserH", 3, "OtherSignal", isLevel: true),
        Laser("Base/World/Enemies/55_EnemyGreenLaserV", 3, "OtherSignal", isLevel: false),
    ];

    /// <param name="sides">of the posts, by which one tells to which trigger they belong, as by the light's colour</param>
    static Model Laser(string path, int sides, string light, bool isLevel) => new(path, () =>
    {
        var laser = Nodes.Model(path);
        Nodes.Ember(laser, 0.7f);
        Upright.Shape("posts", laser, Posts(sides, isLevel), MaterialKind.Enemy);
        if (isLevel)
        {
            _ = new SceneObject("anim", laser);
            _ = new SceneObject("altAnim", laser);
        }
        var beams = new SceneObject("particles", laser);
        beams.AddComponent<ParticleSystem>(p =>
        {
            (p.Material, p.Cell, p.Paint, p.Loops, p.Duration, p.Rate) =
                (Refer.Material("Materials/" + light), (int)SpriteCell.Dot, 0.5f, true, 1, 18);
            (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh, p.Radius) = (0.2f, 0.4f, 0.2f, 0.6f, 0.03f, 0.06f, 0.4f);
        });
        foreach (float height in (ReadOnlySpan<float>)[0.25f, 0.6f])
        {
            Beam("beam", light, 0.2f, 0.9f, height);
            Beam("core", "Particle", 0.05f, 1, height + 0.005f);
        }
        return laser;

        void Beam(string name, string material, float half, float strength, float height)
        {
            var beam = Nodes.Sprite(name, beams, material, SpriteCell.Beam, new Vector2(half, 0.42f),
                SpriteFacing.Along, strength, 0.8f, new Vector3(0, 0, -height));
            if (isLevel) beam.Transform.LocalAngles = new Vector3(0, 0, 90); // across the lane
        }
    });

    static Mesh Posts(int sides, bool isLevel)
    {
        const float aside = 0.42f;
        var mesh = new MeshBuilder();
        foreach (float side in (ReadOnlySpan<float>)[-aside, aside])
            mesh.Column(sides, 0.08f, 0, isLevel ? new(side, 0)
                : new(0, side)).Up(0.07f, 0.78f, Surface.Foot).Up(0.05f, 0.82f, Surface.Edge).Tip(0.95f, Surface.Point);
        return mesh.ToMesh("posts");
    }
}
