namespace Fivelane.Levels;

/// <summary>Brings a finished level to its place on the ladder, where composing it anew would change all of it, and plays it again.</summary>
static class TuneCommand
{
    public static int Run(LevelWorld world)
    {
        var level = LevelFolders.Read(world);
        new Tuning(world, level).Run(Console.WriteLine);
        File.WriteAllText(Path.Combine(LevelFolders.Worlds, $"Level{world.Number}.txt"), level.Write());
        return PlayCommand.Run(level, world);
    }
}
