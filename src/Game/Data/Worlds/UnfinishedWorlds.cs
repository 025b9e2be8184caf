namespace Fivelane.Game;

/// <summary>Worlds that wait for their finish, or for the last of their crowns and gems.</summary>
public static class UnfinishedWorlds
{
    /// <summary>Many languages count in more ways than one.</summary>
    static readonly int[] missingCrowns = [Texts.OneCrownMissing, Texts.TwoCrownsMissing, Texts.AllCrownsMissing];

    /// <summary>
    /// The next one on the road that the player may enter now and hasn't finished, 0 without one. Those that he has begun come first,
    /// and once all are finished those where something is still to be found.
    /// </summary>
    /// <param name="except">are on his mind already</param>
    public static int ToPlay(params int[] except)
    {
        var worlds = Modules.Get<LoginDataModule>();
        int[] open = [.. CurrentWorld.Following.Except(except).Where(w => worlds.IsLevelPerfect(w) && UnlockDataModule.IsOpen(w))];
        int[] unfinished = [.. open.Where(static w => !WorldProgressStore.IsCompleted(w - 1))];
        return unfinished.Length > 0 ? unfinished.FirstOrDefault(static w => WorldProgressStore.GetBestProgress(w - 1) > 0, unfinished[0])
            : open.FirstOrDefault(IsLacking);
    }

    /// <summary>
    /// Where the present world leads on to: the next one on the map, or while that is closed the next on the road that waits for its finish. Whatever
    /// names the next world, shows it or enters it asks here.
    /// </summary>
    public static int Next => CurrentWorld.Next is var next && CanGoOnTo(next) ? next
        : CurrentWorld.Following.FirstOrDefault(static w => CanGoOnTo(w) && !WorldProgressStore.IsCompleted(w - 1), next);

    /// <summary>The world is open, and its files are here or can be fetched.</summary>
    public static bool CanGoOnTo(int world) =>
        UnlockDataModule.IsOpen(world) && (Modules.Get<LoginDataModule>().IsLevelPerfect(world) || ServerUrls.BaseUrl.Length > 0);

    /// <summary>One to look at: any that isn't finished, or else one that lacks something, or else any at all.</summary>
    public static int ToSee(int except)
    {
        int[] all = [.. CurrentWorld.Following.Where(w => w != except).DefaultIfEmpty(CurrentWorld.Num)];
        int[][] choices = [[.. all.Where(static w => !WorldProgressStore.IsCompleted(w - 1))], [.. all.Where(IsLacking)], all];
        return Random.Shared.GetItems(choices.First(static c => c.Length > 0), 1)[0];
    }

    /// <summary>What is said of one: what it still waits for, in the language of the moment.</summary>
    public static string StateOf(int world)
    {
        if (WorldProgressStore.GetBestProgress(world - 1) == 0) return LanguageManager.GetText(Texts.NotTriedYet);
        if (!WorldProgressStore.IsCompleted(world - 1)) return LanguageManager.GetText(Texts.NotFinishedYet);
        if (!IsLacking(world)) return "100%";
        return CrownsMissing(world) is > 0 and var crowns ? LanguageManager.GetText(missingCrowns[crowns - 1])
            : string.Format(LanguageManager.GetText(Texts.GemsMissing), GemsMissing(world));
    }

    static bool IsLacking(int world) => CrownsMissing(world) + GemsMissing(world) > 0;
    static int CrownsMissing(int world) => LevelInfoService.Instance.GetCrownCount(world) - WorldProgressStore.GetBestCrowns(world - 1);
    static int GemsMissing(int world) => LevelInfoService.Instance.GetDiamondCount(world) - WorldProgressStore.GetBestGems(world - 1);
}
