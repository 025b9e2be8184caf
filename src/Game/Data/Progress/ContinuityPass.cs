using System.Globalization;

namespace Fivelane.Game;

/// <summary>How often in a row a level was cleared, for the levels that keep count of it.</summary>
/// <param name="Cleared">The last run cleared the level.</param>
public readonly record struct ContinuityPass(bool Cleared, int Streak, int Longest)
{
    /// <summary>The record with one more run.</summary>
    public ContinuityPass With(bool cleared) =>
        cleared ? new(true, Streak + 1, Math.Max(Longest, Streak + 1)) : new(false, 0, Longest);

    public static ContinuityPass Load(int levelNumber) => Parse(PrefsStore.GetSecuredValue(KeyOf(levelNumber), ""));

    public void Save(int levelNumber) => PrefsStore.SetSecuredValue(KeyOf(levelNumber), $"{(Cleared ? 1 : 0)},{Streak},{Longest}");

    static string KeyOf(int levelNumber) => PrefsKey.Key_Continuity_Pass_Level_.For(levelNumber);

    /// <summary>An unreadable record counts as none.</summary>
    static ContinuityPass Parse(string text) =>
        text.Split(',') is [var cleared, var streak, var longest]
        && int.TryParse(streak, CultureInfo.InvariantCulture, out int row) && int.TryParse(longest, CultureInfo.InvariantCulture, out int best)
            ? new(cleared == "1", row, best) : default;
}
