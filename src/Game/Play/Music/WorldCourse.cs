using Fivelane.Music;

namespace Fivelane.Game;

/// <summary>
/// What a world's music accompanies. Music and ball start together, so the piece's row 0 is the ball's first row and its beats fall
/// where the path has them.
/// </summary>
public static class WorldCourse
{
    /// <summary>Where the ball waits for the first press.</summary>
    public const int StartRow = 2;

    public static TempoMap Of(int world)
    {
        var data = LevelDesigner.GetWorldData(world);
        return new TempoMap(data.Length - StartRow, (int)data.BeatLength, row => data.ForeseenVelocityAt(row + StartRow));
    }
}
