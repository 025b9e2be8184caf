namespace Fivelane.Content;

/// <summary>What bursts out of roles and streams behind them. Roles play these by their names; until then they are silent.</summary>
static class RoleEffects
{
    /// <summary>Pieces fly to all sides, once.</summary>
    public static SceneObject Burst(this SceneObject parent, string name, uint color, int pieces = 22, float speed = 3, SpriteCell shape = SpriteCell.Shard, float size = 0.09f) => Effect(parent, name, color, shape, p =>
    {
        (p.Burst, p.Duration, p.SpeedLow, p.SpeedHigh, p.LifeLow, p.LifeHigh) = (pieces, 0.5f, speed * 0.4f, speed, 0.35f, 0.7f);
        (p.SizeLow, p.SizeHigh, p.Radius, p.Pull) = (size * 0.5f, size, 0.3f, new Vector3(0, 0, 5));
    });

    /// <summary>Rises around the ball for a while.</summary>
    public static SceneObject Swirl(this SceneObject parent, string name, uint color, SpriteCell shape = SpriteCell.Spark, float seconds = 0.9f) => Effect(parent, name, color, shape, p =>
    {
        (p.Rate, p.Duration, p.SpeedLow, p.SpeedHigh, p.LifeLow, p.LifeHigh) = (36, seconds, 0.1f, 0.5f, 0.3f, 0.6f);
        (p.SizeLow, p.SizeHigh, p.Radius, p.Pull) = (0.06f, 0.14f, 0.65f, new Vector3(0, 0, -3));
    });

    /// <summary>Stays behind the ball as long as it rolls.</summary>
    public static SceneObject Wake(this SceneObject parent, string name, uint color, SpriteCell shape = SpriteCell.SoftDisc, float size = 0.16f) => Effect(parent, name, color, shape, p =>
    {
        (p.Rate, p.Loops, p.SpeedLow, p.SpeedHigh, p.LifeLow, p.LifeHigh) = (26, true, 0.1f, 0.4f, 0.25f, 0.5f);
        (p.SizeLow, p.SizeHigh, p.Radius, p.Pull) = (size * 0.6f, size, 0.2f, new Vector3(0, 0, -0.8f));
    });

    static SceneObject Effect(SceneObject parent, string name, uint color, SpriteCell shape, Action<ParticleSystem> like)
    {
        var node = new SceneObject(name, parent);
        node.AddComponent<ParticleSystem>(p =>
        {
            (p.Material, p.Cell, p.Paint) = (Refer.Material("Materials/Particle"), (int)shape, 0.6f);
            (p.StartColor, p.EndColor) = (Skin.Ink(color), Skin.Ink(color).WithAlpha(0));
            like(p);
        });
        return node;
    }
}
