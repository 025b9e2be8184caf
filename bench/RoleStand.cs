using System.Globalization;
using Fivelane.Game;

namespace Fivelane.Bench;

/// <summary>What a frame costs with each role beside the plain ball: at the start of a world, with all that the role shows while it rolls.</summary>
static class RoleStand
{
    const int Rounds = 21, FramesInRound = 5, WarmUp = 2;

    /// <summary>Frames in which a role greets the player, and in which its trail grows. Nobody looks at them.</summary>
    const int Greeting = 75, Growing = 40;

    static readonly IGraphicsDevice window = Graphics.Device, blind = new NullDevice { Window = Graphics.Device };

    public static void Compare(int world, RoleKind[] roles)
    {
        Time.Source = new ManualTime();
        App.StorageRoot = Directory.CreateTempSubdirectory("bench").FullName;
        GameProgram.Start(new GameOptions { World = world });
        while (Ball.Present == null || !GameInput.m_isListen) FrameLoop.Step(1 / 60d);
        foreach (var role in roles)
        {
            Measure plain = new("plain", Step), worn = new(role.ToString(), Step);
            for (int round = 0; round < Rounds; round++)
            {
                Show(RoleKind.DefaultBall, plain);
                Show(role, worn);
            }
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{role,-15}{Measure.Ratio(worn, plain),6:0.000}   (goal 1.05 at most)"));
        }
    }

    static void Show(RoleKind role, Measure measure)
    {
        EventCenter.Send(LocalMessageType.CC_CHANGE_BALL, role);
        Pass(Greeting);
        Ball.Present!.m_ballBase!.OnStartRolling();
        Pass(Growing);
        measure.Run(WarmUp, counts: false);
        measure.Run(FramesInRound, counts: true);
    }

    static void Pass(int frames)
    {
        Graphics.Device = blind;
        for (int i = 0; i < frames; i++) Step();
        Graphics.Device = window;
    }

    static void Step() => FrameLoop.Step(1 / 60d);
}
