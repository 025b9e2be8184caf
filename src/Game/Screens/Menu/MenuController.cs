namespace Fivelane.Game;

/// <summary>States of the menu.</summary>
public enum GameType { Loading, Ready, Transitioning }

public enum HomeTab { Default, Home, LevelList, Leaderboard, Shopping, Setting, LevelSet }

/// <summary>Leads through the menu. There is none yet.</summary>
public sealed class MenuController
{
    public static MenuController? Current => null;

    /// <summary>Blends the menu's colours from one world to another; world 0 is the home page.</summary>
    public void StartLerp(int fromWorld, int toWorld, float seconds) { }
}

/// <summary>The home page's own picture.</summary>
public static class HomePageManager
{
    public static void ShowHomePageIcon() { }
}
