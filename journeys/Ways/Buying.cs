namespace Fivelane.Journeys;

/// <summary>What costs diamonds is bought with too few, with those of a video, and with enough; then every row of the shop is taken.</summary>
static class Buying
{
    const int World = 5, Price = 120, ForDailyVideo = 20;

    public static readonly Journey Journey = new("buying", Checkpoints, Shop);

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
