namespace Fivelane.Levels;

/// <summary>Lets the pilot play a world in the real game.</summary>
static class PlayCommand
{
    public static int Run(LevelWorld world, int[] rows)
    {
        var report = Stage.Play(world, Wishes.Everything, rows);
        Console.WriteLine($"World {world.Number} {report}");
        return report.Death is null ? 0 : 1;
    }
}
