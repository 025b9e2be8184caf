using Fivelane.Levels;

namespace Fivelane.Journeys;

/// <summary>The tower: the first floor is climbed to its gifts, and the second costs the last heart.</summary>
static class Tower
{
    public static readonly Journey Journey = new("tower", Climb);

    static void Climb(Player p)
    {
        p.ComeHome();
        p.Choose("activitybutton");
        p.See(ViewNames.ClimbingTowerViewModule);
        p.Wait(1);
        p.Look("tower");
        p.Choose("1");
        p.See(ViewNames.ToastViewModule); // it says what there is to win
        p.Wait(0.5);
        p.Look("first-floor");
        p.Check(p.Play(Wishes.None));
        p.See(ViewNames.DialogYesViewModule);
        p.Wait(1);
        p.Look("gifts-wait");
        p.Choose("yesButton");
        p.See(ViewNames.LevelRewardViewModule);
        p.Wait(2.5);
        p.Look("gifts");
        p.Choose("btn_go");
        p.See(ViewNames.ClimbingTowerViewModule);
        p.Wait(1);
        p.Look("second-floor");
        FallWithLastHeart(p);
    }

    static void FallWithLastHeart(Player p)
    {
        PropUtil.health = 1;
        PropUtil.Set_YaoShi(0);
        p.Choose("2");
        p.See(ViewNames.MainViewModule);
        p.LetItDie();
        p.See(ViewNames.ClimbingTowerViewModule);
        p.Wait(2.5);
        p.Look("from-the-bottom");
        p.Check(PropUtil.health == 0 && ClimbingTowerDataModule.CurrentFloor == 1);
        p.Choose("btn_fill");
        p.See(ViewNames.FillHealthViewModule);
        p.Wait(0.5);
        p.Look("keys-missing");
        p.Choose("close");
        p.Choose("close");
        p.See(ViewNames.LoginViewModule);
    }
}
