namespace Fivelane.Game;

/// <summary>The world that is played, or was last.</summary>
public static class CurrentWorld
{
    /// <summary>From 1.</summary>
    public static int Num { get; set; } = 1;

    public static RunOrigin Origin { get; set; }

    /// <summary>From 0.</summary>
    public static int Index => Num - 1;

    /// <summary>The worlds in the order of the road, from the next one on; after the last one comes the first.</summary>
    public static IEnumerable<int> Following => After(Num);

    /// <summary>The same for any world.</summary>
    public static IEnumerable<int> After(int world)
    {
        int[] road = Modules.Find<LoginDataModule>()?.GetShowLevelNumbers(withListed: true) ?? [];
        int here = Array.IndexOf(road, world);
        return road.Skip(here + 1).Concat(road.Take(here));
    }

    /// <summary>The world that follows on the map; after the last one the first.</summary>
    public static int Next
    {
        get
        {
            int[] map = Modules.Find<LoginDataModule>()?.GetShowLevelNumbers(withListed: false) ?? [];
            return Following.FirstOrDefault(map.Contains, Num);
        }
    }
}
