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
}
