namespace Fivelane.Engine;

/// <summary>Where all sources are mixed into one stream.</summary>
public static class AudioOutput
{
    /// <summary>The sound device changed, as when headphones are plugged in; the argument says whether one is there.</summary>
    public static event Action<bool>? DeviceChanged;

    internal static void RaiseDeviceChanged(bool present) => DeviceChanged?.Invoke(present);

    internal static void Update() { }
}
