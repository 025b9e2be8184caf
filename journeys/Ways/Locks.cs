namespace Fivelane.Journeys;

/// <summary>Each kind of lock before a world, and each way past it.</summary>
static class Locks
{
    public static readonly Journey Journey = new("locks", PlayTheWorldBefore, WatchOrCollectKeys, PayForNight, FindPieces, PlaySixRuns);

    static void PlayTheWorldBefore(Player p)
    {
        p.ComeHome();
        p.Choose("LevelListButton");
        p.See(ViewNames.LevelListViewModule);
        p.Wait(1);
        p.Look("all-worlds");
        p.Choose("card");
        p.Wait(1);
        p.Look("from-the-list");
        p.Choose("CloseButton");
        p.See(ViewNames.LevelListViewModule);
        p.Choose("HomeButton");
        Open(p, 10, ViewNames.DialogViewModule);
        p.Choose("yesButton");
        p.Wait(1);
        p.Look("world-before");
        p.Check(Player.PageInView == 9);
        WorldProgressStore.SaveProgress(8, 30, true);
        Open(p, 10, ViewNames.MainViewModule);
    }

    static void WatchOrCollectKeys(Player p)
    {
        Open(p, 50, ViewNames.UnlockViewModule);
        p.Choose("btn_video");
        p.WatchVideo();
        p.See(ViewNames.MainViewModule);
        p.Look("open-for-minutes");
        p.TurnBack();
        Open(p, 50, ViewNames.MainViewModule);
        p.TurnBack();
        Player.Rest(TimeSpan.FromMinutes(11));
        p.Choose("CloseButton");
        p.Wait(6); // it asks for videos now and then
        p.Look("trial-at-home");
        p.Choose("btn_try");
        p.WatchVideo();
        p.See(ViewNames.MainViewModule);
        p.Check(CurrentWorld.Num == 50);
        p.TurnBack();
        Player.Rest(TimeSpan.FromMinutes(11));
        Open(p, 50, ViewNames.UnlockViewModule);
        PropUtil.Set_YaoShi(19); // one for each finished world
        p.Choose("btn_unlock");
        p.See(ViewNames.DialogViewModule);
        p.Look("too-few");
        p.Choose("noButton");
        PropUtil.Set_YaoShi(20);
        p.Choose("btn_unlock");
        p.See(ViewNames.MainViewModule);
        p.Check(PropUtil.Get_YaoShi == 0);
        p.TurnBack();
        Player.Rest(TimeSpan.FromDays(1));
        Open(p, 50, ViewNames.MainViewModule);
    }

    static void PayForNight(Player p)
    {
        PropUtil.Set_Diamond(20);
        Open(p, 52, ViewNames.UnlockViewModule);
        p.Choose("btn_buy");
        p.See(ViewNames.BuyDiamondViewModule);
        p.Look("too-few");
        p.Choose("close");
        PropUtil.Set_Diamond(1000);
        p.Choose("btn_buy");
        p.See(ViewNames.BuyDiamondSuccessViewModule);
        p.Look("bought");
        p.Choose("btn_confirm");
        p.See(ViewNames.MainViewModule);
        p.Check(CurrentWorld.Num == 52);
    }

    static void FindPieces(Player p)
    {
        Open(p, 46, ViewNames.LevelInformationFlowViewModule);
        p.Choose("btn_get");
        p.Wait(2.5);
        p.Look("free-pieces");
        p.Choose("btn_try");
        p.WatchVideo();
        p.See(ViewNames.MainViewModule);
        for (int left = 2; left > 0; left--)
        {
            p.LetItDie();
            p.SeeResult();
            p.Wait(1);
            p.Look($"trials-left-{left}");
            p.Choose("btn_play");
        }
        p.LetItDie();
        p.See(ViewNames.TicketsUseUpViewModule);
        p.Wait(1);
        p.Look("trials-used-up");
        p.Choose("close");
        p.See(ViewNames.LoginViewModule);
        PropUtil.Level_Fragment = LevelInformationDataModule.levelInformation[46].fragmentsNeeded;
        Open(p, 46, ViewNames.LevelInformationFlowViewModule);
        p.Choose("btn_item_unlock");
        p.See(ViewNames.RedeemPresentViewModule);
        p.Wait(1);
        p.Look("pieces-joined");
        p.Learn();
        p.See(ViewNames.MainViewModule);
        p.Check(CurrentWorld.Num == 46);
    }

    static void PlaySixRuns(Player p)
    {
        OpenFromList(p, ViewNames.AccumulateUnlockViewModule);
        p.Choose("btn_try");
        p.See(ViewNames.ExperienceRuleViewModule);
        p.Look("rule");
        p.Choose("btn_know");
        p.Choose("close");
        Open(p, 48, ViewNames.LevelInformationFlowViewModule);
        p.Choose("close");
        Open(p, 45, ViewNames.MainViewModule);
        for (int run = 0; run < 6; run++)
        {
            if (run == 4) TakeGift(p);
            p.LetItDie();
            p.SeeResult();
            if (run < 5) p.Choose("btn_play");
        }
        p.Choose("sprite_menu");
        OpenFromList(p, ViewNames.MainViewModule);
    }

    /// <summary>The world that opens by many runs stands in the list alone.</summary>
    static void OpenFromList(Player p, string screen)
    {
        p.ComeHome();
        if (Player.PageInView > 0) p.Choose("CloseButton");
        p.Choose("LevelListButton");
        p.See(ViewNames.LevelListViewModule);
        p.ChooseInList("High Air");
        p.Wait(1);
        p.Check(Player.PageInView == 49);
        ChoosePicture(p, 49, screen);
    }

    /// <summary>The fifth run of an evening comes with a shield.</summary>
    static void TakeGift(Player p)
    {
        p.See(ViewNames.StartWelfareViewModule);
        p.Wait(1);
        p.Look("gift");
        p.Choose("label_continue");
    }

    /// <summary>Chooses a world, and sees what stands before it.</summary>
    static void Open(Player p, int world, string screen)
    {
        p.ComeHome();
        p.TurnTo(world);
        ChoosePicture(p, world, screen);
    }

    static void ChoosePicture(Player p, int world, string screen)
    {
        p.Look($"page-{world}");
        p.Choose("LevelButton");
        p.See(screen);
        p.Wait(0.7);
        p.Look($"{screen}-{world}");
    }
}
