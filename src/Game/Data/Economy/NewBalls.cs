namespace Fivelane.Game;

/// <summary>Balls that came with a revive or an unlocked world; the run that begins then shows them once.</summary>
public static class NewBalls
{
    static int count;
    static int? world;

    /// <param name="world">Only a run there shows them.</param>
    public static void Note(int count, int? world = null) => (NewBalls.count, NewBalls.world) = (count, world);

    /// <summary>How many a run in the world should show; the next one shows none.</summary>
    public static int TakeFor(int world)
    {
        if (NewBalls.world is { } only && only != world) return 0;
        int taken = count;
        count = 0;
        return taken;
    }
}
