namespace Fivelane.Game;

/// <summary>The cells around a hazard that are dangerous too.</summary>
public readonly record struct DangerSpread(AdjacencyPattern Pattern, int Length);

/// <summary>
/// A kind of danger. Without traits it is only a mark on a tile that something else endangers; no enemy tile carries it.
/// </summary>
public sealed record Hazard(KillRule Kills, TileTraits Traits = TileTraits.None, TileAnimType? Animation = null, GeoType? Model = null)
{
    /// <summary>On a second-floor tile: how it treats the ball up there, while the one below passes.</summary>
    public DeathType Upper { get; init; }

    public DangerSpread? Spread { get; init; }

    /// <summary>Passed to the animator.</summary>
    public Tri Variant { get; init; }

    public bool Has(TileTraits traits) => (Traits & traits) == traits;
}
