/*
 * Checks the board of tiles that TestPath lays from text rows, and the counter of passed segments.
 * The path tests move the ball with Roll or append segments by hand, then ask the static
 * TestPath.Board which rows and tiles it still holds. Tiles are fetched before the move, since
 * afterwards only a kept reference can tell that a tile was given back.
 */
namespace Fivelane.Tests;

public class TileBoardTests
{
    /// <summary>So many rows of plain ground; the first bears the mark that a segment starts there.</summary>
    static string[] Segment(int rows) => [.. Enumerable.Repeat("1,1,1,1,1", rows - 1), "182,1,1,1,1"];

    [Fact]
    public void The_board_behind_the_ball_goes_four_rows_into_the_next_and_every_index_stays_true()
    {
        using var path = new TestPath(1, [.. Segment(30), .. Segment(30)]);
        var first = path[0, 2];
        path.Roll(22);
        var last = path[45, 3];
        // Row 45 is the thirty rows of segment 0 and fifteen more, so the index reads segment 1,
        // row 15, column 3.
        Assert.Equal(new SegmentTileIndex(1, 15, 3), last.Index);
        path.Roll(33.5f);
        Assert.True(first.IsInUse);
        path.Roll(34.5f);
        Assert.False(first.IsInUse);
        Assert.Same(last, TestPath.Board.TileAt(last.Index));
        Assert.Same(last, path[45, 3]);
        Assert.Equal((false, true), (TestPath.Board.IsRowOnBoard(29), TestPath.Board.IsRowOnBoard(30)));
        // Asked by row, a dropped row or a column beyond 4 gives null and no complaint; asked by
        // segment, a dropped one is complained of too.
        Assert.Null(TestPath.Board.TileAt(29, 2));
        Assert.Null(TestPath.Board.TileAt(45, 5));
        Assert.Empty(path.Complaints());
        Assert.Null(TestPath.Board.TileAt(0, 3, 2)); // of the dropped board
        Assert.Single(path.Complaints());
    }

    [Fact]
    public void A_world_ends_at_the_first_segment_past_its_length()
    {
        using var path = new TestPath(1, Segment(30));
        // Integer division rounds up to whole segments of 30 rows: a length of 100 would give 129
        // / 30 * 30 = 120.
        int length = LevelDesigner.WorldLength, end = (length + 29) / 30 * 30;
        path.Roll(end - 20, speed: 30);
        Assert.True(TestPath.Board.WorldEndPlaced);
        Assert.Equal(end + 12, TestPath.Board.EndRow); // thirteen rows of end
        Assert.Equal((false, true), (TestPath.Board.IsPastEnd(end + 12), TestPath.Board.IsPastEnd(end + 13)));
        path.Roll(end + 5, speed: 30);
        Assert.Equal(end + 13, TestPath.Board.TotalRows);
        Assert.Empty(path.Complaints());
    }

    [Fact]
    public void A_full_board_lets_go_of_its_oldest_segment()
    {
        using var path = new TestPath(1, Segment(2));
        var first = path[0, 2];
        while (TestPath.Board.TotalRows < 50) TestPath.Board.AppendSegment();
        Assert.Empty(path.Complaints());
        Assert.True(first.IsInUse);
        TestPath.Board.AppendSegment();
        Assert.Single(path.Complaints(), c => c.Contains("Ran out of Segment Space"));
        Assert.False(first.IsInUse);
        Assert.Null(TestPath.Board.TileAt(1, 2));
        // Twenty-five segments of two rows fill the 50, so the one appended last has index 25 and
        // holds rows 50 and 51.
        Assert.Equal(25, path[51, 2].SegmentIndex);
    }

    [Fact]
    public void Passed_segments_are_counted_by_the_rows_the_ball_enters()
    {
        // The tracker is static, so what earlier tests left in it has to go first.
        SegmentTracker.Reset();
        SegmentTracker.AddSegment(0, SegmentType.Start, 3, 0, 10, 0);
        SegmentTracker.AddSegment(1, SegmentType.Level, 7, 1, 20, 10);
        for (int row = 0; row < 7; row++) SegmentTracker.OnMoveForward();
        Assert.Equal((0, "Null"), (SegmentTracker.CurrentSegmentCount, SegmentTracker.LastSegmentIDAsString));
        SegmentTracker.OnMoveForward();
        Assert.Equal(
            (1, "3", "7", false),
            (SegmentTracker.CurrentSegmentCount, SegmentTracker.LastSegmentIDAsString,
                SegmentTracker.CurrentSegmentIDAsString, SegmentTracker.HasNextSegment));
        Assert.Equal((10, 0), (SegmentTracker.GetSegmentOffset(1), SegmentTracker.GetSegmentOffset(2)));
    }
}
