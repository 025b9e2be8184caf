namespace Fivelane.Game;

/// <summary>Controls a run. This part knows which world is being played.</summary>
public sealed partial class GameManager : Component
{
    static int? chosenWorldNum;

    public static int? DebugWorldNum;

    /// <summary>Row of the level to start at, from 1.</summary>
    public static int? DebugStart;
    public static SegmentType? DebugSegmentType;
    public static int? DebugSegmentNum;

    /// <summary>Shows the game as on another device. It counts only when it is set before anybody asks for the quality.</summary>
    public static DeviceQuality? DebugQuality;

    /// <summary>World being played, 1 to 53.</summary>
    public static int WorldNum => chosenWorldNum ?? DebugWorldNum ?? 1;

    /// <summary>World being played, 0 to 52.</summary>
    public static int WorldIndex => WorldNum - 1;

    /// <summary>Rows skipped at the start of the world; 0 but for a debug start.</summary>
    public static int StartOffset { get; private set; }

    public static void SetWorldNum(int world, bool fadeIn) => chosenWorldNum = world;

    /// <summary>The number's letter, "MIN" below A and "MAX" beyond Z.</summary>
    public static string IntToChar(int number) => number switch { < 0 => "MIN", > 25 => "MAX", _ => ((char)('A' + number)).ToString() };

    public static int GetNextWorldIndex() => WorldNum % 53;
}
