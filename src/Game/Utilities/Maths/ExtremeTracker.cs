namespace Fivelane.Game;

/// <summary>Keeps the smallest or the largest of the values offered to it; -1 before the first.</summary>
public sealed class ExtremeTracker<T>(bool tracksMinimum) where T : INumber<T>
{
    bool pending = true;

    public bool TracksMinimum { get; } = tracksMinimum;
    public T TrackedValue { get; set; } = -T.One;

    /// <summary>Answers whether the value was taken.</summary>
    public bool Offer(T value)
    {
        bool taken = pending || (TracksMinimum ? value < TrackedValue : value > TrackedValue);
        pending = false;
        if (taken) TrackedValue = value;
        return taken;
    }
}
