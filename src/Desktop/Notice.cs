using System.Runtime.InteropServices;

namespace Fivelane.Desktop;

/// <summary>Tells the player something while there is no window. On Windows the game has no console, so a box opens there.</summary>
static class Notice
{
    const uint Error = 0x10, Information = 0x40;

    public static void Say(string text)
    {
        Console.WriteLine(text);
        OpenBox(text, Information);
    }

    public static void Complain(string text)
    {
        Console.Error.WriteLine(text);
        OpenBox(text, Error);
    }

    static void OpenBox(string text, uint kind)
    {
        if (OperatingSystem.IsWindows() && GetConsoleWindow() == 0) MessageBoxW(0, text, App.ProductName, kind);
    }

    [DllImport("kernel32")]
    static extern nint GetConsoleWindow();

    [DllImport("user32", CharSet = CharSet.Unicode)]
    static extern int MessageBoxW(nint above, string text, string title, uint kind);
}
