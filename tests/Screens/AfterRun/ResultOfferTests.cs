namespace Fivelane.Tests;

public class ResultOfferTests
{
    static ViewManager Views => Singleton<ViewManager>.Instance;

    [Fact]
    public void An_offer_that_does_not_stand_says_why() => Device.Once(static game =>
    {
        game.OpenPath();
        Assert.Equal((ResultOfferStatus.Ok_Shield, ResultOfferStatus.Ok_Revive, ResultOfferStatus.NotConfig),
            (ResultView.GetShieldAdStatus(), ResultView.GetReviveAdStatus(), ResultView.GetSaleOfferStatus()));

        WorldMoments.AreReady = false;
        Assert.Equal(ResultOfferStatus.NoADs, ResultView.GetReviveAdStatus());
        App.IsNetworkReachable = false;
        Assert.Equal(ResultOfferStatus.NoInternet, ResultView.GetReviveAdStatus());
        (WorldMoments.AreReady, App.IsNetworkReachable) = (true, true);

        for (int i = 0; i < 2; i++) AdRewards.Grant(AD_SENCE.SCENCE_RESULT_FUHUO_2, watched: true);
        for (int i = 0; i < 5; i++) AdRewards.Grant(AD_SENCE.SCENCE_RESULT_SHIED, watched: true);
        Assert.Equal((ResultOfferStatus.ShowOutADs, ResultOfferStatus.ShowOutADs), (ResultView.GetShieldAdStatus(), ResultView.GetReviveAdStatus()));
    });

    [Fact]
    public void The_list_points_to_where_it_is_dragged() => Device.Once(static game =>
    {
        game.OpenPath();
        Views.Open(ViewNames.ResultNormalViewModule);
        game.Run(1);
        game.Press(100, 300);
        game.Step();
        game.MoveTo(100, 340);
        game.Step();
        Assert.Equal((false, true), Hints);
        game.MoveTo(100, 280);
        game.Step();
        Assert.Equal((true, false), Hints);
        game.Release(100, 280);
        game.Run(0.1);
        Assert.Equal((false, false), Hints);
    });

    [Fact]
    public void What_is_collected_shows_with_the_result_and_leads_to_its_presents_while_there_are_any() => Device.Once(static game =>
    {
        game.OpenPath();
        Views.Open(ViewNames.ResultNormalViewModule);
        Assert.False(Badge.ActiveSelf);
        Views.Close(ViewNames.ResultNormalViewModule);

        PresentGiftDataModule.IsCalledOut = true;
        EventCenter.Send(LocalMessageType.CC_COLLECT_DATA, 2);
        Views.Open(ViewNames.ResultNormalViewModule);
        game.Run(2);
        Assert.Equal("+2", Part("label_frag_num").GetComponent<Label>()!.Text);
        game.Tap(Badge);
        Assert.True(Views.IsOpen(ViewNames.PresentGiftViewModule));

        PresentGiftDataModule.IsCalledOut = false;
        EventCenter.Send(LocalMessageType.CC_RECEIVE_GIFT);
        Assert.False(Badge.ActiveSelf);
    });

    static SceneObject Badge => Part("sprite_frag");

    static (bool Up, bool Down) Hints => (Part("sprite_effect_up").ActiveSelf, Part("sprite_effect_down").ActiveSelf);
    static SceneObject Part(string name) => RunDriver.Part(ViewNames.ResultNormalViewModule, name);

    /// <summary>How each offer comes, and what leaves it without a meaning.</summary>
    static readonly Dictionary<string, (Action Begins, Action Ends)> lives = new()
    {
        ["Role"] = (static () => { }, static () =>
        {
            foreach (var role in Singleton<TableRegistry>.Instance.GetBallTable().GetAll()) PropUtil.AddBall(role.ItemId);
        }),
        ["Level"] = (static () => { }, static () => Views.Open(ViewNames.LevelSetViewModule)),
        ["LevelPieces"] = (static () => PropUtil.Level_Fragment = 1, static () =>
        {
            foreach (int level in LevelInformationDataModule.levelInformation.Keys) UnlockDataModule.SetLockState(level, LockState.UNLOCK);
        }),
    };

    [Theory]
    [InlineData("Role")]
    [InlineData("Level")]
    [InlineData("LevelPieces")]
    public void An_offer_goes_once_there_is_nothing_behind_it(string offer) => Device.Once(offer, static (game, offer) =>
    {
        game.OpenPath();
        lives[offer].Begins();
        Views.Open(ViewNames.ResultNormalViewModule);
        bool before = Part(offer).ActiveSelf;
        Views.Close(ViewNames.ResultNormalViewModule);
        lives[offer].Ends();
        Views.Open(ViewNames.ResultNormalViewModule);
        Assert.Equal((true, false), (before, Part(offer).ActiveSelf));
    });

