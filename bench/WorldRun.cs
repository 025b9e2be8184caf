using Fivelane.Game;
using Fivelane.Levels;

namespace Fivelane.Bench;

/// <summary>
/// The real game, played by the pilot. Every two seconds some frames are drawn and timed, and the last picture is sent again, bare;
/// what lies between is played blind.
/// </summary>
sealed class WorldRun
{
    const int RoundEvery = 120, FramesInRound = 20, WarmUpFrames = 5, WarmUpRounds = 3;

    readonly IGraphicsDevice window = Graphics.Device, blind = new NullDevice { Window = Graphics.Device };
    readonly Measure game = new("game", static () => FrameLoop.Step(1 / 60d));
    readonly Measure loop;
    BareLoop? bare;
    int frame;

    WorldRun() => loop = new Measure("bare loop", () => bare!.ShowFrame());

    public static void Play(int world)
    {
        Time.Source = new ManualTime();
        App.StorageRoot = Directory.CreateTempSubdirectory("bench").FullName;
        GameProgram.Start(new GameOptions { World = world });
        var run = new WorldRun();
        GamePilot.Play(world, Wishes.Everything, run.Step);
        Console.WriteLine($"World {world} to row {(int)Ball.Position.Y}");
        Measure.Compare(run.game, run.loop);
    }

    void Step()
    {
        if (!GameManager.GameStarted)
        {
            FrameLoop.Step(1 / 60d);
            return;
        }
        int left = RoundEvery - frame++ % RoundEvery; // frames to the end of the round
        Graphics.Device = left <= FramesInRound + WarmUpFrames ? window : blind;
        if (left == FramesInRound) game.EndRound(counts: false);
        game.ShowFrame();
        if (left > 1) return;
        bool counts = frame / RoundEvery > WarmUpRounds;
        game.EndRound(counts);
        bare = new BareLoop(window);
        loop.Run(WarmUpFrames, counts: false);
        loop.Run(FramesInRound, counts);
    }
}
