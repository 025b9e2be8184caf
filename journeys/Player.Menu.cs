namespace Fivelane.Journeys;

// The way through the menu.
sealed partial class Player
{
    const int MostGreetings = 4, MostButtonsInRow = 5;

    /// <summary>Waits for the home page, and leaves whatever greets the player there.</summary>
    public void ComeHome()
    {
        WaitFor(() => Views.IsOpen(ViewNames.LoginViewModule), "the home page");
        Wait(1);
        for (int i = 0; i < MostGreetings && !Views.IsInFront(ViewNames.LoginViewModule); i++, Wait(1)) GoBack();
        See(ViewNames.LoginViewModule);
    }

    public void TurnPage(int way)
    {
        hand.TurnPage(way);
        ReadHint();
    }

    /// <summary>What a page tells on the first visit, once it has come to rest.</summary>
    public void ReadHint()
    {
        Wait(0.8);
        if (!IsHintUp) return;
        Look("hint");
        GoBack();
        WaitFor(static () => !IsHintUp, "the end of the hint"); // an offer may have waited for that
    }

    static bool IsHintUp => Views.IsOpen(ViewNames.RewardLevelGuideViewModule) || Views.IsOpen(ViewNames.DialogAllScreenTipsViewModule);

    /// <summary>The world on the menu's page; 0 on the home page.</summary>
    public static int PageInView => Pages.SelectedLevel;

    static LoginViewModule Pages => Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!;

    /// <summary>Turns the menu's pages until a world is in view, around their end where that is nearer.</summary>
    public void TurnTo(int world)
    {
        int pages = Modules.Get<LoginDataModule>().GetShowLevelNumbers(withListed: false).Length, page = Pages.GetNodeIndex(world);
        for (int idle = 0; Pages.SelectedKey != page;)
        {
            int before = Pages.SelectedKey, way = page - before;
            if (before == 0 || Math.Abs(way) <= pages / 2) TurnPage(Math.Sign(way));
            else
            {
                Choose(way > 0 ? "LeftButton" : "RightButton");
                ReadHint();
            }
            // On the home page the arrows first lead from button to button.
            idle = Pages.SelectedKey == before ? idle + 1 : 0;
            if (idle > MostButtonsInRow) throw new LostException($"On the way to world {world} page {before} does not turn");
        }
    }

    /// <summary>From the home page into a world.</summary>
    public void Enter(int world)
    {
        See(ViewNames.LoginViewModule);
        Wait(0.5); // what has just come doesn't answer yet
        Choose("LogeSprite");
        ReadHint();
        TurnTo(world);
        Choose("LevelButton");
    }

    /// <summary>From the home page into the world that it names.</summary>
    public void GoOn() => Choose("btn_world");

    /// <summary>Leaves a run that has not begun yet for where it was chosen.</summary>
    public void TurnBack()
    {
        Choose("ReturnSprite");
        WaitFor(() => Views.IsOpen(ViewNames.LoginViewModule), "the menu");
        Wait(1);
    }
}
