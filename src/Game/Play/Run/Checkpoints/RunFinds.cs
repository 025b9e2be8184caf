namespace Fivelane.Game;

/// <summary>What a run has found up to some point.</summary>
public readonly record struct RunFinds(int Gems, int Crowns, int Balls, int Shields);
