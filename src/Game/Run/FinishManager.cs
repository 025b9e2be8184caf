namespace Fivelane.Game;

/// <summary>The finish line and the other marks beside the path, and how far the run has come.</summary>
public sealed partial class FinishManager
{
    /// <summary>0 to 1.</summary>
    public static float ProgressPercent => 0;

    public static void ShowFinishAt(int row) => Log.Message($"The finish is at row {row}");
}
