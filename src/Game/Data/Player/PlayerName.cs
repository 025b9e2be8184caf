using System.Text;

namespace Fivelane.Game;

/// <summary>How other players know this one: a name and the code of a flag.</summary>
public static class PlayerName
{
    /// <summary>The flag of who chose none.</summary>
    public const string NoFlag = "Default";

    /// <summary>Hears of a new name and flag, so that the boards can take them over.</summary>
    public static event Action<string, string>? Changed;

    /// <summary>Code of the flag.</summary>
    public static string Flag => PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_COUNTRY_CODE, "") is { Length: > 0 } code ? code : NoFlag;

    /// <summary>Others can see something of it.</summary>
    public static bool IsVisible(string name) =>
        name.EnumerateRunes().Any(static r => Rune.IsLetterOrDigit(r) || Rune.IsSymbol(r) || Rune.IsPunctuation(r));

    /// <summary>Remembers both and tells the server; until it has confirmed them it is told again.</summary>
    public static void Change(string name, string flag)
    {
        PrefsStore.SetValue(PrefsKey.KEY_LEADERBOARD_COUNTRY_CODE, flag);
        PrefsStore.SetValue(PrefsKey.KEY_LEADERBOARD_NAME, name);
        PrefsStore.SetValue(PrefsKey.KEY_CHANGE_USERNAME_SUCCESS, "0");
        Changed?.Invoke(name, flag);
        LeaderboardNetwork.ChangeUserData(name, flag);
    }
}
