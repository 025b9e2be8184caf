namespace Fivelane.Game;

/// <summary>
/// The player's best and last results in every world, by world index. Bests only grow. A world that does not exist has no
/// results and takes none.
/// </summary>
public static class WorldProgressStore
{
    const int Worlds = WorldNumbers.Last, MostCrowns = 3;

    static readonly Lazy<WorldProgressRecord[]> records = new(() => [.. Enumerable.Range(0, Worlds).Select(i => new WorldProgressRecord(i))]);

    /// <summary>Records the percentage of one run.</summary>
    public static void SaveProgress(int worldIndex, int percent, bool trackContinuity)
    {
        if (Find(worldIndex) is not { } record) return;
        if (IsCheating) percent = 100;
        if (trackContinuity) CountContinuity(worldIndex + 1, percent);
        record.SetProgress(percent);
    }

    /// <summary>Records the gems and crowns of one run.</summary>
    public static void SaveGemsAndCrowns(int worldIndex, int gems, int crowns)
    {
        if (Find(worldIndex) is not { } record) return;
        if (IsCheating) (gems, crowns) = (100, MostCrowns);
        record.SetGems(gems);
        record.SetCrowns(crowns);
    }

    /// <summary>Takes over results that were kept elsewhere, as far as they are better.</summary>
    public static void RestoreWorld(int worldIndex, int percent, int gems, int crowns, bool trackContinuity)
    {
        if (Find(worldIndex) is not { } record) return;
        if (IsCheating) (percent, gems, crowns) = (100, 100, MostCrowns);
        if (trackContinuity) CountContinuity(worldIndex + 1, percent);
        if (record.SetProgress(percent)) Report("progress", percent);
        if (record.SetGems(gems)) Report("gems earned", gems);
        if (record.SetCrowns(crowns)) Report("Crowns earned", crowns);

        void Report(string what, int value) => Log.Message($"PGMN: Saved secured {what} value of {value}% for World {worldIndex} to LocalStore");
    }

    public static int GetBestProgress(int worldIndex) => Math.Min(Find(worldIndex)?.bestProgress ?? 0, 100);
    public static int GetBestGems(int worldIndex) => Math.Min(Find(worldIndex)?.bestGems ?? 0, GemsOf(worldIndex));
    public static int GetBestCrowns(int worldIndex) => Math.Min(Find(worldIndex)?.bestCrowns ?? 0, MostCrowns);
    public static int GetLastProgress(int worldIndex) => Find(worldIndex)?.lastProgress ?? 0;
    public static int GetLastGems(int worldIndex) => Math.Min(Find(worldIndex)?.lastGems ?? 0, GemsOf(worldIndex));
    public static int GetLastCrowns(int worldIndex) => Math.Min(Find(worldIndex)?.lastCrowns ?? 0, MostCrowns);
    public static bool IsCompleted(int worldIndex) => Find(worldIndex)?.completed ?? false;
    public static float GetBestFraction(int worldIndex) => Find(worldIndex)?.bestFraction ?? 0;
    public static float GetBestFractionSinceStart(int worldIndex) => Find(worldIndex)?.bestFractionSinceStart ?? 0;
    public static int GetBestSinceStart(int worldIndex) => Find(worldIndex)?.bestSinceStart ?? 0;
    public static bool WasNewBest(int worldIndex) => WasNewBest(worldIndex, out _, out _);
    public static bool WasNewBest(int worldIndex, out bool firstCompletion) => WasNewBest(worldIndex, out firstCompletion, out _);

    /// <summary>Whether the last run beat the best before it, and whether it cleared the world, for the first time or again.</summary>
    public static bool WasNewBest(int worldIndex, out bool firstCompletion, out bool completedAgain)
    {
        var record = Find(worldIndex);
        firstCompletion = record?.firstCompletion ?? false;
        completedAgain = record?.completedAgain ?? false;
        return record?.newBest ?? false;
    }

    // The same for the world being played.
    public static int GetBestProgress() => GetBestProgress(CurrentWorld.Index);
    public static int GetBestGems() => GetBestGems(CurrentWorld.Index);
    public static int GetBestCrowns() => GetBestCrowns(CurrentWorld.Index);
    public static int GetLastProgress() => GetLastProgress(CurrentWorld.Index);
    public static int GetLastGems() => GetLastGems(CurrentWorld.Index);
    public static int GetLastCrowns() => GetLastCrowns(CurrentWorld.Index);
    public static bool IsCompleted() => IsCompleted(CurrentWorld.Index);
    public static float GetBestFraction() => GetBestFraction(CurrentWorld.Index);
    public static float GetBestFractionSinceStart() => GetBestFractionSinceStart(CurrentWorld.Index);
    public static int GetBestSinceStart() => GetBestSinceStart(CurrentWorld.Index);
    public static bool WasNewBest() => WasNewBest(CurrentWorld.Index);
    public static bool WasNewBest(out bool firstCompletion) => WasNewBest(CurrentWorld.Index, out firstCompletion);
    public static bool WasNewBest(out bool firstCompletion, out bool completedAgain) =>
        WasNewBest(CurrentWorld.Index, out firstCompletion, out completedAgain);

    static bool IsCheating => !DebugSettings.ReleaseMode && DebugSettings.DebugDeath100;

    static WorldProgressRecord? Find(int worldIndex) => (uint)worldIndex < Worlds ? records.Value[worldIndex] : null;

    static int GemsOf(int worldIndex) => LevelInfoService.Instance.GetDiamondCount(worldIndex + 1);

    static void CountContinuity(int levelNumber, int percent)
    {
        if (Singleton<TableRegistry>.Instance.GetLevelTable().GetById(levelNumber) is { continuityPass: 1 })
            ContinuityPass.Load(levelNumber).With(percent > 99).Save(levelNumber);
    }
}
