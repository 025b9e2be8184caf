namespace Fivelane.Game;

/// <summary>The world that is played, or was last.</summary>
public static class CurrentWorld
{
    /// <summary>1 to 53.</summary>
    public static int Num { get; set; } = 1;

    /// <summary>0 to 52.</summary>
    public static int Index => Num - 1;

    /// <summary>The world that follows on the map; after the last one the first.</summary>
    public static int Next
    {
        get
        {
            int[] shown = Modules.Find<LoginDataModule>()?.GetShowLevelNumbers(withListed: false) ?? [];
            int at = Array.IndexOf(shown, Num);
            return shown.Length == 0 ? Num : at < 0 ? shown[0] : shown[(at + 1) % shown.Length];
        }
    }
}
