namespace Fivelane.Levels;

/// <summary>
/// Takes single strokes out of a finished level that leave no time, where composing it anew would change all of it, and plays it again.
/// </summary>
static class MendCommand
{
    public static int Run(LevelWorld world)
    {
        var level = LevelFolders.Read(world);
        Mending.Apply(level, world);
        File.WriteAllText(Path.Combine(LevelFolders.Worlds, $"Level{world.Number}.txt"), level.Write());
        return PlayCommand.Run(level, world);
    }
}
