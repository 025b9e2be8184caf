namespace Fivelane.Game;

/// <summary>States of the menu. Sent with <see cref="LocalMessageType.CC_REFRESH_GAMETYPE"/>.</summary>
public enum GameType { Loading, Ready, Transitioning }

/// <summary>
/// Pages that the bar at the foot of the home page leads to. Any screen may ask for one with <see cref="LocalMessageType.CC_REFRESH_TABNAME"/>.
/// Nothing leads to the leaderboard.
/// </summary>
public enum HomeTab { Default, Home, LevelList, Leaderboard, Shopping, Setting, LevelSet }

/// <summary>A screen that is opened over others as well as on the home page.</summary>
public interface ITabPage
{
    /// <summary>It stands on the home page now, and leads back there.</summary>
    bool openedAsPage { get; set; }
}
