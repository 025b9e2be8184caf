namespace Fivelane.Journeys;

/// <summary>
/// What costs diamonds is bought with too few, with those of a video, and with enough; then every row of the shop is taken, and what is for sale on
/// the home page and on some days.
/// </summary>
static class Buying
{
    const int World = 5, Price = 120, ForDailyVideo = 20;

    public static readonly Journey Journey = new("buying", Checkpoints, Shop, AllNights, DayWithoutLimits, PiecesOfHeroes, ThreeWorlds)
    {
        HasServer = true, Shop = "trial",
    };

    static void Checkpoints(Player p)
    {
        PropUtil.Set_Diamond(Price - ForDailyVideo);
        p.ComeHome();
        p.Enter(World);
        p.See(ViewNames.MainViewModule);
        p.PlayTo(14);
        p.LetItDie();
        p.See(ViewNames.ArchivePointResurrectionViewModule);
        p.Wait(1);
        p.Look("checkpoint");
        p.Choose("btn_dia");
        p.See(ViewNames.BuyDiamondViewModule);
        p.Wait(0.5);
        p.Look("too-few");
        p.Choose("btnbgVideo24");
        p.WatchVideo();
        p.See(ViewNames.ArchivePointResurrectionViewModule);
        p.Check(PropUtil.Get_Diamond == Price);
        p.Choose("btn_dia");
        p.See(ViewNames.BuyDiamondSuccessViewModule);
        p.Wait(0.5);
        p.Look("bought");
        p.Check(PropUtil.Get_Diamond == 0);
        p.Choose("btn_confirm");
        p.See(ViewNames.PromptViewModule);
        p.LetItDie();
        p.See(ViewNames.ArchivePointResurrectionViewModule);
        p.Wait(1);
        p.Look("free-from-now-on");
    }

    static void Shop(Player p)
    {
        p.ComeHome();
        p.Choose("ShoppingButton");
        p.See(ViewNames.ShoppingViewModule);
        p.Wait(1);
        p.Look("shop");
        p.Check(PropUtil.Get_Diamond == 0 && PropUtil.Get_Fuhuo == 1);
        Take(p, "btn_balls", PropUtil.ID_BALL, 10);
        Take(p, "btn_hearts_daily", PropUtil.ID_FUHUO, 4);
        Take(p, "btn_hearts", PropUtil.ID_FUHUO, 2);
        Take(p, "btn_shields", PropUtil.ID_SHIELD, 2);
    }

    static void AllNights(Player p)
    {
        UnlockDataModule.SetLockState(HomeNavigation.WorldToTry, LockState.UNLOCK); // or it would be offered first
        p.ComeHome();
        p.Look("offer-at-home");
        p.Choose("btn_unlock");
        Pay(p);
        p.See(ViewNames.MainViewModule);
        p.Check(LevelSetDataModule.AreAllUnlocked());
        p.TurnBack();
        p.Absence = TimeSpan.FromDays(5);
    }

    static void DayWithoutLimits(Player p)
    {
        ComeBackFromRun(p, ViewNames.PlayPackageViewModule);
        p.Choose("btn_buy");
        Pay(p);
        p.See(ViewNames.LoginViewModule);
        p.Choose("LevelButton");
        p.LetItDie();
        p.SeeResult();
        p.Wait(1);
        p.Look("balls-without-end");
        p.Choose("btn_play");
        p.Learn();
        p.Absence = TimeSpan.FromDays(3);
    }

    static void PiecesOfHeroes(Player p)
    {
        ComeBackFromRun(p, ViewNames.SpringSaleViewModule);
        int pieces = PropUtil.Role_Fragment;
        p.Choose("btn_purchase");
        Pay(p);
        p.See(ViewNames.RoleFragCollectViewModule);
        p.Wait(1);
        p.Look("heroes");
        p.Check(PropUtil.Role_Fragment == pieces + 40);
        p.Absence = TimeSpan.FromDays(2);
    }

    static void ThreeWorlds(Player p)
    {
        PropUtil.Set_Diamond(1000);
        p.ComeHome();
        p.GoOn();
        p.LetItDie();
        p.SeeResult();
        p.ChooseInList("btn_SaleLevels");
        p.See(ViewNames.StarcallerSaleViewModule);
        p.Wait(1);
        p.Look("three-worlds");
        p.Choose("btn_purchase");
        p.See(ViewNames.LoginViewModule);
        p.Wait(1);
        p.Look("last-of-them");
        p.Check(UnlockDataModule.IsOwned(46) && UnlockDataModule.IsOwned(48));
    }

    /// <summary>What is for sale on a day shows when the player comes back to the menu.</summary>
    static void ComeBackFromRun(Player p, string offer)
    {
        p.ComeHome();
        p.GoOn();
        p.See(ViewNames.MainViewModule);
        p.TurnBack();
        p.ReadHint();
        p.See(offer);
        p.Wait(1);
        p.Look(offer);
    }

    static void Pay(Player p)
    {
        p.See(ViewNames.PurchaseViewModule);
        p.Wait(0.5);
        p.Look("price");
        p.Choose("btn_buy");
        p.Choose("btn_done");
    }

    static void Take(Player p, string button, int item, int amount)
    {
        int before = PropUtil.getPropCount(item);
        p.Choose(button);
        p.WatchVideo();
        p.Wait(0.4);
        p.Look(button);
        p.Check(PropUtil.getPropCount(item) == before + amount);
    }
}
