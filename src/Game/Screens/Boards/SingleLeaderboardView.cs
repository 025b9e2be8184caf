namespace Fivelane.Game;

public sealed record SingleLeaderboardUI(WorldPicture picture, Label Label_leaderboard_my, ScrollView Scroll_View) : Widgets;

/// <summary>The ranking of one world: that on whose page the menu stands.</summary>
public sealed class SingleLeaderboardView() : View<SingleLeaderboardUI>(ViewNames.SingleLeaderboardViewModule)
{
    const int Failed = 201, Welcome = 231, Rules = 232, Ok = 30;

    RankingList? list;

    public override void OnShow()
    {
        int level = Math.Max(1, Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)?.SelectedLevel ?? 1);
        list = new(ui.Scroll_View, "%", hasStreak: true);
        PlayerName.Changed += list.Rename;
        ui.picture.Show(level);
        ui.Label_leaderboard_my.Say(LoginDataModule.NameOf(level));
        FlagPictures.Fetch();
        Views.Open(ViewNames.ProcessingViewModule);
        var asked = list;
        Rankings.AskForWorld(level, players =>
        {
            Views.Close(ViewNames.ProcessingViewModule);
            if (asked != list) return; // it was closed meanwhile
            if (players is null) Tell(Failed, Close);
            else Fill(players, level);
        });
    }

    public override void OnHide()
    {
        PlayerName.Changed -= list!.Rename;
        list = null;
        base.OnHide();
    }

    void Fill(IReadOnlyList<RankingRow> players, int level)
    {
        list!.Fill(players);
        if (PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, "").Length == 0) Views.Open(ViewNames.DialogChangeNameViewModule);
        else if (list.MyRow is { Multikill: > 0, Score: >= 100 } me && IsPerfect(me, level) && PrefsStore.GetValue(PrefsKey.KEY_SINGLE_LEADERBOARD_SHOW_DIALOG, "0") == "0")
        {
            PrefsStore.SetValue(PrefsKey.KEY_SINGLE_LEADERBOARD_SHOW_DIALOG, "1");
            Tell(Welcome);
        }
    }

    static bool IsPerfect(RankingRow row, int level) =>
        Singleton<TableRegistry>.Instance.GetLevelTable().GetById(level) is { } facts && row.Crown >= facts.crownCount && row.Diamonds >= facts.diamondCount;

    [Click("wenhao")]
    void OnHelpClicked() => UITools.ShowYesDialog(LanguageManager.GetText(Rules), LanguageManager.GetText(Ok), null, tall: true);

    [Click("close")]
    void OnCloseClicked() => Close();

    static void Tell(int text, Action? then = null) => UITools.ShowYesDialog(LanguageManager.GetText(text), LanguageManager.GetText(Ok), then, tall: false);
}
