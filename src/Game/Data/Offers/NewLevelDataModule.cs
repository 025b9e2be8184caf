namespace Fivelane.Game;

/// <summary>Remembers how often the newest world was presented: twice at most, on the first day.</summary>
public sealed class NewLevelDataModule : DataModule
{
    const int NewestLevel = WorldListDataModule.NewestLevelNumber, MostShows = 2;

    /// <summary>The day on which the world was presented first.</summary>
    public static readonly DayMark FirstDay = new(PrefsKey.KEY_SHOW_LOCAL_PLUMAGE_TIME, TimeUtil.Standard);

    /// <summary>A world that came with a new version is presented anew.</summary>
    public NewLevelDataModule() : base(DataModuleNames.LocalPlumageDataModule)
    {
        if (PrefsStore.GetNumber(PrefsKey.KEY_LAST_NEW_LEVEL, 0) == NewestLevel) return;
        PrefsStore.SetNumber(PrefsKey.KEY_LAST_NEW_LEVEL, NewestLevel);
        PrefsStore.SetNumber(PrefsKey.KEY_SHOW_LOCAL_PLUMAGE, 0);
        FirstDay.Forget();
    }

    /// <summary>The newest world is no news to whoever has finished it.</summary>
    public static bool IsNews => !WorldProgressStore.IsCompleted(NewestLevel - 1);

    /// <summary>Whether a world bears the sign "new". None does in simplified Chinese.</summary>
    public static bool IsMarkedNew(int level) => level == NewestLevel && IsNews && LanguageManager.CurrentLanguage != LanguageType.ChineseSimplified;

    public static int TimesShown => PrefsStore.GetNumber(PrefsKey.KEY_SHOW_LOCAL_PLUMAGE, 0);

    /// <summary>Never to somebody who plays for the first time: every world is new to them.</summary>
    public static bool ShouldShowLocalPlumage() =>
        IsNews && !PlayerProfiler.m_Is_New_User && (FirstDay.IsMissing || FirstDay.IsToday && TimesShown < MostShows);

    public static void RecordLocalPlumageShown()
    {
        if (FirstDay.IsMissing) FirstDay.SetToday();
        PrefsStore.SetNumber(PrefsKey.KEY_SHOW_LOCAL_PLUMAGE, TimesShown + 1);
    }
}
