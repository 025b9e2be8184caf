namespace Fivelane.Game;

// What travels with events: see LocalMessageType for those that carry nothing but a number, a text or a switch.

/// <summary>Asks the menu for the page of a world; key 0 is the home page. Sent with <see cref="LocalMessageType.CC_REFRESH_LOGINKEY"/>.</summary>
/// <param name="isSmooth">The page slides in; otherwise it is there at once.</param>
/// <param name="isEsc">The player came back by the back key.</param>
public sealed record WorldFocusArgs(int key, bool isSmooth, float duration, bool isEsc);

/// <summary>Whether the page of a world was opened from the home page or from a list, which decides where the way back leads.</summary>
public enum SelectType { DefaultIn = 1, ListIn, LevelSetIn }

/// <summary>Whether all files of a world are there.</summary>
public enum NodeWindowState { PERFECT, DAFAULE }

/// <summary>Tells how the files of a world stand. Sent with <see cref="LocalMessageType.CC_REFRESHSHOWWORLDNODE_STATE"/>.</summary>
public sealed record WorldNodeStateArgs(int level, NodeWindowState state, float progress = 0);

/// <summary>What the download of a world is at. Sent with <see cref="LocalMessageType.CC_REFRESHDOWNLOADVIEW_STATE"/>.</summary>
public enum DownLoadState { PERFECT, LOAD, WAITLOAD, PAUSESLOAD, PAUSESLOADCONFIRM, FILEDAMAGE, RETRY }

public enum RewardKind { Level, ClimbTower }

/// <summary>Which reward is about to be shown. Sent with <see cref="LocalMessageType.CC_OPEN_LEVEL_REWARD_VIEW"/>.</summary>
/// <param name="level">The floor of the tower that earned it.</param>
public sealed record RewardEntry(RewardKind kind, int level = 0);
