namespace Fivelane.Game;

public sealed record LeaderboardUI(Label my_crown_num, Label my_diamonds_num, Label my_score_num, ScrollView Scroll_View, SceneObject share)
    : Widgets;

/// <summary>The ranking of all players over all worlds.</summary>
public sealed class LeaderboardView() : RankingView<LeaderboardUI, LeaderboardItem>(ViewNames.LeaderboardViewModule)
{
    const double Rest = 10;

    /// <summary>On <see cref="Time.Real"/>.</summary>
    double? refreshed;

    public override void OnShow()
    {
        Begin(ui.Scroll_View, ChooseForOwnRow);
        ShowOwnTotals();
        Refresh();
    }

    void ShowOwnTotals()
    {
        var totals = PlayerTotals.Now;
        ui.my_crown_num.Write(totals.Crowns);
        ui.my_diamonds_num.Write(totals.Diamonds);
        ui.my_score_num.Write(totals.Worlds);
    }

    /// <summary>Gold is what is better than the player's own; the first one shines in any case.</summary>
    protected override void OnFilled()
    {
        foreach (var (item, entry) in list!.Rows)
        {
            bool isFirst = entry.GlobalNum == 1;
            if (!isFirst && (entry.IsMe || !(entry.GlobalNum <= list.MyEntry?.GlobalNum))) continue;
            item.ChangeCrownsColor(isFirst || entry.Crown > list.MyEntry!.Crown);
            item.ChangeDiammodsColor(isFirst || entry.Diamonds > list.MyEntry!.Diamonds);
            item.ChangePassLevelColor(isFirst || entry.Score > list.MyEntry!.Score);
        }
    }

    /// <summary>Who has lost results gets them back first.</summary>
    string ChooseForOwnRow() =>
        PlayerTotals.Now.AreBehind(list!.MyEntry!) ? ViewNames.ResumeProgressViewModule : ViewNames.DialogChangeNameViewModule;

    void Refresh()
    {
        if (LeaderboardNetwork.HasClearedFirstLevel) Ask(LeaderboardNetwork.PostAllData);
        else Tell(Texts.NotRanked, Close);
    }

    [Click("refresh")]
    void OnRefreshClicked()
    {
        if (!App.IsNetworkReachable) Tell(Texts.Offline);
        else if (Time.Real - refreshed <= Rest) Tell(Texts.TooSoon);
        else
        {
            refreshed = Time.Real;
            Refresh();
        }
    }

    [Click("wenhao")]
    void OnHelpClicked() =>
        Tell($"{LanguageManager.GetText(Texts.RankingRulesHeading)}\n\n{LanguageManager.GetText(Texts.RankingRules)}", null, tall: true);

    [Click("share")]
    void OnShareClicked()
    {
        ui.share.SetActive(false);
        ShareView.StartCapture(path =>
        {
            TansySDKScript.QXSystemSocialShareCallback(ShareScene.Leaderboard, path is not null);
            if (!IsOpen) return;
            ui.share.SetActive(true);
            if (list?.MyEntry is not { } me) return;
            string rank = string.Format(LanguageManager.GetText(Texts.ShareRank), me.GlobalNum);
            ShareView.Offer(path, string.Join('\n', [rank, .. RowsToShare([.. list.Rows.Select(static r => r.Entry)])]), rank);
        });
    }

    /// <summary>The first, the player and the last; beside a player who leads, the two behind him.</summary>
    internal static IEnumerable<string> RowsToShare(LeaderboardEntry[] players)
    {
        int mine = Array.FindIndex(players, static p => p.IsMe);
        return (mine > 0 ? (int[])[0, mine, players.Length - 1] : [0, 1, 2]).Where(i => i < players.Length).Distinct()
            .Select(i => $"{players[i].GlobalNum}. {players[i].Name}: 🏁 {players[i].Score} 💎 {players[i].Diamonds} 👑 {players[i].Crown}");
    }
}
