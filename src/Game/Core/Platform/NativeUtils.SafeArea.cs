namespace Fivelane.Game;

/// <summary>The part of the screen that is seen well, in pixels.</summary>
public readonly record struct SafeAreaData(int width, int height, int leftInset, int topInset, int rightInset, int bottomInset)
{
    public override string ToString() => $"SafeArea: {width}x{height}, Insets: L:{leftInset} T:{topInset} R:{rightInset} B:{bottomInset}";
}

// The shape of the screen.
public sealed partial class NativeUtils
{
    /// <summary>Twice as high as wide, or more.</summary>
    public bool IsTallPhone() => Screen.Height / Screen.Width > 1;

    public SafeAreaData GetSafeAreaDimensions()
    {
        var (left, top, right, bottom) = Device.Insets;
        return new SafeAreaData(Screen.Width - left - right, Screen.Height - top - bottom, left, top, right, bottom);
    }

    public bool HasSafeAreaInsets() => Device.Insets != default;

    /// <summary>From the lower left corner of the screen; all of it when the insets leave nothing that can be used.</summary>
    public GuiArea SafeArea
    {
        get
        {
            var safe = GetSafeAreaDimensions();
            return IsInvalidSafeArea(safe) ? new GuiArea(0, 0, Screen.Width, Screen.Height)
                : new GuiArea(safe.leftInset, safe.bottomInset, safe.width, safe.height);
        }
    }

    static bool IsInvalidSafeArea(SafeAreaData area) => area.width <= 0 || area.height <= 0;
}
