namespace Fivelane.Game;

public sealed record LeaderboardUI(Label my_crown_num, Label my_diamonds_num, Label my_score_num, ScrollView Scroll_View, SceneObject share) : Widgets;

/// <summary>The ranking of all players over all worlds.</summary>
public sealed class LeaderboardView() : RankingView<LeaderboardUI>(ViewNames.LeaderboardViewModule)
{
    static readonly TimeSpan rest = TimeSpan.FromSeconds(10);

    DateTime refreshed;

    public override void OnShow()
    {
        Begin(new(ui.Scroll_View, "", hasStreak: false) { OwnRowOpens = ChooseForOwnRow });
        var totals = PlayerTotals.Now;
        ui.my_crown_num.Write(totals.Crowns);
        ui.my_diamonds_num.Write(totals.Diamonds);
        ui.my_score_num.Write(totals.Worlds);
        Refresh();
    }

    /// <summary>Who has lost results gets them back first.</summary>
    string ChooseForOwnRow() =>
        PlayerTotals.Now.AreBehind(list!.MyRow!) ? ViewNames.ResumeProgressViewModule : ViewNames.DialogChangeNameViewModule;

    void Refresh()
    {
        if (Rankings.CanHaveRank) Ask(Rankings.AskForAll);
        else Tell(Texts.NotRanked, Close);
    }

    [Click("refresh")]
    void OnRefreshClicked()
    {
        if (!App.IsNetworkReachable) Tell(Texts.Offline);
        else if (Time.Now - refreshed is { Ticks: >= 0 } since && since <= rest) Tell(Texts.TooSoon);
        else
        {
            refreshed = Time.Now;
            Refresh();
        }
    }

    [Click("wenhao")]
    void OnHelpClicked() => Tell($"{LanguageManager.GetText(Texts.RankingRulesHeading)}\n\n{LanguageManager.GetText(Texts.RankingRules)}", null, tall: true);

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
                UITools.ShowDialog(string.Format(LanguageManager.GetText(Texts.ShareRank), me.Rank), LanguageManager.GetText(Texts.Look), LanguageManager.GetText(Texts.Ok), () => Browser.ShowFolder(folder), null, showClose: false, tall: false);
        });
    }
}
