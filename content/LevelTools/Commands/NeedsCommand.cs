namespace Fivelane.Levels;

/// <summary>
/// Prints when a finished level makes the player act, by beats and rows of its music, and where the music has no stroke for it. Run it before
/// and after a piece is changed: no miss may be new.
/// </summary>
static class NeedsCommand
{
    public static void Run(LevelWorld world)
    {
        var level = LevelFolders.Read(world);
        var flight = new Pilot(level, world, Hand.Steady, Wishes.Gems).Play(level.Rows.Count - 1);
        var clock = new RunClock(flight.Track, level.Rows.Count, world);
        var lazy = new LazyPlayer(level, world);
        if (!lazy.Lives) lazy = new LazyPlayer(level, world, Demand.QuickPace);
        var accents = Accents.Of(world);
        foreach (var deed in lazy.Deeds)
            Console.WriteLine($"{Place(deed.Moment)}{(deed.Landing is { } row ? $", lands {Place(row)}" : "")}"
                + $"{(deed.Meets(accents, clock.Music) ? "" : ": missed")}");

        string Place(float row)
        {
            float at = clock.Music(row) - LevelWorld.FirstBeatRow;
            return $"beat {MathF.Floor(at / world.Beat)} row {at % world.Beat:0.#}";
        }
    }
}
