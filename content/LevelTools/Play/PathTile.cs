namespace Fivelane.Levels;

/// <summary>One tile during a run. It carries the ball while the ball's distance lies between From and Until.</summary>
public sealed class PathTile(TileRule rule, int row, int lane)
{
    public readonly TileRule Rule = rule;
    public readonly int Row = row, Lane = lane;

    /// <summary>How it kills; neighbours may have made it deadly.</summary>
    public Kill Kill = rule.Kill;
    public float From = float.MinValue, Until = float.MaxValue;

    /// <summary>It did what it does once: threw the ball, moved or crumbled.</summary>
    public bool Used;

    /// <summary>Part of a floor that has stepped away or arrived; such floor joins nothing any more.</summary>
    public bool Moved;

    /// <summary>Another part of its floor stepped into its place.</summary>
    public bool Replaced;

    /// <summary>Its gem or crown is gone.</summary>
    public bool Taken;

    public bool Carries(float y) => Rule.Floor && y >= From && y < Until;
}
