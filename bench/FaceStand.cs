using System.Globalization;
using Fivelane.Game;
using Fivelane.Levels;

namespace Fivelane.Bench;

/// <summary>
/// What a frame costs with a world's face beside the plain scenery of its theme. The pilot plays the world; at some rows time nearly stands still,
/// and both are shown by turns.
/// </summary>
sealed class FaceStand(int world)
{
    const int Stops = 5, Turns = 4, FramesInTurn = 8, WarmUp = 3;
    const double Moment = 1 / 6000d;

    readonly IGraphicsDevice window = Graphics.Device, blind = new NullDevice { Window = Graphics.Device };
    readonly Measure plain = new("plain", ShowMoment), worn = new("face", ShowMoment);
    int stops;

    public static void Compare(int world)
    {
        Time.Source = new ManualTime();
        App.StorageRoot = Directory.CreateTempSubdirectory("bench").FullName;
        GameManager.GamesBeforeFirstTutorial = int.MaxValue;
        GameProgram.Start(new GameOptions { World = world });
        var stand = new FaceStand(world);
        Graphics.Device = stand.blind;
        GamePilot.Play(world, Wishes.Everything, stand.Step);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"World {world,2}  {Measure.Ratio(stand.worn, stand.plain):0.00} by processor, "
                + $"{Measure.TimeRatio(stand.worn, stand.plain):0.00} on the clock   (goal 1.10 at most)"));
    }

    void Step()
    {
        FrameLoop.Step(1 / 60d);
        if (!GameManager.GameStarted || GameManager.GameOver || Ball.RowNum < (stops + 0.5f) / Stops * LevelDesigner.WorldLength) return;
        Graphics.Device = window;
        for (int turn = 0; turn < Turns; turn++)
        {
            // The first one of each turn is last in the next.
            Show(turn % 2 == 0);
            Show(turn % 2 != 0);
        }
        WorldFaces.Enter(world);
        Graphics.Device = blind;
        stops++;
    }

    void Show(bool withFace)
    {
        WorldFaces.Enter(withFace ? world : 0);
        RandomUtils.SetSeed(RandomUtils.DefaultSeed); // the same pieces in the same places
        MidgroundManager.SwitchTo(LevelDesigner.GetStartingThemeNumberFor(world) - 1, Camera.Main!.Transform.Position.Y + 1);
        var measure = withFace ? worn : plain;
        measure.Run(WarmUp, counts: false);
        measure.Run(FramesInTurn, counts: true);
    }

    static void ShowMoment() => FrameLoop.Step(Moment);
}
