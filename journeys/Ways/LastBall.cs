namespace Fivelane.Journeys;

/// <summary>Somebody runs out of balls: gets some for a video, waits for the clock, and another time leaves and comes back.</summary>
static class LastBall
{
    public static readonly Journey Journey = new("last-ball", VideoAndClock, ComeBack);

    static void VideoAndClock(Player p)
    {
        PropUtil.Set_Ball(1);
        p.ComeHome();
        p.Enter(1);
        p.See(ViewNames.PromptViewModule);
        LoseLastBall(p);
        p.Choose("btn_video_free");
        p.WatchVideo();
        p.SeeResult();
        p.Wait(1);
        p.Look("balls-for-video");
        p.Check(PropUtil.Get_Ball == 10);
        PropUtil.Set_Ball(1);
        p.Choose("btn_play");
        p.See(ViewNames.PromptViewModule);
        LoseLastBall(p);
        p.Choose("arrowTP");
        p.See(ViewNames.ResultCountDownViewModule);
        p.Wait(1);
        p.Look("clock");
        p.Wait(30);
        p.Look("half-time");
        p.Wait(30);
        p.SeeResult();
        p.Wait(1);
        p.Look("balls-from-clock");
        p.Check(PropUtil.Get_Ball == 10);
        PropUtil.Set_Ball(1);
        p.Choose("btn_play");
        LoseLastBall(p);
        p.Choose("sprite_menu");
        p.See(ViewNames.LoginViewModule);
        p.Choose("LevelButton");
        p.See(ViewNames.ResultCountDownViewModule);
        p.Wait(1);
        p.Look("no-start-without-ball");
        p.Choose("sprite_menu");
        p.See(ViewNames.LoginViewModule);
        p.Absence = TimeSpan.FromMinutes(3);
    }

    static void LoseLastBall(Player p)
    {
        p.LetItDie();
        p.SeeResult();
        p.Wait(1);
        p.Look("last-ball-gone");
        p.Check(PropUtil.Get_Ball == 0);
    }

    static void ComeBack(Player p)
    {
        p.ComeHome();
        p.Check(PropUtil.Get_Ball == 10);
    }
}
