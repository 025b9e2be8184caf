using System.Globalization;

namespace Fivelane.Engine;

/// <summary>Tells a machine that is only touched, such as a tablet, by the system's list of what is connected.</summary>
static class TouchScreens
{
    const string List = "/proc/bus/input/devices";

    /// <summary>The property of what is touched where it shows something.</summary>
    const int Direct = 1 << 1;

    /// <summary>Fingers on the picture are all that can click.</summary>
    public static bool AreAlone
    {
        get
        {
            try { return AreAloneIn(File.ReadAllText(List)); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
        }
    }

    /// <summary>An empty line parts the devices.</summary>
    internal static bool AreAloneIn(string list)
    {
        string[] pointers = [.. list.Split("\n\n").Where(static device => Of(device, "H: Handlers=").Contains("mouse"))];
        return pointers.Length > 0 && Array.TrueForAll(pointers, static device =>
            int.TryParse(Of(device, "B: PROP="), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out int properties)
            && (properties & Direct) != 0);
    }

    static string Of(string device, string name) =>
        device.Split('\n').FirstOrDefault(line => line.StartsWith(name, StringComparison.Ordinal))?[name.Length..] ?? "";
}
