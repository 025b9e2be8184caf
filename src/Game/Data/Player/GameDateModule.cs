namespace Fivelane.Game;

/// <summary>Kept free for what belongs to a day of play; it holds nothing yet.</summary>
public sealed class GameDateModule() : DataModule(DataModuleNames.GameDateModule);
