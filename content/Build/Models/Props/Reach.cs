namespace Fivelane.Content;

/// <summary>Whom a cell of a prop hits. It decides how high and how wide what stands there may be.</summary>
enum Reach
{
    /// <summary>Harms nobody, or has left its cell when the ball comes.</summary>
    None,
    /// <summary>A rolling ball; a leaping one passes over it.</summary>
    Roll,
    /// <summary>A leaping ball; a rolling one passes below it.</summary>
    Air,
    All,
    /// <summary>A rolling ball, and a leaping one that meets its slender upper part.</summary>
    Tall,
    /// <summary>A leaping ball that meets its slender body; a rolling one passes below it.</summary>
    Wire,
}

/// <summary>A cell that a prop stands on, so many rows ahead of its own and so many columns to the right.</summary>
readonly record struct Spot(int Ahead, int Right, Reach Reach);

/// <summary>The space that a thing fills: all of it hits, and nothing beside it does.</summary>
readonly record struct Room(Reach Reach)
{
    const float Slender = 0.17f, Foot = 0.85f;

    public float Low => Reach is Reach.Air or Reach.Wire ? 1.2f : 0;
    public float High => Reach is Reach.None or Reach.Roll ? 0.92f : 2.5f;
    public float Size => High - Low;

    /// <summary>At a share of its height.</summary>
    public float At(float share) => Low + Size * share;

    /// <summary>Half the width that is left at a height.</summary>
    public float Fit(float half, float height) => Reach == Reach.Wire || Reach == Reach.Tall && height > Foot ? MathF.Min(half, Slender) : half;
}
