namespace Fivelane.Game;

/// <summary>Worlds that wait for their finish.</summary>
public static class UnfinishedWorlds
{
    /// <summary>One that the player may enter now and hasn't finished, 0 without one. One that he has begun comes first.</summary>
    /// <param name="except">is on his mind already</param>
    public static int ToPlay(int except)
    {
        int[] open = [.. WithoutFinish(except).Where(static w => Modules.Get<LoginDataModule>().IsLevelPerfect(w) && UnlockDataModule.IsOpen(w))];
        int[] begun = [.. open.Where(static w => WorldProgressStore.GetBestProgress(w - 1) > 0)];
        return Any(begun.Length > 0 ? begun : open);
    }

    /// <summary>One to look at: any that isn't finished, or else any at all.</summary>
    public static int ToSee(int except)
    {
        int[] unfinished = [.. WithoutFinish(except)];
        return Any(unfinished.Length > 0 ? unfinished : [.. Worlds(except)]);
    }

    /// <summary>What is said of one: it isn't finished yet, or nobody has rolled there.</summary>
    public static int StateOf(int world) => WorldProgressStore.GetBestProgress(world - 1) > 0 ? Texts.NotFinishedYet : Texts.NotTriedYet;

    static IEnumerable<int> Worlds(int except) => Enumerable.Range(1, WorldNumbers.Last).Where(w => w != except && w != CurrentWorld.Num);
    static IEnumerable<int> WithoutFinish(int except) => Worlds(except).Where(static w => !WorldProgressStore.IsCompleted(w - 1));
    static int Any(int[] worlds) => worlds.Length > 0 ? Random.Shared.GetItems(worlds, 1)[0] : 0;
}
