using Fivelane.Levels;

namespace Fivelane.Journeys;

/// <summary>Plays from world to world without a look at the menu, as whoever can't stop does.</summary>
static class FirstWorlds
{
    const int Last = 5, LastToBeTold = 3;

    public static readonly Journey Journey = new("first-worlds", Play);

    static void Play(Player p)
    {
        p.See(ViewNames.LoginViewModule);
        p.Wait(1);
        p.Enter(1);
        for (int world = 1; world <= Last; world++)
        {
            p.Check(p.Play(Wishes.Everything, pictureEvery: 10));
            p.Check(CurrentWorld.Num == world);
            p.See(ViewNames.ResultDoubleRewardViewModule);
            p.Wait(3);
            p.Look($"world-{world}-won");
            p.LeaveReward();
            p.See(ViewNames.ResultLevelViewModule);
            p.Wait(1.5);
            p.Look($"world-{world + 1}-uncovered");
            p.See(ViewNames.MainViewModule);
            if (world <= LastToBeTold) p.SetRolling(); // a sign still says how
            else p.SeeRoll();
        }
    }
}
