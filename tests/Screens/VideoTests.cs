namespace Fivelane.Tests;

public class VideoTests
{
    [Theory]
    [InlineData(6, true)]
    [InlineData(2, false)]
    public void Only_a_video_seen_to_its_end_is_rewarded(double seconds, bool rewarded) => Device.Once((seconds, rewarded), static (game, v) =>
    {
        game.OpenPath();
        string told = "";
        AdRewards.Set(AD_SENCE.SCENE_ADD_KEYS, place => told += place, place => told += "no " + place);
        ADUtils.showAd(AD_SENCE.SCENE_ADD_KEYS, AD_TYPE.TYPE_AD_VIDEO);
        game.Run(v.seconds);
        if (!v.rewarded) game.Tap(RunDriver.Part(ViewNames.VideoViewModule, "btn_close"));
        Assert.Equal((v.rewarded ? "" : "no ") + "SCENE_ADD_KEYS", told);
        Assert.False(Singleton<ViewManager>.Instance.IsOpen(ViewNames.VideoViewModule));
    });

    [Fact]
    public void Without_a_video_the_player_is_told_so() => Device.Once(static game =>
    {
        game.OpenPath();
        WorldMoments.AreReady = false;
        ADUtils.showAd(AD_SENCE.SCENE_ADD_KEYS, AD_TYPE.TYPE_AD_VIDEO);
        Assert.True(Singleton<ViewManager>.Instance.IsOpen(ViewNames.DialogYesViewModule));
    });
}
