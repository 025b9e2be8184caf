using Fivelane.Levels;

namespace Fivelane.Journeys;

/// <summary>Somebody who has never seen the game masters its first world, looks at the second, and comes back later.</summary>
static class FirstMinutes
{
    public static readonly Journey Journey = new("first-minutes", FirstEvening, ComeBack);

    static void FirstEvening(Player p)
    {
        p.See(ViewNames.LoginViewModule);
        p.Wait(1);
        p.Look("home");
        p.GoOn(); // with the first
        p.See(ViewNames.PromptViewModule);
        p.Look("start");
        p.LetItDie();
        p.SeeResult();
        p.Wait(2);
        p.Look("result");
        p.Choose("btn_play");
        p.Check(p.Play(Wishes.Gems, pictureEvery: 20));
        FollowReward(p);
        TryNextWorld(p);
    }

    static void FollowReward(Player p)
    {
        p.See(ViewNames.ResultDoubleRewardViewModule);
        p.Wait(3);
        p.Look("reward");
        p.Choose("btn_double_prize");
        p.See(ViewNames.VideoViewModule);
        p.Wait(2);
        p.Look("video");
        p.WatchVideo();
        p.Wait(0.3);
        p.Look("doubled");
        p.TakePieces();
        p.See(ViewNames.ResultLevelViewModule);
        p.Wait(1.5);
        p.Look("next-world");
    }

    static void TryNextWorld(Player p)
    {
        p.See(ViewNames.PromptViewModule);
        p.Look("world-2");
        p.Check(CurrentWorld.Num == 2);
        p.SetRolling(); // the first time it waits
        p.PlayTo(20);
        p.Pause();
        p.Wait(0.5);
        p.Look("pause");
        p.Choose("HomeSprite");
        p.See(ViewNames.LoginViewModule);
        p.Wait(1);
        p.Look("page-2");
        p.Check(WorldProgressStore.GetBestProgress(1) >= 19); // also of a run that was given up
        p.Choose("CloseButton");
        p.Wait(1);
        p.Look("home");
    }

    static void ComeBack(Player p)
    {
        p.See(ViewNames.LocalPlumageViewModule); // the next world, since the first is mastered
        p.Look("new-world");
        p.Choose("close");
        p.See(ViewNames.LoginViewModule);
        p.Wait(1);
        p.Look("home");
        p.Choose("LogeSprite");
        p.Wait(1);
        p.Look("last-played");
        p.Check(Player.PageInView == 2);
        p.TurnPage(-1);
        p.Look("mastered");
        p.Check(Player.PageInView == 1 && WorldProgressStore.GetBestProgress(0) == 100);
    }
}
