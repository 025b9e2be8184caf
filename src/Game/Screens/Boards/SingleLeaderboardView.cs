namespace Fivelane.Game;

public sealed record SingleLeaderboardUI(WorldPicture picture, Label Label_leaderboard_my, SceneObject MyItem, ScrollView Scroll_View) : Widgets;

/// <summary>The ranking of one world: that on whose page the menu stands. The player's own result stands above it.</summary>
public sealed class SingleLeaderboardView() : RankingView<SingleLeaderboardUI, SingleLeaderboardItem>(ViewNames.SingleLeaderboardViewModule)
{
    int level;
    SingleLeaderboardItem? mine;
    SingleLeaderboardEntry? summary;

    /// <summary>What the player's own row shows; null while there is none.</summary>
    public SingleLeaderboardEntry? Shown { get; private set; }

    public override void OnShow()
    {
        level = Math.Max(1, Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)?.SelectedLevel ?? 1);
        if (Singleton<TableRegistry>.Instance.GetLevelTable().GetById(level) is not { continuityPass: 1 })
        {
            Close(); // this world has no ranking
            return;
        }
        ui.picture.Show(level);
        ui.Label_leaderboard_my.Say(LoginDataModule.NameOf(level));
        Begin(ui.Scroll_View, hasOwnAbove: true);
        ShowLocalSummary();
        Ask(answered => LeaderboardNetwork.RequestLevelBoard(level, answered));
    }

    /// <summary>What this device knows; the place among the others comes with them.</summary>
    void ShowLocalSummary()
    {
        int world = level - 1;
        mine = Widgets.Make<SingleLeaderboardItem>(ui.MyItem.Transform);
        mine.Root.GetComponent<Button>()!.SetClick(OnOwnPanelClicked);
        summary = new(0, PlayerName.Flag, LeaderboardNetwork.Name, WorldProgressStore.GetBestCrowns(world), WorldProgressStore.GetBestGems(world),
            WorldProgressStore.GetBestProgress(world), ContinuityPass.Load(level).Longest, UserServerClient.UserId, IsMe: true);
        ui.MyItem.SetActive(false);
    }

    protected override void OnFilled()
    {
        Shown = list!.MyEntry is { } me ? summary! with { GlobalNum = me.GlobalNum, Name = me.Name } : summary!;
        mine!.SetItemData(Shown);
        ui.MyItem.SetActive(true);
    }

    /// <summary>Greets a player among the best, once.</summary>
    protected override void OnRead()
    {
        if (list!.MyEntry is not SingleLeaderboardEntry { Multikill: > 0, Score: >= 100 } me || !IsPerfect(me)
            || PrefsStore.GetFlag(PrefsKey.KEY_SINGLE_LEADERBOARD_SHOW_DIALOG))
            return;
        PrefsStore.SetFlag(PrefsKey.KEY_SINGLE_LEADERBOARD_SHOW_DIALOG);
        Tell(Texts.BestRunsExplained);
    }

    protected override void OnNameChanged(string name, string pic)
    {
        base.OnNameChanged(name, pic);
        mine?.ChangeUserName(pic, name, isMe: true);
    }

    bool IsPerfect(LeaderboardEntry entry) =>
        Singleton<TableRegistry>.Instance.GetLevelTable().GetById(level) is { } facts && entry.Crown >= facts.crownCount
            && entry.Diamonds >= facts.diamondCount;

    static void OnOwnPanelClicked() => Views.Open(ViewNames.DialogChangeNameViewModule);

    [Click("wenhao")]
    void OnHelpClicked() => Tell(LanguageManager.GetText(Texts.BestRunsRules), null, tall: true);
}
