using System.Globalization;

namespace Fivelane.Game;

/// <summary>Hears what a player wants who starts the game while it runs. Nothing else is done for him than to show a page of the menu.</summary>
public static class SecondStart
{
    /// <summary>The window comes to the front, whatever was said.</summary>
    /// <param name="wish">a world's number, or empty</param>
    public static bool Hear(string wish)
    {
        bool isWorld = int.TryParse(wish, NumberStyles.None, CultureInfo.InvariantCulture, out int world) && world is >= 1 and <= WorldNumbers.Last;
        if (isWorld) Lead(world, wish);
        return true;
    }

    /// <summary>Out of a run only once that is over: whoever plays loses nothing by a click elsewhere.</summary>
    static void Lead(int world, string wish)
    {
        if (GameTools.IsInMenu && MenuController.Current!.gameType == GameType.Ready) NativeUtils.Instance.jumpToLevel(wish);
        else QuietMoments.Tell(() => GameTools.GoToPage(world));
    }
}
