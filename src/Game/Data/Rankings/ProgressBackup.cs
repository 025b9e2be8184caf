namespace Fivelane.Game;

/// <summary>Keeps the player's results on the server as well. On both sides a result only ever gives way to a better one.</summary>
public static class ProgressBackup
{
    const string Report = "driftmoor_games_backupdata";

    /// <summary>What the server has confirmed in this start.</summary>
    static string confirmed = "";

    /// <summary>Hands in what is new. Nobody waits for it, and what gets lost goes along next time.</summary>
    public static void Upload()
    {
        if (!UserServer.IsThere || AllWorlds().ToString() is var now && now == confirmed) return;
        Ask(needsAnswer: false, answer =>
        {
            if (answer is not null) confirmed = now;
            Reports.Send(Report, $"scenes=1&action={(answer is null ? 4 : 3)}&reason=0&reason1=998");
        });
    }

    /// <summary>Whether the server remembers a better result than this device, in any world.</summary>
    public static void Compare(Action<bool> answered) => Fetch(worlds => answered(worlds?.Any(static w => w.IsBetter) ?? false));

    /// <summary>Brings back what the server remembers better.</summary>
    /// <param name="finished">hears whether the server answered</param>
    public static void Restore(Action<bool> finished) => Fetch(worlds =>
    {
        foreach (var world in worlds ?? []) if (world.IsBetter) WorldProgressStore.RestoreWorld(world.Index, world.Percent, world.Gems, world.Crowns, trackContinuity: false);
        if (worlds is not null) EventCenter.Send(LocalMessageType.CC_REFRESH_LOADWORLDSBYLEVELNUMBER);
        Reports.Send(Report, $"scenes=2&action={(worlds is null ? 4 : 3)}&reason=990&reason1=998");
        finished(worlds is not null);
    });

    readonly record struct Result(int Index, int Percent, int Gems, int Crowns)
    {
        public static Result Of(Json world) => new((world["id"].Whole ?? 0) - 1, world["score"].Whole ?? 0, world["diamonds"].Whole ?? 0, world["crown"].Whole ?? 0);

        public bool IsBetter => Percent > WorldProgressStore.GetBestProgress(Index) || Gems > WorldProgressStore.GetBestGems(Index) || Crowns > WorldProgressStore.GetBestCrowns(Index);
    }

    static void Fetch(Action<Result[]?> answered) => Ask(needsAnswer: true, answer =>
        answered(answer?["level_data"] is { Kind: JsonKind.List } worlds ? [.. worlds.Items.Select(Result.Of).Where(static w => w.Index is >= 0 and < WorldNumbers.Last)] : null));

    static void Ask(bool needsAnswer, Action<Json?> answered) => UserServer.Ask(ServerAction.UploadProgress,
        () => UserServer.Figures(("has_infinite", PlayerProfiler.HavePurchasedPremium ? 1 : 0), ("needresponse", needsAnswer ? 1 : 0), ("level_data", AllWorlds())), answered);

    static Json AllWorlds() => Json.NewList(Enumerable.Range(0, WorldNumbers.Last).Select(static i => Json.NewObject(
        ("id", i + 1), ("score", WorldProgressStore.GetBestProgress(i)), ("diamonds", WorldProgressStore.GetBestGems(i)), ("crown", WorldProgressStore.GetBestCrowns(i)))));
}
