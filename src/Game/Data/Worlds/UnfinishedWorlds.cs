namespace Fivelane.Game;

/// <summary>Worlds that wait for their finish.</summary>
public static class UnfinishedWorlds
{
    /// <summary>The next one on the road that the player may enter now and hasn't finished, 0 without one. Those that he has begun come first.</summary>
    /// <param name="except">is on his mind already</param>
    public static int ToPlay(int except)
    {
        int[] open = [.. WithoutFinish(except).Where(static w => Modules.Get<LoginDataModule>().IsLevelPerfect(w) && UnlockDataModule.IsOpen(w))];
        return open.FirstOrDefault(static w => WorldProgressStore.GetBestProgress(w - 1) > 0, open.FirstOrDefault());
    }

    /// <summary>One to look at: any that isn't finished, or else any at all.</summary>
    public static int ToSee(int except)
    {
        int[] unfinished = [.. WithoutFinish(except)];
        return Random.Shared.GetItems(unfinished.Length > 0 ? unfinished : [.. Worlds(except).DefaultIfEmpty(CurrentWorld.Num)], 1)[0];
    }

    /// <summary>What is said of one: it isn't finished yet, or nobody has rolled there.</summary>
    public static int StateOf(int world) => WorldProgressStore.GetBestProgress(world - 1) > 0 ? Texts.NotFinishedYet : Texts.NotTriedYet;

    static IEnumerable<int> Worlds(int except) => CurrentWorld.Following.Where(w => w != except);
    static IEnumerable<int> WithoutFinish(int except) => Worlds(except).Where(static w => !WorldProgressStore.IsCompleted(w - 1));
}
