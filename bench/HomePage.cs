using Fivelane.Game;

namespace Fivelane.Bench;

/// <summary>What a frame of the home page costs, once its world has passed by for a while and all that moves there was seen.</summary>
static class HomePage
{
    const int Rounds = 40, FramesInRound = 25;
    const double SettleSeconds = 20, Frame = 1 / 60d;

    public static void Watch()
    {
        Time.Source = new ManualTime(DateTime.UtcNow);
        App.StorageRoot = Directory.CreateTempSubdirectory("bench").FullName;
        GameProgram.Start(new GameOptions());
        var page = new Measure("home page", static () => FrameLoop.Step(Frame));
        while (MenuController.Current is not { gameType: GameType.Ready }) page.Run(1, counts: false);
        page.Run((int)(SettleSeconds / Frame), counts: false);
        for (int round = 0; round < Rounds; round++) page.Run(FramesInRound, counts: true);
        Measure.WriteHead();
        Console.WriteLine($"{page}   (goal 16 ms at most, 0 bytes)");
    }
}
