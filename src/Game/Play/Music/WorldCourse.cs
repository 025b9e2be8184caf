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

    public static Course Of(int world)
    {
        var data = LevelDesigner.GetWorldData(world);
        var tempo = new TempoMap(data.Length - StartRow, (int)data.BeatLength, row => data.ForeseenVelocityAt(row + StartRow));
        return new Course(tempo, [.. LevelDesigner.GetThemeChanges(world).Skip(1).Select(static c => c.row - StartRow)]);
    }
}
