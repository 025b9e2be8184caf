/*
 * Simulates a ball rolling through a world and checks that the playback speed answered by RowClock
 * keeps the music beside the ball. Stray drives level data and clock frame by frame and returns
 * the widest gap in seconds, which must stay small with the clock and grow without it.
 * LevelDesigner keeps state between tests, so it is reset before a run and after a test.
 */
namespace Fivelane.Tests.Level;

public sealed class RowClockTests : IDisposable
{
    public void Dispose() => LevelDesigner.Reset();

    /// <summary>Rolls a ball through a world in uneven frames, the path being built ahead, and answers how far music and ball were apart at most.</summary>
    static double Stray(int world, int segmentRows, bool follows)
    {
        LevelDesigner.Reset();
        var data = LevelDesigner.GetWorldData(world);
        var tempo = WorldCourse.Of(world).Tempo;
        var clock = new RowClock(tempo);
        var random = new RandomSource(7);
        double row = WorldCourse.StartRow, played = 0, velocity = data.VelocityRange.Minimum, worst = 0;
        int built = 0;
        while (row < data.Length)
        {
            // A draw of 0.5 gives exactly a sixtieth of a second, other draws a shorter or longer
            // frame.
            double frame = (0.7 + 0.6 * random.NextUnit()) / 60;
            played += frame * (follows ? clock.Speed(row, played) : 1);
            row += velocity * frame;
            worst = Math.Max(worst, Math.Abs(tempo.SecondsAt(row - WorldCourse.StartRow) - played));
            // TimeOf is called for its effect alone. With segments of 40 rows, row 80 is asked for
            // once the ball is less than 25 rows before it.
            for (; built < row + 25; built += segmentRows) data.TimeOf(built);
            if (!data.VelocityIsMaxed) velocity = data.VelocityAt((int)row);
        }
        return worst;
    }

    [Theory]
    [InlineData(1, 15)]
    [InlineData(2, 40)]
    [InlineData(3, 40)]
    [InlineData(5, 15)]
    [InlineData(5, 60)]
    [InlineData(42, 60)]
    [InlineData(48, 40)]
    public void Music_stays_with_the_ball_for_a_whole_run(int world, int segmentRows) => Assert.InRange(Stray(world, segmentRows, follows: true), 0, 0.012);

    [Fact]
    public void Left_alone_it_would_stray() => Assert.True(Stray(5, 60, follows: false) > 0.05);

    [Fact]
    public void After_a_large_jump_the_beat_is_kept_and_the_place_is_not()
    {
        var tempo = WorldCourse.Of(1).Tempo;
        var clock = new RowClock(tempo);
        double beat = tempo.SecondsAt(tempo.Beat), played = 5 * beat;
        // The ball is eight beats in and the music five. Three whole beats apart, they are still
        // in step, so the speed stays 1.
        for (int i = 0; i < 600; i++) Assert.Equal(1, clock.Speed(WorldCourse.StartRow + 8 * tempo.Beat, played), 6);
    }
}
