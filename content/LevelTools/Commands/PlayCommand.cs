namespace Fivelane.Levels;

/// <summary>
/// Lets the pilot play levels in the real game, which has the last word on them. The game then has the tiles, so nothing else can
/// be judged afterwards.
/// </summary>
static class PlayCommand
{
    public static int Run(LevelWorld world, params ReadOnlySpan<int> rows) =>
        Run(LevelReader.Read(File.ReadAllText(Path.Combine(LevelFolders.Worlds, $"Level{world.Number}.txt")), []), world, rows);

    public static int Run(LevelText level, LevelWorld world, params ReadOnlySpan<int> rows)
    {
        int gems = TileRules.Places(level, r => r.Gem).Count(), crowns = TileRules.Places(level, r => r.Crown).Count();
        var played = Stage.Play(level, world, rows);
        bool isMastered = played.Death is null && played.Gems == gems && played.Crowns == crowns;
        Console.WriteLine($"World {world.Number}{(isMastered ? "" : " FAULT")} in the game: {played} (of {gems} and {crowns})");
        return isMastered ? 0 : 1;
    }
}
