using Fivelane.Levels;

namespace Fivelane.Journeys;

/// <summary>The first world is mastered twice, and one whose neighbour is locked: the way leads past that.</summary>
static class Finishing
{
    const int BeforeLocked = 46;

    public static readonly Journey Journey = new("finishing", TwiceThrough, PastALock);

    static void TwiceThrough(Player p)
    {
        p.ComeHome();
        p.Enter(1);
        p.See(ViewNames.PromptViewModule);
        p.Check(p.Play(Wishes.Gems));
        LeaveUndoubled(p);
        p.See(ViewNames.MainViewModule);
        p.Check(CurrentWorld.Num == 2);
        p.PlayTo(3); // it rolls on by itself
        p.Pause();
        p.Wait(0.5);
        p.Choose("HomeSprite");
        p.See(ViewNames.LoginViewModule);
        p.Wait(1);
        p.TurnPage(-1);
        p.Look("mastered");
        p.Choose("LevelButton");
        p.See(ViewNames.PromptViewModule);
        p.Check(p.Play(Wishes.Everything));
        p.TakePieces();
        p.See(ViewNames.LevelInformationFlowViewModule);
        p.Wait(1);
        p.Look("pieces-counted");
        p.See(ViewNames.ResultNormalViewModule); // once there was time to look
        p.SeeResult();
        p.Wait(0.5);
        p.Look("crowns-land");
        p.Wait(2);
        p.Look("second-time");
        p.Choose("btn_next");
        p.See(ViewNames.MainViewModule);
        p.Check(CurrentWorld.Num == 2);
    }

    static void LeaveUndoubled(Player p)
    {
        p.See(ViewNames.ResultDoubleRewardViewModule);
        int keys = PropUtil.Get_YaoShi;
        p.Wait(2);
        p.Look("reward");
        p.Choose("btn_quit");
        p.Wait(0.4);
        p.Look("taken");
        p.Check(PropUtil.Get_YaoShi == keys); // it was the player's when the screen came
        p.TakePieces();
        p.See(ViewNames.ResultLevelViewModule);
    }

    static void PastALock(Player p)
    {
        UnlockDataModule.SetLockState(BeforeLocked, LockState.UNLOCK); // as pieces do
        p.ComeHome();
        p.Enter(BeforeLocked);
        p.See(ViewNames.MainViewModule);
        p.Check(p.Play(Wishes.None));
        p.See(ViewNames.ResultDoubleRewardViewModule);
        int keys = PropUtil.Get_YaoShi;
        p.Choose("btn_double_prize");
        p.WatchVideo();
        p.Check(PropUtil.Get_YaoShi == keys + 1);
        p.PassAdvert();
        p.See(ViewNames.ResultLevelViewModule);
        p.Wait(1.5);
        p.Look("past-the-lock");
        p.See(ViewNames.MainViewModule);
        p.Check(CurrentWorld.Num == 2); // the first one that waits
    }
}
