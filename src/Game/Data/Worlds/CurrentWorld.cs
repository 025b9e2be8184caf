namespace Fivelane.Game;

/// <summary>The world that is played, or was last.</summary>
public static class CurrentWorld
{
    /// <summary>1 to 53.</summary>
    public static int Num { get; set; } = 1;

    public static RunOrigin Origin { get; set; }

    /// <summary>0 to 52.</summary>
    public static int Index => Num - 1;

    /// <summary>The world that follows on the map; after the last one the first.</summary>
    public static int Next
    {
        get
        {
            var worlds = Modules.Find<LoginDataModule>();
            int[] road = worlds?.GetShowLevelNumbers(withListed: true) ?? [], map = worlds?.GetShowLevelNumbers(withListed: false) ?? [];
            return road.SkipWhile(static w => w != Num).Skip(1).Concat(road).FirstOrDefault(map.Contains, Num);
        }
    }
}
