/*
 * Checks how grids of one, two and three dimensions map their indexes to flat positions, and how
 * the flags stored beside the values behave. Cells are written through one form of index and read
 * through another, so both must agree on the same flat number. The flagged grids and the flagged
 * list are compared mostly through ToString, which shows value and flag together. LoggedLines
 * collects the messages, so a test can also demand silence.
 */
namespace Fivelane.Tests;

public class GridTests
{
    [Fact]
    public void A_grid_is_written_row_by_row_and_plane_by_plane()
    {
        var grid = new MultiArray<int>([2, 2, 2]);
        // Each cell holds its own flat index. The first index runs fastest, so (1, 0, 1) is 1 + 0
        // * 2 + 1 * 4 = 5.
        for (int i = 0; i < 8; i++) grid[i] = i;
        Assert.Equal("0, 1\n2, 3\n\n4, 5\n6, 7", grid.ToString());
        Assert.Equal((5, 5, 5), (grid.Get(new SegmentTileIndex(1, 0, 1)), grid.Get(new[] { 5 }), grid.Get(5)));
    }

    [Theory]
    [InlineData(new[] { 2, 1 }, 5, true)]
    [InlineData(new[] { 5 }, 5, true)]
    [InlineData(new[] { -1, 1 }, 2, false)]
    [InlineData(new[] { 4, 0 }, 4, false)]
    [InlineData(new[] { 1, 1, 1 }, -1, false)]
    [InlineData(new int[0], -1, false)]
    public void Only_cells_of_the_grid_have_an_index(int[] indexes, int flat, bool valid)
    {
        using var log = new LoggedLines();
        // With 3 columns and 2 rows, (2, 1) is 2 + 1 * 3 = 5. The pairs (-1, 1) and (4, 0) come to
        // 2 and 4, which lie inside the grid as flat numbers, yet are refused because one index is
        // out of its own range. A wrong count of indexes gives -1.
        var indexer = new MultiDimIndexer(new TileCoord(3, 2));
        Assert.Equal((valid, flat), (indexer.TryGetFlatIndex(indexes, out int actual), actual));
        Assert.Equal(valid ? 0 : 1, log.Take().Length);
        // A single flat index is left out here, because 5 comes back as (2, 1).
        if (valid && indexes.Length == 2) Assert.Equal(indexes, indexer.ToIndexes(flat));
    }

    [Fact]
    public void A_shape_without_cells_has_no_indexes()
    {
        using var log = new LoggedLines();
        // A zero dimension is accepted silently and gives zeros, while a null shape is logged and
        // counts as one cell.
        Assert.Equal([0, 0], new MultiDimIndexer([3, 0]).ToIndexes(4));
        Assert.Empty(log.Take());
        Assert.Equal(1, new MultiDimIndexer((int[]?)null).TotalCount);
        Assert.Single(log.Take());
    }

    [Fact]
    public void Flags_of_a_cell_fall_when_it_is_written()
    {
        var grid = new BooleanedMultiArray<string>([3, 2]);
        grid.SetTrue(new TileCoord(1, 1));
        Assert.True(grid.IsTrue(4));
        // Flat 4 is the cell (1, 1), as 1 + 1 * 3 = 4, so this write clears the flag set above.
        grid.Set(4, "x");
        Assert.True(grid.IsFalse(new TileCoord(1, 1)) && grid.IsFalse(new[] { 1, 1, 1 }));
        Assert.Equal(" : False,  : False,  : False\n : False, x : False,  : False", grid.ToString());
    }

    [Fact]
    public void The_two_kinds_of_special_cells_change_in_their_own_way()
    {
        var tri = new TrinitiedMultiArray<int>([2]);
        tri.SetTrue(0);
        tri.SetSpecial(0);
        Assert.True(tri.IsTrue(0) && tri.IsSpecial(0) && !tri.IsPlainTrue(0) && tri.IsNotPlainTrue(0));
        // In this kind, writing the flag also ends the special state, whereas the quaded kind
        // below stays special when its flag changes.
        tri.SetValue(0, true);
        Assert.Equal("0 : True, 0 : False", tri.ToString());

        var quad = new QuadedMultiArray<int>([2]);
        quad.SetSpecial(0);
        quad.SetTrue(0);
        Assert.Equal("0 : Special True, 0 : False", quad.ToString());
        quad.SetValue(0, false);
        Assert.True(quad.IsSpecialFalse(0) && quad.IsNotPlainFalse(0) && quad.IsPlainFalse(1));

        // Two indexes fit no cell of a one-dimensional grid. The first kind denies even IsFalse
        // for it, and the second answers as for a plain false cell.
        int[] nowhere = [1, 1];
        Assert.False(tri.IsFalse(nowhere) || tri.IsNotPlainTrue(nowhere) || quad.IsTrue(nowhere));
        Assert.True(quad.IsFalse(nowhere) && quad.IsNotSpecialFalse(nowhere));
    }

    [Fact]
    public void Second_values_move_with_their_items()
    {
        using var log = new LoggedLines();
        var list = new BooleanedList<string>(["p", "q", "r"]);
        list.SetTrue(0);
        list.SetTrue(2);
        list.Insert(1, "x"); // grows
        Assert.Equal("p : True, x : False, q : False, r : True", list.ToString());
        list.RemoveAt(0);
        list.Insert(2, "y"); // has room
        Assert.Equal("x : False, q : False, y : False, r : True", list.ToString());
        list.AddSlot();
        // This removes "r" with its true flag, and the empty slot behind it moves down to index 3
        // with its false one.
        list.RemoveAt(3);
        list.Add("z", true);
        list[1] = "w";
        Assert.Equal("x : False, w : False, y : False,  : False, z : True", list.ToString());
        Assert.Empty(log.Take());
        // An index past the end reads as false, but is logged.
        Assert.True(list.IsFalse(9));
        Assert.StartsWith("SMCL: attempt to get value from Smart Collection", log.Take()[0]);
        list.Clear();
        list.Add("n");
        Assert.Equal("n : False", list.ToString());
    }
}
