namespace Fivelane.Levels;

/// <summary>
/// Lets somebody who errs play a world in the real game, from checkpoint to checkpoint, and photographs what he had before his eyes a second
/// before each fall: it must have shown what was coming.
/// </summary>
static class MeetCommand
{
    /// <summary>Falls after which he gives up.</summary>
    const int Patience = 30;

    /// <summary>Rows between two falls that one picture shows.</summary>
    const int SameSight = 4;

    public static int Run(LevelWorld world, int seed = 1)
    {
        var level = LevelFolders.Read(world);
        int falls = 0;
        var ball = Stage.Begin(level, world);
        LivesManager.RechargeLives(Patience);
        var run = new Pilot(ball, level.Rows.Count, world, Hand.Beginner, Judge.Casual, seed)
            .Play(level.Rows.Count - 1, _ => ++falls > Patience ? -1 : GameManager.PathCentre);
        Console.WriteLine($"World {world.Number}: a beginner {(ball.Death is null ? "comes through" : "gives up")} after {run.Falls.Count} falls: "
            + string.Join(", ", run.Falls.GroupBy(f => f).OrderBy(g => g.Key.Row)
                .Select(g => $"{g.Key.Row} {g.Key.Why}{(g.Count() > 1 ? $" {g.Count()} times" : "")}")));

        var rows = new List<int>();
        foreach (int row in run.Falls.Select(f => Math.Max(LevelWorld.FirstBeatRow + 1, f.Row - (int)world.Speed(f.Row))).Order())
            if (rows.Count == 0 || row - rows[^1] > SameSight) rows.Add(row);
        using var pictures = PlayCommand.Start(world, rows);
        Console.Write(pictures.StandardOutput.ReadToEnd());
        pictures.WaitForExit();
        return pictures.ExitCode;
    }
}
