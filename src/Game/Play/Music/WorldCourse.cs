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

    const int BuiltAhead = 25;

    public static Course Of(int world)
    {
        var data = LevelDesigner.GetWorldData(world);
        var tempo = new TempoMap(data.Length - StartRow, (int)data.BeatLength, row => SpeedAt(data, row + StartRow));
        return new Course(tempo, [.. LevelDesigner.GetThemeChanges(world).Skip(1).Select(static c => c.row - StartRow)]);
    }

    /// <summary>
    /// What the ball's speed on a row will be. It can't be asked for: asking beyond the acceleration ends it. The path is built ahead
    /// of the ball and asks there, so a ball that accelerates for part of its way only keeps the speed it has a little before.
    /// </summary>
    static double SpeedAt(WorldData data, int row)
    {
        var (start, top) = (data.VelocityRange.Minimum, data.VelocityRange.Maximum);
        int last = data.AccelerationRows < data.Length ? data.AccelerationRows - BuiltAhead : data.AccelerationRows;
        return start + (top - start) * (double)Math.Min(row, last) / data.AccelerationRows;
    }
}
