namespace Fivelane.Game;

/// <summary>
/// Makes a button show a video for its place. While none is ready it lies sunken, counts down for a moment, and then says that it
/// won't be long until one is. A picture named "thing" on it makes room for these words. The screen's operation with
/// <see cref="RewardAttribute"/> grants what was promised.
/// </summary>
public sealed class VideoButton : Component
{
    const int CountdownSeconds = 10;
    const float AskAgainSeconds = 5;

    public AD_SENCE Place;

    /// <summary>There is something to be had; a button that is off stays sunken, whatever videos there are.</summary>
    public bool IsOffered
    {
        get;
        set
        {
            field = value;
            if (IsRunning) Look();
        }
    } = true;

    /// <summary>Writes again what stood on the button before it had to wait.</summary>
    Action? writeCaption;
    float waited, nextLook;
    int shown;

    int SecondsLeft => Math.Max(0, CountdownSeconds - (int)waited);

    /// <summary>A press would show a video at once.</summary>
    public bool IsReady => IsOffered && ADUtils.adCanShow(Place, AD_TYPE.TYPE_AD_VIDEO);

    protected override void OnCreate() => GetComponent<Button>()!.AddClick(Press);

    protected override void OnEnable()
    {
        (waited, nextLook) = (App.IsNetworkReachable ? 0 : CountdownSeconds, CountdownSeconds); // nothing is on its way without a network
        Look();
    }

    protected override void OnUpdate()
    {
        if (writeCaption is null || !IsOffered) return;
        waited += Time.UnscaledDelta;
        if (SecondsLeft != shown) Say(SecondsLeft);
        if (waited < nextLook) return;
        nextLook += AskAgainSeconds;
        Look();
    }

    void Press()
    {
        if (IsOffered) ADUtils.showAd(Place, AD_TYPE.TYPE_AD_VIDEO);
    }

    void Look()
    {
        bool ready = IsReady;
        if (GetComponent<Relief>() is { } relief) relief.IsSunken = !ready;
        if (Object.GetComponentBelow<Label>() is not { } label) return;
        if (!ready && IsOffered && writeCaption is null)
        {
            writeCaption = label.Keep();
            Object.Child("thing")?.SetActive(false); // the caption needs its place
            Say(SecondsLeft);
        }
        else if (ready && writeCaption is not null)
        {
            writeCaption();
            Object.Child("thing")?.SetActive(true);
            writeCaption = null;
        }
    }

    void Say(int left)
    {
        shown = left;
        var label = Object.GetComponentBelow<Label>()!;
        if (left > 0) label.Say(Texts.ReadyIn, left);
        else label.Say(Texts.Soon);
    }
}
