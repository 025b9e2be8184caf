namespace Fivelane.Levels;

/// <summary>
/// How hard each world should be, in the order in which players meet them. Finished worlds are held to the falls of a beginner, since narrow gates
/// make a calm world hard and wide ones a busy world easy. How much there is to do is where a plan begins.
/// </summary>
public static class Ladder
{
    /// <summary>The ghost nights in their order; they stand apart from the other worlds.</summary>
    public static IReadOnlyList<int> Nights { get; } = [53, 52, 31, 12, 11, 30];

    static readonly int[] journey = [.. Enumerable.Range(1, LevelWorld.Count).Except(Nights)];

    /// <summary>
    /// Falls a minute in the last ghost night. Who falls goes back to a checkpoint and meets the same gates again, so that each step up weighs
    /// more than the one before.
    /// </summary>
    const float HardestNight = 3;

    /// <summary>Falls that a beginner takes in one run before he gives up, however long the world is: the game lets him go on six times.</summary>
    const float Patience = 8;

    /// <summary>Every sixth world or so lets players get their breath back.</summary>
    static readonly int[] breathers = [8, 16, 22, 28, 36, 42, 48];

    const float Breath = 0.6f;
    const int MostSwings = 8;

    /// <summary>Here the road itself winds between three lanes, beat after beat: two at once are the dance.</summary>
    const int Slalom = 25;

    /// <summary>
    /// Share of the falls that worlds may have which feel otherwise than they count: the slalom soon becomes a dance, and among columns that close
    /// in from both sides a beginner loses heart.
    /// </summary>
    static readonly Dictionary<int, float> felt = new() { [Slalom] = 1.25f, [46] = 0.8f, [47] = 0.8f };

    /// <summary>Forced actions a second that a new plan aims for.</summary>
    public static float ActionsOf(LevelWorld world)
    {
        int night = Nights.ToList().IndexOf(world.Number);
        return night >= 0 ? Between(0.5f, 1.2f, night / (Nights.Count - 1f)) : OnJourney(Array.IndexOf(journey, world.Number) + 1);
    }

    /// <summary>Places that may ask for two lanes at once: none in the first half of the way.</summary>
    public static int SwingsOf(LevelWorld world)
    {
        if (world.Number == Slalom) return int.MaxValue;
        int night = Nights.ToList().IndexOf(world.Number);
        float way = night >= 0 ? night / (Nights.Count - 1f) : Array.IndexOf(journey, world.Number) / (journey.Length - 1f);
        return (int)MathF.Round(Math.Max(0, Between(-MostSwings, MostSwings, way)));
    }

    /// <summary>Falls a minute of a beginner who meets the world for the first time.</summary>
    /// <param name="seconds">How long a run takes.</param>
    public static float FallsOf(LevelWorld world, float seconds) =>
        MathF.Min(FallsOf(world), Patience * 60 / seconds) * felt.GetValueOrDefault(world.Number, 1);

    static float FallsOf(LevelWorld world)
    {
        int night = Nights.ToList().IndexOf(world.Number);
        if (night >= 0) return Between(0.5f, HardestNight, night / (Nights.Count - 1f));
        if (world.Number == journey[0]) return 0.6f; // where everybody learns to steer
        return Between(1, 3.5f, Array.IndexOf(journey, world.Number) / (journey.Length - 1f)) * (breathers.Contains(world.Number) ? Breath : 1);
    }

    static float OnJourney(int place) => place <= 10 ? Between(0.6f, 1, (place - 1) / 9f) : Between(1, 1.5f, (place - 10f) / (journey.Length - 10));

    static float Between(float from, float to, float share) => from + (to - from) * share;
}
