using System.Globalization;
using Fivelane.Game;

namespace Fivelane.Bench;

/// <summary>What a frame costs with each role beside the plain ball: at the start of a world, with all that the role shows while it rolls.</summary>
static class RoleStand
{
    const int Rounds = 7, FramesInRound = 10, WarmUp = 3;

    public static void Compare(int world, RoleKind[] roles)
    {
        Time.Source = new ManualTime();
        App.StorageRoot = Directory.CreateTempSubdirectory("bench").FullName;
        GameProgram.Start(new GameOptions { World = world });
        while (GameManager.theBall == null || !GameInput.m_isListen) FrameLoop.Step(1 / 60d);
        foreach (var role in roles)
        {
            Measure plain = new("plain", Step), worn = new(role.ToString(), Step);
            for (int round = 0; round < Rounds; round++)
            {
                Show(RoleKind.DefaultBall, plain);
                Show(role, worn);
            }
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{role,-15}{Measure.Ratio(worn, plain),6:0.00}   (goal 1.05 at most)"));
        }
    }

    static void Show(RoleKind role, Measure measure)
    {
        Singleton<EventCenter>.Instance.Dispatch(LocalMessageType.CC_CHANGE_BALL, role);
        GameManager.theBall!.m_ballBase!.OnStartRolling();
        measure.Run(WarmUp, counts: false);
        measure.Run(FramesInRound, counts: true);
    }

    static void Step() => FrameLoop.Step(1 / 60d);
}
