using Fivelane.Levels;

namespace Fivelane.Journeys;

/// <summary>The ghost nights, from the golden button to the hero that waits behind the last of them.</summary>
static class GhostNights
{
    public static readonly Journey Journey = new("ghost-nights", OpenThemAll);

    static void OpenThemAll(Player p)
    {
        p.See(ViewNames.LoginViewModule);
        p.Choose("btn_play");
        p.See(ViewNames.LevelSetViewModule);
        p.Wait(1);
        p.Look("first-visit");
        p.Choose("card");
        p.Wait(1);
        p.Look("page");
        p.Choose("LevelButton");
        p.See(ViewNames.MainViewModule);
        p.Look("first-night");
        p.Check(CurrentWorld.Num == 53);
        p.Check(p.Play(Wishes.None));
        p.LeaveReward();
        p.See(ViewNames.LevelSetViewModule); // from a night the way on leads to the nights
        p.Wait(1);
        p.Look("second-ready");
        p.Choose("btn_play_now");
        p.See(ViewNames.MainViewModule);
        p.TurnBack();
        p.Look("third-waits");
        Player.Rest(TimeSpan.FromMinutes(2));
        p.Wait(2);
        p.Look("third-ready");

        PropUtil.Set_Diamond(5000);
        p.Choose("btn_unlock_all");
        p.See(ViewNames.BuyDiamondSuccessViewModule);
        p.Look("all-bought");
        p.Choose("btn_confirm");
        p.See(ViewNames.MainViewModule);
        p.TurnBack();
        p.Look("all-open");
        p.Choose("btn_GetRole");
        p.See(ViewNames.GetRoleDialogViewModule);
        p.Wait(0.7);
        p.Look("hero");
        p.Choose("btn_confirm");
        p.See(ViewNames.RedeemPresentViewModule);
        p.Wait(1);
        p.Look("hero-won");
    }
}
