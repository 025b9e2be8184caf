using System.Threading.Tasks;

namespace Fivelane.Levels;

/// <summary>
/// Says how many balls players lose who begin a world anew after each fall, until they finish it for the first time. What a new player starts with
/// is measured by that.
/// </summary>
static class BallsCommand
{
    const int Players = 200, Patience = 200;

    /// <summary>Shares of the players, from the many to nearly all.</summary>
    static readonly float[] shares = [0.5f, 0.75f, 0.9f, 0.95f, 0.98f];

    /// <summary>Runs after which a newcomer steers like a beginner.</summary>
    const int Practice = 30;

    /// <summary>Somebody who has never held such a game.</summary>
    static readonly Hand clumsy = new("clumsy newcomer", 0.36f, 0.3f, 0.09f, 6, 2.5f, 0.7f);

    public static void Run(LevelWorld world)
    {
        var level = LevelFolders.Read(world);
        foreach (var hand in (Hand[])[clumsy, Hand.Players[0], Hand.Beginner])
        {
            var lost = new (int Balls, float Minutes)[Players];
            Parallel.For(0, Players, player => lost[player] = Lose(level, world, hand, player));
            Console.WriteLine($"A {hand.Name} loses " + string.Join(", ", shares.Select(share =>
                $"{Verdict.Quantile(lost.Select(l => (float)l.Balls), share):0} balls in "
                + $"{Verdict.Quantile(lost.Select(l => l.Minutes), share):0} minutes ({share * 100:0} %)")));
        }
    }

    static (int Balls, float Minutes) Lose(LevelText level, LevelWorld world, Hand hand, int player)
    {
        int frames = 0;
        for (int run = 0; run < Patience; run++)
        {
            var flight = new Pilot(level, world, Trained(hand, run), Judge.Casual, player * Patience + run + 1).Play(level.Rows.Count - 1);
            frames += flight.Track.Count;
            if (flight.Falls.Count == 0) return (run, frames / 3600f);
        }
        return (Patience, frames / 3600f);
    }

    /// <summary>The hand after some runs: everybody learns.</summary>
    static Hand Trained(Hand hand, int runs)
    {
        float share = Math.Min(1, runs / (float)Practice);
        var able = Hand.Beginner;
        return hand with
        {
            Delay = Between(hand.Delay, able.Delay), Aim = Between(hand.Aim, able.Aim), Timing = Between(hand.Timing, able.Timing),
            Speed = Between(hand.Speed, able.Speed), LapseEvery = Between(hand.LapseEvery, able.LapseEvery), Lapse = Between(hand.Lapse, able.Lapse),
        };

        float Between(float from, float to) => from + (to - from) * share;
    }
}
