using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>What was copied last, here or in any other program.</summary>
public abstract class Clipboard
{
    /// <summary>Without a window the game has one of its own.</summary>
    public static Clipboard Present { get; internal set; } = new OwnClipboard();

    /// <summary>Empty for a picture, and where nothing was copied.</summary>
    public abstract string Text { get; set; }
}

sealed class OwnClipboard : Clipboard
{
    public override string Text { get; set; } = "";
}

/// <summary>The system's. Reading waits for the program that owns the text, so ask only when the player does.</summary>
sealed class WindowClipboard : Clipboard
{
    public override string Text
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }
}
