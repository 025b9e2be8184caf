namespace Fivelane.Game;

public sealed record LeaderboardUI(Label my_crown_num, Label my_diamonds_num, Label my_score_num, ScrollView Scroll_View, SceneObject share) : Widgets;

/// <summary>The ranking of all players over all worlds.</summary>
public sealed class LeaderboardView() : View<LeaderboardUI>(ViewNames.LeaderboardViewModule)
{
    const int Offline = 46, TooSoon = 200, Failed = 201, Heading = 203, Rules = 204, MyRank = 205, NotRanked = 206, Ok = 30, Look = 275;
    static readonly TimeSpan rest = TimeSpan.FromSeconds(10);

    RankingList? list;
    DateTime refreshed;

    public override void OnShow()
    {
        list = new(ui.Scroll_View, "", hasStreak: false) { OwnRowOpens = ChooseForOwnRow };
        PlayerName.Changed += list.Rename;
        var totals = PlayerTotals.Now;
        ui.my_crown_num.Write(totals.Crowns);
        ui.my_diamonds_num.Write(totals.Diamonds);
        ui.my_score_num.Write(totals.Worlds);
        FlagPictures.Fetch();
        Ask();
    }

    public override void OnHide()
    {
        PlayerName.Changed -= list!.Rename;
        list = null;
        base.OnHide();
    }

    /// <summary>Who has lost results gets them back first.</summary>
    string ChooseForOwnRow() =>
        PlayerTotals.Now.AreBehind(list!.MyRow!) ? ViewNames.ResumeProgressViewModule : ViewNames.DialogChangeNameViewModule;

    void Ask()
    {
        if (!Rankings.CanHaveRank)
        {
            Tell(NotRanked, Close);
            return;
        }
        Views.Open(ViewNames.ProcessingViewModule);
        var asked = list;
        Rankings.AskForAll(players =>
        {
            Views.Close(ViewNames.ProcessingViewModule);
            if (asked != list) return; // it was closed meanwhile
            if (players is null) Tell(Failed, Close);
            else
            {
                list!.Fill(players);
                if (PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, "").Length == 0) Views.Open(ViewNames.DialogChangeNameViewModule);
            }
        });
    }

    [Click("refresh")]
    void OnRefreshClicked()
    {
        if (!GameManager.HasInternet()) Tell(Offline);
        else if (Time.Now - refreshed is { Ticks: >= 0 } since && since <= rest) Tell(TooSoon);
        else
        {
            refreshed = Time.Now;
            Ask();
        }
    }

    [Click("wenhao")]
    void OnHelpClicked() => UITools.ShowYesDialog($"{LanguageManager.GetText(Heading)}\n\n{LanguageManager.GetText(Rules)}", LanguageManager.GetText(Ok), null, tall: true);

    [Click("share")]
    void OnShareClicked()
    {
        ui.share.SetActive(false);
        string folder = ShareView.PictureFolder();
        ShareView.StartCapture(folder, $"Fivelane {Time.Now:yyyy-MM-dd HH.mm.ss}.png", path =>
        {
            if (!IsOpen) return;
            ui.share.SetActive(true);
            if (path is not null && list?.MyRow is { } me)
                UITools.ShowDialog(string.Format(LanguageManager.GetText(MyRank), me.Rank), LanguageManager.GetText(Look), LanguageManager.GetText(Ok), () => Browser.ShowFolder(folder), null, showClose: false, tall: false);
        });
    }

    [Click("close")]
    void OnCloseClicked() => Close();

    static void Tell(int text, Action? then = null) => UITools.ShowYesDialog(LanguageManager.GetText(text), LanguageManager.GetText(Ok), then, tall: false);
}
