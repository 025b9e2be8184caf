namespace Fivelane.Journeys;

/// <summary>
/// Somebody who only wants to roll: from the first picture into a world, and ten times from a fall to the next run. He declines whatever is offered,
/// as soon as he has seen it. Tells how many clicks and seconds that takes.
/// </summary>
static class AgainAndAgain
{
    /// <summary>Seconds from seeing a thing to pressing it, and until one who gets no answer presses again.</summary>
    const double Reaction = 0.4, Patience = 0.5;

    /// <summary>How far each run goes, in percent: as a beginner falls, now near the start, now behind a checkpoint.</summary>
    static readonly int[] falls = [3, 12, 27, 8, 34, 18, 46, 6, 22, 39];

    /// <summary>The way past each screen, without what it offers.</summary>
    static readonly (string Screen, string Button)[] ways =
    [
        (ViewNames.ReceiveUnlockLevelFragViewModule, "btn_continue"), (ViewNames.LevelInformationFlowViewModule, "close"),
        (ViewNames.InSituResurrectionViewModule, "close"), (ViewNames.PurchaseSuperHeartViewModule, "close"),
        (ViewNames.ArchivePointResurrectionViewModule, "return"), (ViewNames.ArchivingPopViewModule, "close"),
        (ViewNames.FirstCollectFragUI, "close"), (ViewNames.FragPopUpViewModule, "sprite_btn"), (ViewNames.PresentGiftViewModule, "close"),
        (ViewNames.RoleFragCollectViewModule, "close"), (ViewNames.StartWelfareViewModule, "label_continue"), (ViewNames.StartWelfareViewModule, "close"), (ViewNames.TutorialViewModule, "btn_yes"),
        (ViewNames.WorldAdvertViewModule, "btn_close"), (ViewNames.DialogViewModule, "noButton"), (ViewNames.ResultNormalViewModule, "btn_play"),
    ];

    public static readonly Journey Journey = new("again-and-again", FallAndRoll);

    static ViewManager Views => Singleton<ViewManager>.Instance;
    static bool Rolls => GameManager.GameStarted && !GameManager.GameOver;
    static bool CanRoll => Ball.Present != null && GameInput.m_isListen && !GameManager.GameStarted && !GameManager.PausedStart;

    static void FallAndRoll(Player p)
    {
        p.See(ViewNames.LoadingViewModule);
        double first = Time.Real;
        p.See(ViewNames.LoginViewModule);
        double home = Time.Real;
        int clicks = 0;
        while (!Rolls) clicks += Press(p, Eyes.Find("btn_world") is not null ? "btn_world" : Eyes.Find("LevelButton") is not null ? "LevelButton" : null);
        Console.WriteLine($"First ball: {clicks} clicks, {Time.Real - home:0.0} s from the home page, {Time.Real - first:0.0} s from the first picture");
        double all = 0;
        int pressed = 0;
        foreach (int percent in falls)
        {
            p.PlayTo(percent);
            while (!GameManager.GameOver) p.Wait(0.01);
            double fell = Time.Real;
            List<string> seen = [];
            clicks = 0;
            while (!Rolls)
            {
                var way = Array.Find(ways, w => Views.IsInFront(w.Screen) && Eyes.Find(w.Button) is not null);
                if (way.Screen is { } screen && (seen.Count == 0 || seen[^1] != screen)) seen.Add(screen);
                clicks += Press(p, way.Button);
                if (Time.Real > fell + 60) throw new LostException("No way leads to the next run");
            }
            double took = Time.Real - fell;
            Console.WriteLine($"{percent,3} %: {clicks} clicks, {took:0.00} s  {string.Join(", ", seen.Select(static s => s.Replace("ViewModule", "")))}");
            (all, pressed) = (all + took, pressed + clicks);
        }
        Console.WriteLine($"{falls.Length} falls: {pressed} clicks, {all:0.0} s, {all / falls.Length:0.00} s each");
    }

    /// <summary>Presses what is there, once it was seen: a button, or the ball's start. Tells how often.</summary>
    static int Press(Player p, string? button)
    {
        if (button is not null && Eyes.Find(button) is not null)
        {
            p.Wait(Reaction);
            if (Eyes.Find(button) is null) return 0;
            p.Snatch(button);
            for (double end = Time.Real + Patience; Time.Real < end && !Rolls && Eyes.Find(button) is not null;) p.Wait(0.01);
            return 1;
        }
        if (button is null && CanRoll && !GameInput.IsScreenInTheWay())
        {
            p.Wait(Reaction);
            if (!CanRoll || GameInput.IsScreenInTheWay()) return 0;
            p.SetRolling();
            return 1;
        }
        p.Wait(0.01);
        return 0;
    }
}
