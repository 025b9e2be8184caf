namespace Fivelane.Game;

public sealed record SingleLeaderboardUI(WorldPicture picture, Label Label_leaderboard_my, ScrollView Scroll_View) : Widgets;

/// <summary>The ranking of one world: that on whose page the menu stands.</summary>
public sealed class SingleLeaderboardView() : RankingView<SingleLeaderboardUI>(ViewNames.SingleLeaderboardViewModule)
{
    int level;

    public override void OnShow()
    {
        level = Math.Max(1, Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)?.SelectedLevel ?? 1);
        ui.picture.Show(level);
        ui.Label_leaderboard_my.Say(LoginDataModule.NameOf(level));
        Begin(new(ui.Scroll_View, "%", hasStreak: true));
        Ask(answered => Rankings.AskForWorld(level, answered));
    }

    /// <summary>Greets a player among the best, once.</summary>
    protected override void OnFilled()
    {
        if (list!.MyRow is not { Multikill: > 0, Score: >= 100 } me || !IsPerfect(me) || PrefsStore.GetValue(PrefsKey.KEY_SINGLE_LEADERBOARD_SHOW_DIALOG, "0") != "0") return;
        PrefsStore.SetValue(PrefsKey.KEY_SINGLE_LEADERBOARD_SHOW_DIALOG, "1");
        Tell(Texts.BestRunsExplained);
    }

    bool IsPerfect(RankingRow row) =>
        Singleton<TableRegistry>.Instance.GetLevelTable().GetById(level) is { } facts && row.Crown >= facts.crownCount && row.Diamonds >= facts.diamondCount;

    [Click("wenhao")]
    void OnHelpClicked() => Tell(LanguageManager.GetText(Texts.BestRunsRules), null, tall: true);
}
