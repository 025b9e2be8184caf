namespace Fivelane.Game;

/// <summary>What lies behind the menu.</summary>
/// <param name="Face">whose face it has: the number of a world</param>
/// <param name="Theme">which gives the colours, counted from 0</param>
public readonly record struct Land(int Face, int Theme)
{
    /// <summary>As a world begins, counted from 0.</summary>
    public static Land Of(int world) => new(world + 1, LevelDesigner.GetStartingThemeIndexFor(world));
}
