namespace Fivelane.Journeys;

/// <summary>A usual evening: a few runs through one world, with every way back into a run taken and refused.</summary>
static class Evening
{
    public static readonly Journey Journey = new("evening", Runs);

    static void Runs(Player p)
    {
        p.See(ViewNames.LoginViewModule);
        p.Wait(0.5); // what has just come doesn't answer yet
        p.Choose("LogeSprite");
        p.Wait(1);
        p.TurnPage(1);
        p.Look("world-2");
        p.Choose("LevelButton");
        StartWithHelp(p);
        PauseAndGoOn(p);
        FallEarly(p);
        FallBeyondCheckpoint(p);
        FollowResult(p);
    }

    static void StartWithHelp(Player p)
    {
        p.See(ViewNames.MainViewModule);
        p.Look("start");
        p.Choose("ShieldButton");
        p.Wait(0.4);
        p.Look("shield-flies");
        p.Wait(1);
        p.Check(PropsShield.IsUseingShield);
        p.Choose("SwitchBall");
        p.Wait(0.5);
        p.Look("some-heroes");
        p.Choose("Icon_Defaultball");
        p.Wait(0.5);
        p.Choose("SwitchBall");
        p.Wait(0.5);
        p.Choose("SwitchBall");
        p.See(ViewNames.RoleFragCollectViewModule);
        p.Wait(1);
        p.Look("heroes");
        p.Choose("close");
        p.See(ViewNames.MainViewModule);
        p.Look("armed");
    }

    static void PauseAndGoOn(Player p)
    {
        p.PlayTo(5);
        p.Pause();
        p.Wait(0.5);
        p.Look("pause");
        float row = Ball.Position.Y;
        p.Choose("ContinueButton");
        p.Wait(1);
        p.Look("counting-in");
        p.Check(Ball.Position.Y == row);
        p.Wait(2);
        p.Check(Ball.Position.Y > row);
    }

    /// <summary>Before the first checkpoint the ball comes back where it fell: for its super heart, then for those of a video.</summary>
    static void FallEarly(Player p)
    {
        p.PlayTo(12);
        p.LetItDie();
        p.See(ViewNames.InSituResurrectionViewModule);
        p.Wait(1);
        p.Look("revive-here");
        p.Choose("btn");
        p.See(ViewNames.PromptViewModule);
        p.Check(PropUtil.Super_Heart == 0);
        p.Look("revived-here");
        p.LetItDie();
        p.See(ViewNames.PurchaseSuperHeartViewModule);
        p.Wait(1);
        p.Look("no-super-hearts");
        p.Choose("btn_1");
        p.WatchVideo();
        p.See(ViewNames.InSituResurrectionViewModule);
        p.Look("hearts-won");
        p.See(ViewNames.PromptViewModule);
        p.Check(PropUtil.Super_Heart == 2); // four while they are on sale, and two were spent
    }

    /// <summary>
    /// Behind a checkpoint the way back leads there: for the heart, then for those of a video. Far behind it both ways are offered, and refused.
    /// </summary>
    static void FallBeyondCheckpoint(Player p)
    {
        p.PlayTo(22);
        p.LetItDie();
        p.See(ViewNames.ArchivePointResurrectionViewModule);
        p.Wait(1);
        p.Look("checkpoint");
        p.Choose("play");
        p.See(ViewNames.PromptViewModule);
        p.Look("revived-at-checkpoint");
        p.Check(PropUtil.Get_Fuhuo == 0);
        p.LetItDie();
        p.See(ViewNames.ArchivePointResurrectionViewModule);
        p.Wait(1);
        p.Look("no-hearts");
        p.Choose("play");
        p.WatchVideo();
        p.See(ViewNames.PromptViewModule);
        p.Check(PropUtil.Get_Fuhuo == 2);
        p.PlayTo(42); // where pieces of heroes are won
        p.LetItDie();
        p.See(ViewNames.PurchaseSuperHeartViewModule);
        p.Choose("close");
        p.See(ViewNames.ArchivePointResurrectionViewModule);
        p.Wait(1);
        p.Look("far-checkpoint");
        p.Choose("return");
    }

    static void FollowResult(Player p)
    {
        p.SeeResult();
        p.Wait(2);
        p.Look("result");
        int shields = PropUtil.Get_Shield;
        p.ChooseInList("btn_ShieldAd");
        p.WatchVideo();
        p.Wait(0.4);
        p.Look("shield-won");
        p.Check(PropUtil.Get_Shield == shields + 1);
        p.Choose("btn_share");
        p.See(ViewNames.DialogViewModule);
        p.Wait(0.5);
        p.Look("shared");
        p.Choose("noButton");
        p.Choose("btn_play");
        p.Learn();
        p.See(ViewNames.MainViewModule);
        p.LetItDie();
        p.SeeResult();
        p.Wait(1);
        p.Look("result-again");
        p.Check(PropUtil.Role_Fragment == 4); // they gave way to the pieces of a world at first
        p.Choose("sprite_menu");
        p.See(ViewNames.LoginViewModule);
        p.Wait(1);
        p.Look("menu");
    }
}
