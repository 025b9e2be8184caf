using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// The rankings of the server, and the name and flag that the player has in them. Asking for a ranking hands in what he has reached. What the server
/// said last is kept, and shown again when it doesn't answer.
/// </summary>
public static partial class LeaderboardNetwork
{
    const string Unconfirmed = "0", Confirmed = "1", Implausible = "2", NoName = "5";

    /// <summary>What the server has heard in this start.</summary>
    static PlayerTotals sent;

    /// <summary>The player has finished a first world, whichever it is: only then is there a rank among all players.</summary>
    public static bool HasClearedFirstLevel => PlayerTotals.Now.Worlds > 0;

    /// <summary>What others read for the player.</summary>
    public static string Name =>
        PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, "") is { Length: > 0 } name ? name : NameFor(UserServerClient.UserId);

    /// <summary>For somebody who hasn't given himself a name. The server knows many only by their backups.</summary>
    static string NameFor(string userId) => $"{LanguageManager.GetText(Texts.Player)} {string.Concat(userId.TakeLast(3))}";

    /// <summary>Hands in what the player has reached in all worlds, and asks for the ranking.</summary>
    /// <param name="answered">
    /// Hears null when there is nothing to show, not even from an earlier time. Without it nobody waits, and only what is new is handed in.
    /// </param>
    public static void PostAllData(Action<IReadOnlyList<LeaderboardEntry>?>? answered)
    {
        var totals = PlayerTotals.Now;
        if (!HasClearedFirstLevel || !totals.ArePossible) answered?.Invoke(null);
        else if (answered is not null) Ask(UserServerClient.PV_GLOBAL_BOARD, PrefsKey.KEY_LEADERBOARD_DATA.ToString(), GetTotals, answered);
        else if (totals != sent) UserServerClient.Ask(UserServerClient.PV_POST_TOTALS, GetTotals, reply =>
        {
            if (reply.Data is not null) sent = totals;
        });

        Json GetTotals() =>
            UserServerClient.Figures(("score", totals.Worlds), ("diamonds", totals.Diamonds), ("crown", totals.Crowns), ("name", Name));
    }

    /// <summary>The same for one world.</summary>
    public static void RequestLevelBoard(int level, Action<IReadOnlyList<LeaderboardEntry>?> answered) =>
        Ask(UserServerClient.PV_LEVEL_BOARD, PrefsKey.KEY_SINGLE_LEADERBOARD_DATA_.For(level), () => GetNewLevelScore(level), answered);

    /// <summary>Tells the server a new name and flag. They are told again with each ranking until it has confirmed them.</summary>
    public static void ChangeUserData(string name, string pic)
    {
        if (name.Length == 0 || PrefsStore.GetValue(PrefsKey.KEY_CHANGE_USERNAME_SUCCESS, "") != Unconfirmed) return;
        UserServerClient.Ask(UserServerClient.PV_CHANGE_USER_DATA, () => UserServerClient.Figures(("pic", pic), ("name", name)), reply =>
        {
            // What the server will never take is not told again either.
            if ((reply.Data is not null || reply.Code is Implausible or NoName) && name == PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, ""))
                PrefsStore.SetValue(PrefsKey.KEY_CHANGE_USERNAME_SUCCESS, Confirmed);
        });
    }

    static Json GetNewLevelScore(int level) =>
        UserServerClient.Figures(("name", Name), ("id", level), ("score", WorldProgressStore.GetBestProgress(level - 1)),
        ("diamonds", WorldProgressStore.GetBestGems(level - 1)), ("crown", WorldProgressStore.GetBestCrowns(level - 1)),
        ("multikill", ContinuityPass.Load(level).Longest.ToString(CultureInfo.InvariantCulture)));

    static void Ask(int actionCode, string key, Func<Json> figures, Action<IReadOnlyList<LeaderboardEntry>?> answered)
    {
        ChangeUserData(PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, ""), PlayerName.Flag);
        UserServerClient.Ask(actionCode, figures, reply =>
        {
            if (reply.Data?["rankList"] is { Kind: JsonKind.List } rows) PrefsStore.SetValue(key, rows.ToString());
            answered(Read(PrefsStore.GetValue(key, "")));
        }, isNeedResponse: true);
    }

    static List<SingleLeaderboardEntry>? Read(string rows)
    {
        if (rows.Length == 0) return null;
        try { return [.. Json.Parse(rows).Items.Select(Read)]; }
        catch (FormatException e)
        {
            Log.Warning($"The stored ranking can't be read: {e.Message}");
            return null;
        }
    }

    static SingleLeaderboardEntry Read(Json row) =>
        new(Number(row["global_num"]), row["pic"].Text, row["name"].Text is { Length: > 0 } name ? name : NameFor(row["user_id"].Text),
        (int)Number(row["crown"]), (int)Number(row["diamonds"]), (int)Number(row["score"]), (int)Number(row["multikill"]),
        row["user_id"].Text, row["user_id"].Text == UserServerClient.UserId);

    static long Number(Json value) => long.TryParse(value.Text, CultureInfo.InvariantCulture, out long number) ? number : 0;
}
