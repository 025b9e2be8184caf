namespace Fivelane.Game;

/// <summary>
/// Stands for adverts where there are none: a video is a moment of a world that the player hasn't finished. It needs no network, so it is
/// always ready. Nobody asks for pictures between two runs.
/// </summary>
public sealed class WorldMoments : IAdverts
{
    /// <summary>Whether videos are there; tests and testers may take them away.</summary>
    public static bool AreReady { get; set; } = true;

    public bool IsReady(AD_TYPE type) => AreReady && type == AD_TYPE.TYPE_AD_VIDEO;

    public void Show(AD_TYPE type, Action<AdResult> ended)
    {
        var views = Singleton<ViewManager>.Instance;
        if (!IsReady(type) || views.GetView<VideoView>(ViewNames.VideoViewModule) is not { } video)
        {
            ended(AdResult.Failed);
            return;
        }
        video.Ended = ended;
        views.Open(ViewNames.VideoViewModule);
    }
}
