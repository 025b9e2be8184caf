namespace Fivelane.Content;

/// <summary>Ground that grows or turns into place by clips, just before the ball needs it.</summary>
public sealed class ActedFloors : IModelSet
{
    const float GrowSeconds = 0.28f, TurnSeconds = 0.4f;

    public IEnumerable<Model> Models =>
    [
        Growing("Base/World/Enemies/146_EnemyExtendTile1", 0, -1),
        Growing("Base/World/Enemies/147_EnemyExtendTile2", -1, 0),
        Growing("Base/World/Enemies/148_EnemyExtendTile3", 1, 0),
        Growing("Base/World/Enemies/149_EnemyExtendTile4", 0, 1),
        new("Base/World/Enemies/171_TurnTile", Turning),
    ];

    /// <summary>Slides out of its neighbour on this side. Folded it is as thin as the joint between them.</summary>
    static Model Growing(string path, int right, int ahead) => new(path, () =>
    {
        const float folded = 0.02f;
        var floor = Nodes.Model(path);
        var (along, size) = right != 0 ? (ClipChannel.X, ClipChannel.ScaleX) : (ClipChannel.Z, ClipChannel.ScaleZ);
        float from = (right + ahead) * (0.5f - folded / 2);
        Clip Grow(string name, float start, float end, float seconds) =>
            new(name, seconds, Nodes.Ease("slab", along, from * (1 - start), from * (1 - end), 0, seconds),
            Nodes.Ease("slab", size, MathF.Max(start, folded), end, 0, seconds));

        var actor = Nodes.Actor(floor, Grow("0", 0, folded, 0.01f), Grow("Take 001", 0, 1, GrowSeconds));
        Slabs.Place("slab", actor, Slabs.UprightTile());
        for (int side = 0; side < 2; side++)
            new SceneObject("tx_shensuo" + (side + 1), floor).AddComponent<ParticleSystem>(p =>
            {
                (p.Material, p.Cell, p.Paint, p.Stretch, p.PlaysByItself, p.Burst, p.Duration) =
                    (Refer.Material("Materials/Glow"), (int)SpriteCell.Streak, 0.6f, 0.05f, true, 6, 0.4f);
                (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh, p.Radius) = (0.2f, 0.4f, 1, 2.5f, 0.03f, 0.07f, 0.3f);
            }).Transform.LocalPosition = new Vector3(side == 0 ? -0.4f : 0.4f, 0, 0);
        Nodes.Sound(floor, "Mover");
        return floor;
    });

    /// <summary>
    /// One of five tiles that turn as a bar about the middle one: upright at rest, level when the ball comes. The clips say how far the tile is
    /// from the middle.
    /// </summary>
    static SceneObject Turning()
    {
        var floor = SceneObject.Template("171_TurnTile");
        var clips = new List<Clip>();
        foreach (var (name, lanes) in ((string, int)[])[("center", 0), ("left1", -1), ("left2", -2), ("right1", 1), ("right2", 2)])
        {
            clips.Add(new(name + "_s", 0.01f, [.. Arm(lanes), Nodes.Ease("bar", ClipChannel.AngleZ, 90, 90, 0, 0.01f)]));
            clips.Add(new(name, TurnSeconds, [.. Arm(lanes), Nodes.Ease("bar", ClipChannel.AngleZ, 90, 0, 0, TurnSeconds)]));
        }
        var actor = Nodes.Actor(floor, [.. clips]);
        Slabs.Place("slab", new SceneObject("bar", actor), Slabs.UprightTile());
        Nodes.Sound(floor, "Mover");
        return floor;

        // The bar's node lies in the middle of all five, the slab as far from it as it is from there.
        static ClipTrack[] Arm(int lanes) =>
            [Nodes.Ease("bar", ClipChannel.X, -lanes, -lanes, 0, 0.01f), Nodes.Ease("bar/slab", ClipChannel.X, lanes, lanes, 0, 0.01f)];
    }
}
