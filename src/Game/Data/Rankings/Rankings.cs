using System.Globalization;

namespace Fivelane.Game;

/// <summary>A player's place in a ranking.</summary>
/// <param name="Pic">Code of the flag.</param>
/// <param name="Score">Worlds finished, or the percentage reached in one world.</param>
/// <param name="Multikill">The most runs in a row that finished the world.</param>
public sealed record RankingRow(long Rank, string Pic, string Name, int Crown, int Diamonds, int Score, int Multikill, bool IsMe);

/// <summary>What the player has reached in all worlds together.</summary>
public readonly record struct PlayerTotals(int Worlds, int Diamonds, int Crowns)
{
    /// <summary>The server remembers more of the player than this device.</summary>
    public bool AreBehind(RankingRow row) => row.Score > Worlds || row.Diamonds > Diamonds || row.Crown > Crowns;

    public static PlayerTotals Now
    {
        get
        {
            var worlds = Enumerable.Range(0, WorldNumbers.Last);
            return new(worlds.Count(static w => WorldProgressStore.GetBestProgress(w) > 99), worlds.Sum(WorldProgressStore.GetBestGems), worlds.Sum(WorldProgressStore.GetBestCrowns));
        }
    }
}

/// <summary>
/// The rankings of the server. Asking for one hands in what the player has reached. What the server said last is kept, and shown again when
/// it doesn't answer.
/// </summary>
public static class Rankings
{
    const string Unconfirmed = "0", Confirmed = "1";

    /// <summary>The world that everybody plays first is finished: only then is there a rank among all players.</summary>
    public static bool CanHaveRank => WorldProgressStore.GetBestProgress(FirstWorld - 1) > 99;

    static int FirstWorld => Singleton<TableRegistry>.Instance.GetLevelAttributeTable().GetById(1)?.LevelNumber ?? 1;
    static string Name => PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, "") is { Length: > 0 } name ? name : $"{LanguageManager.GetText(Texts.Player)} {string.Concat(UserServer.UserId.TakeLast(3))}";

    /// <param name="answered">null when there is nothing to show, not even from an earlier time</param>
    public static void AskForAll(Action<IReadOnlyList<RankingRow>?> answered)
    {
        var totals = PlayerTotals.Now;
        Ask(ServerAction.GlobalBoard, PrefsKey.KEY_LEADERBOARD_DATA.ToString(),
            () => UserServer.Figures(("score", totals.Worlds), ("diamonds", totals.Diamonds), ("crown", totals.Crowns), ("name", Name)), answered);
    }

    /// <inheritdoc cref="AskForAll"/>
    public static void AskForWorld(int level, Action<IReadOnlyList<RankingRow>?> answered)
    {
        int world = level - 1;
        Ask(ServerAction.LevelBoard, PrefsKey.KEY_SINGLE_LEADERBOARD_DATA_.For(level),
            () => UserServer.Figures(("name", Name), ("id", level), ("score", WorldProgressStore.GetBestProgress(world)), ("diamonds", WorldProgressStore.GetBestGems(world)),
                ("crown", WorldProgressStore.GetBestCrowns(world)), ("multikill", ContinuityPass.Load(level).Longest.ToString(CultureInfo.InvariantCulture))), answered);
    }

    /// <summary>Tells the server a new name and flag. It is told again with each ranking until it has confirmed them.</summary>
    public static void SendName()
    {
        string name = PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, "");
        if (name.Length == 0 || PrefsStore.GetValue(PrefsKey.KEY_CHANGE_USERNAME_SUCCESS, "") != Unconfirmed) return;
        UserServer.Ask(ServerAction.ChangeUser, () => UserServer.Figures(("pic", PlayerName.Flag), ("name", name)), answer =>
        {
            if (answer is not null && name == PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, "")) PrefsStore.SetValue(PrefsKey.KEY_CHANGE_USERNAME_SUCCESS, Confirmed);
        });
    }

    static void Ask(ServerAction action, string key, Func<Json> figures, Action<IReadOnlyList<RankingRow>?> answered)
    {
        SendName();
        UserServer.Ask(action, figures, answer =>
        {
            if (answer?["rankList"] is { Kind: JsonKind.List } rows) PrefsStore.SetValue(key, rows.ToString());
            answered(Read(PrefsStore.GetValue(key, "")));
        });
    }

    static List<RankingRow>? Read(string rows)
    {
        if (rows.Length == 0) return null;
        try { return [.. Json.Parse(rows).Items.Select(Read)]; }
        catch (FormatException e)
        {
            Log.Warning($"The stored ranking can't be read: {e.Message}");
            return null;
        }
    }

    static RankingRow Read(Json row) =>
        new(Number(row["global_num"]), row["pic"].Text, row["name"].Text, (int)Number(row["crown"]), (int)Number(row["diamonds"]), (int)Number(row["score"]), (int)Number(row["multikill"]), row["user_id"].Text == UserServer.UserId);

    static long Number(Json value) => long.TryParse(value.Text, CultureInfo.InvariantCulture, out long number) ? number : 0;
}
