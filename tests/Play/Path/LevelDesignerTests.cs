/*
 * Checks what LevelDesigner says about a world: its velocity by row, the time of a row and the row
 * of a time, its length, and the rows where themes change. The world comes from GameManager and
 * the progress is static, so tests that depend on the current world begin with Enter. Some
 * questions change that progress, which makes the order of calls matter.
 */
namespace Fivelane.Tests;

public class LevelDesignerTests
{
    /// <summary>
    /// The reset follows the change of world, so that nothing held from an earlier test, such as a
    /// top velocity, carries over.
    /// </summary>
    static void Enter(int world)
    {
        GameManager.SetWorldNum(world, false);
        LevelDesigner.Reset();
    }

    /// <summary>
    /// World 1 keeps one velocity from beginning to end, while world 5 rises from 7.3625 to 8 at
    /// row 585.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 5.98125f)]
    [InlineData(1, 499, 5.98125f)]
    [InlineData(5, 0, 7.3625f)]
    [InlineData(5, 585, 8)]
    [InlineData(50, 1108, 8.425f)] // the fastest world goes beyond the common range
    public void A_world_speeds_up_to_its_top_velocity(int world, int row, float expected)
    {
        Enter(world);
        Assert.Equal(expected, LevelDesigner.GetVelocity(row), 4);
        // Asking for a velocity only reads: even the row that reaches the top does not make the
        // designer hold it.
        Assert.True(LevelDesigner.VelocityIsNotMaxed);
    }

    [Fact]
    public void Asking_beyond_the_acceleration_holds_the_top_velocity_until_the_next_run()
    {
        Enter(5);
        // Row 600 lies beyond the 585 rows in which world 5 accelerates. Only the choice by time
        // notes this; from then on even row 100, in the middle of the acceleration, answers 8.
        LevelDesigner.GetSegmentChoice(useTime: false, 600);
        Assert.True(LevelDesigner.VelocityIsNotMaxed);
        LevelDesigner.GetSegmentChoice(useTime: true, 600);
        Assert.True(LevelDesigner.VelocityIsMaxed);
        Assert.Equal(8, LevelDesigner.GetVelocity(100));
        LevelDesigner.Reset();
        Assert.Equal(7.3625f, LevelDesigner.GetVelocity(0), 4);
    }

    [Fact]
    public void Rows_and_times_convert_into_each_other()
    {
        Enter(1);
        Assert.Equal(500 / 5.98125f, LevelDesigner.TimeOf(500), 3);
        // Ten seconds at 5.98125 are 59.8 rows, yet the answer is 62, just as time 0 gives row 3
        // below. RowOf therefore looks a few rows ahead and does not exactly undo TimeOf.
        Assert.Equal(62, LevelDesigner.RowOf(10));
        Enter(5);
        Assert.Equal(0, LevelDesigner.TimeOf(0));
        // Over a steady acceleration the mean velocity counts: (7.3625 + 8) / 2 = 7.68125, and 585
        // / 7.68125 = 76.159.
        Assert.Equal(76.159f, LevelDesigner.TimeOf(585), 2);
        Assert.Equal(3, LevelDesigner.RowOf(0));
    }

    [Theory]
    [InlineData(6, 1095, 985)]
    [InlineData(25, 1150, 977)]
    [InlineData(42, 1180, 1062)]
    [InlineData(53, 840, 840)]
    public void A_world_has_its_length_and_accelerates_over_whole_rows(int world, int length, int accelerationRows)
    {
        // The acceleration may take up the whole length, as in world 53, but no more than that.
        var data = LevelDesigner.GetWorldData(world);
        Assert.Equal((length, accelerationRows), (data.Length, data.AccelerationRows));
    }

    [Fact]
    public void The_first_world_changes_colour_at_four_rows_and_nowhere_else()
    {
        Enter(1);
        // Asks row by row in rising order, as a run does, because the question can move the
        // schedule on to a later entry.
        var changes = Enumerable.Range(0, 501).Where(LevelDesigner.ShouldRecolorWorld).ToList();
        Assert.Equal([110, 212, 317, 420], changes);
        Assert.Equal(1, LevelDesigner.CurrentWorldThemeNumber);
        Assert.Equal(LevelDesigner.CurrentWorldThemeIndex, LevelDesigner.NextWorldThemeIndex);
    }

    [Fact]
    public void New_rows_take_their_features_ahead_of_the_colours()
    {
        Enter(9);
        Assert.True(LevelDesigner.GeneratePyramids);
        // Only the features of new rows change here. The number of the current theme stays 15,
        // since the colours wait for the ball to come to that place.
        LevelDesigner.TryChangeGeneratingTheme(486);
        Assert.True(LevelDesigner.GenerateTowers && !LevelDesigner.GeneratePyramids && LevelDesigner.GenerateHammers);
        Assert.Equal(15, LevelDesigner.CurrentWorldThemeNumber);
    }

    [Fact]
    public void A_change_out_of_order_is_passed_with_the_one_before()
    {
        Enter(32);
        Assert.True(LevelDesigner.ShouldRecolorWorld(360));
        // One question about row 360 is enough to bring the schedule to entry 3.
        Assert.Equal(3, LevelDesigner.CurrentWorldTheme.currentEntry);
    }

    [Theory]
    [InlineData(37, 57)]
    [InlineData(53, 75)]
    [InlineData(0, 0)]
    [InlineData(WorldNumbers.Last + 1, 0)]
    public void Any_world_tells_its_first_theme(int world, int theme)
    {
        Assert.Equal(theme, LevelDesigner.GetStartingThemeNumberFor(world));
        // The index counts from 0 and is asked for by the world's index, so both are one less than
        // the numbers. A world out of range has theme number 0, and Max keeps its index from
        // becoming -1.
        Assert.Equal(Math.Max(theme - 1, 0), LevelDesigner.GetStartingThemeIndexFor(world - 1));
    }

    [Fact]
    public void Schedules_keep_their_later_entries() =>
        Assert.Equal((57, 33), (LevelDesigner.GetThemeNumberByWorldNumberAddIndex(50, 6), LevelDesigner.GetThemeChanges(37).Count));
}
