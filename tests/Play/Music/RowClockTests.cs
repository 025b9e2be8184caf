/*
 * Checks that the music keeps to the ball although frames differ in length. RowClock answers with
 * a playback speed for the ball's row and the seconds played so far. Stray and two of the tests
 * drive it by itself, while the tests with a game compare MusicPlayer with Ball.Position.Y. Both
 * ways turn rows into seconds with WorldCourse.SecondsAt, which counts from StartRow.
 * LevelDesigner is shared static state, so it is reset before each simulated run and after each
 * test.
 */
namespace Fivelane.Tests;

public sealed class RowClockTests : IDisposable
{
    public void Dispose() => LevelDesigner.Reset();

    /// <summary>
    /// Rolls a ball through a world in uneven frames, the path being built ahead, and answers how far music and ball were apart at most.
    /// </summary>
    static double Stray(int world, int segmentRows, bool follows)
    {
        LevelDesigner.Reset();
        var data = LevelDesigner.GetWorldData(world);
        var tempo = WorldCourse.Of(world);
        var clock = new RowClock(tempo);
        var random = new RandomSource(7);
        double row = WorldCourse.StartRow, played = 0, velocity = data.VelocityRange.Minimum, worst = 0;
        int built = 0;
        while (row < data.Length)
        {
            // Frames last from 0.7 to 1.3 sixtieths of a second as NextUnit goes from 0 to 1. The
            // fixed seed gives the same frames in each run.
            double frame = (0.7 + 0.6 * random.NextUnit()) / 60;
            // The clock is asked before the row moves on, so it sees both places as they were when
            // the frame began. Without it the music simply runs in real time.
            played += frame * (follows ? clock.Speed(row, played) : 1);
            row += velocity * frame;
            worst = Math.Max(worst, Math.Abs(tempo.SecondsAt(row - WorldCourse.StartRow) - played));
            // The answer is dropped, for the call matters by its effect on data: asking for times
            // up to 25 rows ahead can set VelocityIsMaxed before the ball has got there. From then
            // on the ball keeps the velocity of the frame before. Longer segments ask further
            // ahead, which is why segmentRows varies between the cases.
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
    public void Music_stays_with_the_ball_for_a_whole_run(int world, int segmentRows) =>
        Assert.InRange(Stray(world, segmentRows, follows: true), 0, 0.012);

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void In_a_run_with_uneven_frames_the_track_stands_where_the_ball_is(int world)
    {
        using var device = new Device();
        device.Start(world, Play);
    }

    static readonly Action<TestGame, int> Play = static (game, world) =>
    {
        game.OpenWorld(world);
        GameManager.Not_Death = true;
        game.Run(1);
        game.StartRolling();
        var tempo = WorldCourse.Of(world);
        var random = new RandomSource(3);
        var track = Scene.Find("MusicPlayer")!.GetComponent<AudioSource>()!;
        double worst = 0, waver = 0;
        while (Ball.Position.Y < 200)
        {
            game.Step((0.6 + 0.8 * random.NextUnit()) / 60);
            worst = Math.Max(worst, Math.Abs(tempo.SecondsAt(Ball.Position.Y - WorldCourse.StartRow) - MusicPlayer.mInstance.GetCurrentTime()));
            // The correction must stay too small to hear, so the pitch is watched along with the
            // place. A clock that caught up in leaps would pass the first limit and fail this one.
            waver = Math.Max(waver, Math.Abs(track.Pitch - 1));
        }
        Assert.InRange(worst, 0, 0.04);
        Assert.InRange(waver, 0, 0.006); // a tenth of a semitone
    };

    [Fact]
    public void What_a_device_plays_late_is_mixed_ahead_of_the_ball() => Device.Once(static game =>
    {
        game.OpenWorld(1);
        GameManager.Not_Death = true;
        AudioOutput.Delay = 0.12;
        game.StartRolling();
        game.RollTo(150);
        // OffTheBeat is negative when the music is ahead, hence the minus sign. The expected lead
        // is the delay less one frame, 0.12 - 0.017 = 0.103 s.
        Assert.Equal(0.12 - 1 / 60d, -OffTheBeat(), 0.02);
    });

    /// <summary>
    /// The counterpart of the test above: without the clock the same simulation strays by more than
    /// 0.05 s, so the limit of 0.012 s is met by the clock's doing and not by chance.
    /// </summary>
    [Fact]
    public void Left_alone_it_would_stray() => Assert.True(Stray(5, 60, follows: false) > 0.05);

    [Fact]
    public void After_a_large_jump_the_beat_is_kept_and_the_place_is_not()
    {
        var tempo = WorldCourse.Of(1);
        var clock = new RowClock(tempo);
        double beat = tempo.SecondsAt(tempo.Beat), played = 5 * beat;
        // The ball is at beat 8 and the music at beat 5. The gap is three whole beats, so the two
        // sound together and the speed stays 1 in all 600 calls; the clock does not try to make up
        // the three beats.
        for (int i = 0; i < 600; i++) Assert.Equal(1, clock.Speed(WorldCourse.StartRow + 8 * tempo.Beat, played), 6);
    }

    [Theory]
    [InlineData(0.3)]
    [InlineData(1.1)]
    public void After_one_long_frame_music_is_soon_on_the_beat_again(double seconds) => Device.Once(seconds, static (game, seconds) =>
    {
        game.OpenWorld(1);
        GameManager.Not_Death = true;
        game.Run(1);
        game.StartRolling();
        game.RollTo(30);
        // One single step of this length stands for the long frame. Whole beats lost in it do not
        // count, since OffTheBeat leaves them out.
        game.Step(seconds);
        game.Run(0.7);
        Assert.Equal(0, OffTheBeat(), 0.045); // the rest is played away unheard
    });

    [Fact]
    public void A_revived_ball_finds_the_music_where_it_is() => Device.Once(static game =>
    {
        game.OpenWorld(1);
        GameManager.Not_Death = true;
        game.StartRolling();
        // Five rows beyond the next checkpoint the ball has passed it, so there is a point to be
        // revived at.
        game.RollTo(GameManager.m_archivingController!.m_nextArchivingData!.m_position.Y + 5);
        GameManager.Not_Death = false;
        GameManager.FallToDeath(false);
        game.Revive(EArchivingType.ArchivingPoint);
        game.Release(0, 0);
        game.Step();
        game.StartRolling();
        Assert.Equal(0, OffTheBeat(), 0.045); // the rest is played away unheard
    });

    /// <summary>Seconds between the ball and the nearest beat of the music for it.</summary>
    static double OffTheBeat()
    {
        var tempo = WorldCourse.Of(1);
        double
            behind = tempo.SecondsAt(Ball.Position.Y - WorldCourse.StartRow) - MusicPlayer.mInstance.GetCurrentTime(),
            beat = tempo.SecondsAt(tempo.Beat);
        // Takes away the nearest whole number of beats: with a beat of 0.5 s and 1.1 s behind, 1.1
        // - 0.5 * 2 leaves 0.1. The result lies within half a beat either way and is negative when
        // the music is ahead.
        return behind - beat * Math.Round(behind / beat);
    }

    /// <summary>A web holds the ball for two rows and a bit; levels are written for two.</summary>
    [Fact]
    public void Where_a_tile_has_held_the_ball_music_keeps_the_whole_rows_that_it_gained()
    {
        var tempo = WorldCourse.Of(1);
        var clock = new RowClock(tempo);
        double row = 40, played = tempo.SecondsAt(row);
        // Moves the ball in musical time: each frame adds frame * pace seconds to its place and
        // turns them back into a row. Any pace other than 1 is reported to the clock as held.
        void RollTo(double end, double pace)
        {
            const double frame = 1 / 60d;
            for (; row < end; row = tempo.RowAt(tempo.SecondsAt(row) + frame * pace))
                played += frame * clock.Speed(WorldCourse.StartRow + row, played, isHeld: pace != 1);
        }
        RollTo(42.2, 0.5);
        // At half pace 2.2 rows take the time of 4.4, and the music plays on meanwhile, so it ends
        // up 2.2 rows ahead.
        Assert.Equal(2.2, tempo.RowAt(played) - row, 0.1);
        RollTo(250, 1);
        // Of the 2.2 rows gained the two whole ones stay for good, and only the odd 0.2 is played
        // away on the long way to row 250.
        Assert.Equal(2, tempo.RowAt(played) - row, 0.03);
    }
}
