namespace Fivelane.Game;

/// <summary>Remembers that the newest world was presented, and that the player has seen it.</summary>
public sealed class NewLevelDataModule : DataModule
{
    const int NewestLevel = WorldListDataModule.NewestLevelNumber;

    /// <summary>The newest world that he has looked at.</summary>
    const string SeenKey = "NEWEST_WORLD_SEEN";

    /// <summary>The day on which the world was presented first.</summary>
    public static readonly DayMark FirstDay = new(PrefsKey.KEY_SHOW_LOCAL_PLUMAGE_TIME, TimeUtil.Standard);

    /// <summary>A world that came with a new version is presented anew.</summary>
    public NewLevelDataModule() : base(DataModuleNames.LocalPlumageDataModule)
    {
        if (PrefsStore.GetNumber(PrefsKey.KEY_LAST_NEW_LEVEL, 0) == NewestLevel) return;
        PrefsStore.SetNumber(PrefsKey.KEY_LAST_NEW_LEVEL, NewestLevel);
        FirstDay.Forget();
    }

    /// <summary>The newest world is no news to whoever has finished it.</summary>
    public static bool IsNews => !WorldProgressStore.IsCompleted(NewestLevel - 1);

    /// <summary>He has rolled there, or found it among the nights.</summary>
    public static bool WasSeen =>
        PrefsStore.GetNumber(SeenKey, 0) == NewestLevel || WorldProgressStore.GetBestProgress(NewestLevel - 1) > 0;
    public static void SetSeen() => PrefsStore.SetNumber(SeenKey, NewestLevel);

    /// <summary>Whether a world bears the sign "new". None does in simplified Chinese.</summary>
    public static bool IsMarkedNew(int level) => level == NewestLevel && IsNews && LanguageManager.CurrentLanguage != LanguageType.ChineseSimplified;

    /// <summary>Once, and never to somebody who plays for the first time: every world is new to them.</summary>
    public static bool ShouldShowLocalPlumage() => IsNews && !PlayerProfiler.m_Is_New_User && FirstDay.IsMissing;

    public static void RecordLocalPlumageShown()
    {
        if (FirstDay.IsMissing) FirstDay.SetToday();
    }
}