    [Fact]
    public void A_world_stands_in_the_list_once() => Device.Once(static game =>
    {
        game.OpenPath();
        RecommendLevelDataModule.SetCurrentRecommendedLevel(UnfinishedWorlds.ToPlay());
        PrefsStore.SetFlag(PrefsKey.KEY_SHOWED_RECOMMEND_LEVEL_UI);
        Views.Open(ViewNames.ResultNormalViewModule);
        Assert.Equal((true, true), (Part("RecommendLevel").ActiveSelf, Part("NativeAd").ActiveSelf));
        Assert.NotEqual(Part("title_RecommendLevel").GetComponent<Label>()!.Text, Part("title_NativeAd").GetComponent<Label>()!.Text);
    });

    /// <summary>Of three runs, the third a day later.</summary>
    [Theory]
    [InlineData(1, "counted - counted")]
    [InlineData(100, "counted - -")]
    public void Pieces_of_a_world_are_counted_up_once_a_day_and_what_they_open_is_offered_once_a_start(int pieces, string pages) =>
        Device.Once((pieces, pages), static (game, t) =>
    {
        game.OpenPath();
        PropUtil.Level_Fragment = t.pieces;
        var seen = new List<string>();
        for (int run = 0; run < 3; run++)
        {
            if (run == 2) game.Clock.Advance(86400);
            EventCenter.Send(LocalMessageType.CC_ON_GAMEPLAY_START);
            EventCenter.Send(LocalMessageType.CC_PASS_LEVEL_FRAG_WALL);
            Modules.Get<ReceiveUnlockLevelFragDataModule>().Grant();
            Views.SetUiActive(true);
            Views.Open(ViewNames.ResultNormalViewModule);
            game.Run(0.5);
            game.Press(ViewNames.ReceiveUnlockLevelFragViewModule, "btn_continue");
            seen.Add(Views.IsOpen(ViewNames.LevelInformationFlowViewModule) ? "counted" : "-");
            Views.CloseAll();
        }
        Views.Open(ViewNames.ResultNormalViewModule);
        game.Press(ViewNames.ResultNormalViewModule, "btn_LevelPieces");
        Assert.Equal((t.pages, true), (string.Join(' ', seen), Views.IsOpen(ViewNames.LevelInformationFlowViewModule)));
    });

    /// <summary>A payment may arrive beside the result.</summary>
    [Fact]
    public void The_row_of_pieces_leads_to_the_world_that_it_names_though_that_is_the_players_by_now() => Device.Once(static game =>
    {
        game.OpenPath();
        PropUtil.Level_Fragment = 1;
        Views.Open(ViewNames.ResultNormalViewModule);
        UnlockDataModule.SetLockState(LevelInformationDataModule.NextToOpen!.level, LockState.UNLOCK);
        game.Press(ViewNames.ResultNormalViewModule, "btn_LevelPieces");
        Assert.Equal(
            Part("title_LevelPieces").GetComponent<Label>()!.Text,
            RunDriver.Part(ViewNames.LevelInformationFlowViewModule, "name").GetComponent<Label>()!.Text);
    });

    /// <summary>The first finish has a page of its own, and its pieces wait.</summary>
    [Fact]
    public void Pieces_of_heroes_are_all_told_of_when_they_are_handed_out() => Device.Once(static game =>
    {
        game.OpenPath();
        var heroes = Modules.Get<RoleFragCollectDataModule>();
        heroes.AwardLevelMilestones(1, 100);
        heroes.AwardLevelMilestones(2, 100);
        heroes.AwardLevelMilestones(3, 5);
        FragPopupView.OpenIfDue();
        game.Run(0.5);
        var parts = UITools.BuildChildMap(Views.GetViewRoot(ViewNames.FragPopUpViewModule)!);
        Assert.Equal(("Hero pieces: 40", false, 40), (parts["label_title"].GetComponent<Label>()!.Text, parts["bar"].Active, PropUtil.Role_Fragment));
        game.Tap(parts["sprite_btn"]);
        game.Run(1);
        Assert.True(RunDriver.Part(ViewNames.RoleFragCollectViewModule, "progress").Active); // of a hero that they can win
    });
}
