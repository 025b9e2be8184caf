namespace Fivelane.Game;

/// <summary>The world that is played, or was last.</summary>
public static class CurrentWorld
{
    /// <summary>1 to 53.</summary>
    public static int Num { get; set; } = 1;

    /// <summary>0 to 52.</summary>
    public static int Index => Num - 1;
}
