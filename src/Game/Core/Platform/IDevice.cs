using System.Globalization;
using System.Runtime.InteropServices;

namespace Fivelane.Game;

/// <summary>What the game asks of the machine that it runs on. A text is empty where the system doesn't say.</summary>
public interface IDevice
{
    /// <summary>The machine's model.</summary>
    string Machine => "";

    /// <summary>The graphics card, by which weak machines are known best.</summary>
    string Card => "";

    /// <summary>The mobile code of the SIM card's country; computers have none.</summary>
    string Country => "";

    /// <summary>Such as "de" or "zh-TW".</summary>
    string Language => SystemLanguages.CodeOf(App.Language.ToString());

    /// <summary>The operating system with its version.</summary>
    string System => RuntimeInformation.OSDescription;

    /// <summary>The game's own.</summary>
    string Version => App.Version;

    /// <summary>A secret by which the server knows this device.</summary>
    string UserId => "";

    /// <summary>The game was started by somebody who tests it.</summary>
    bool IsForTesters => false;

    /// <summary>The player touches the picture, and has no mouse or keys in his hand.</summary>
    bool IsPlayedByFinger => false;

    /// <summary>Pixels at the edges of the screen that can't be seen well, behind a camera or a round corner.</summary>
    Insets Insets => default;

    long FreeBytes(string path) => App.FreeSpace(path);

    /// <summary>Whether a program of this name can be started.</summary>
    bool IsInstalled(string program) => false;

    void OpenProgram(string program) { }

    /// <summary>Shows a page outside the game.</summary>
    void OpenPage(string address) { }

    /// <summary>Shows the prize wheel.</summary>
    /// <param name="address">the publisher's own, for devices that have no other</param>
    /// <param name="player">what the wheel may know of him, as JSON</param>
    void OpenLottery(string address, string player) { }

    /// <summary>Shows a file where it lies, so that the player can send it on.</summary>
    void ShowFile(string path) { }
}

/// <summary>Pixels from each edge.</summary>
public readonly record struct Insets(int Left, int Top, int Right, int Bottom)
{
    /// <summary>"0,80,0,40"; null for anything else.</summary>
    public static Insets? Parse(string text)
    {
        int[] edges = [.. text.Split(',').Select(PixelsIn)];
        return edges is [>= 0 and var left, >= 0 and var top, >= 0 and var right, >= 0 and var bottom] ? new(left, top, right, bottom) : null;
    }

    static int PixelsIn(string edge) => int.TryParse(edge, NumberStyles.None, CultureInfo.InvariantCulture, out int pixels) ? pixels : -1;
}

/// <summary>Says nothing and does nothing.</summary>
public sealed class NoDevice : IDevice;
