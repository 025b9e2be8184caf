using System.Globalization;

namespace Fivelane.Game;

/// <summary>Remembers how often the newest world was presented: twice at most, on the first day.</summary>
public sealed class NewLevelDataModule : DataModule
{
    const int NewestLevel = WorldNumbers.Last, MostShows = 2;

    /// <summary>A world that came with a new version is presented anew.</summary>
    public NewLevelDataModule() : base(DataModuleNames.LocalPlumageDataModule)
    {
        if (Stored(PrefsKey.KEY_LAST_NEW_LEVEL) == NewestLevel) return;
        Store(PrefsKey.KEY_LAST_NEW_LEVEL, NewestLevel);
        Store(PrefsKey.KEY_SHOW_LOCAL_PLUMAGE, 0);
        PrefsStore.SetValue(PrefsKey.KEY_SHOW_LOCAL_PLUMAGE_TIME, "");
    }

    public static int TimesShown => Stored(PrefsKey.KEY_SHOW_LOCAL_PLUMAGE);

    /// <summary>Never to somebody who plays for the first time: every world is new to them.</summary>
    public static bool ShouldShowLocalPlumage() =>
        !PlayerProfiler.m_Is_New_User && (FirstShow is not { } first || TimeUtil.IsSameDayOrLater(first, Time.Now) && TimesShown < MostShows);

    public static void RecordLocalPlumageShown()
    {
        if (FirstShow is null) PrefsStore.SetValue(PrefsKey.KEY_SHOW_LOCAL_PLUMAGE_TIME, TimeUtil.Format(Time.Now));
        Store(PrefsKey.KEY_SHOW_LOCAL_PLUMAGE, TimesShown + 1);
    }

    static DateTime? FirstShow => TimeUtil.TryParse(PrefsStore.GetValue(PrefsKey.KEY_SHOW_LOCAL_PLUMAGE_TIME, ""), out var time) ? time : null;

    static int Stored(PrefsKey key) => int.TryParse(PrefsStore.GetValue(key, "0"), CultureInfo.InvariantCulture, out int value) ? value : 0;

    static void Store(PrefsKey key, int value) => PrefsStore.SetValue(key, value.ToString(CultureInfo.InvariantCulture));
}
