namespace Fivelane.Game;

public enum EFloor { One, Two }

/// <summary>Where a run was and what it had, so that it can go on from there.</summary>
/// <param name="Time">Seconds into the world's track.</param>
/// <param name="Theme">Which of the world's themes it was in.</param>
public readonly record struct RunPoint(Vector3 Place, int Row, EFloor Floor, float Time, float Progress, int Theme, RunFinds Finds)
{
    /// <summary>The run as it is now.</summary>
    public static RunPoint Note(Vector3 place, int row, EFloor floor = EFloor.One) => new(
        place, row, floor,
        MusicPlayer.mInstance.TimeAt(place.Y), FinishManager.ProgressPercent,
        LevelDesigner.CurrentWorldTheme.currentEntry, GameManager.Finds);
}
