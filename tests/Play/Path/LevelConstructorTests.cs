/*
 * Lays small boards out of tile codes and checks what LevelConstructor makes of them: the shape
 * and turn of each piece of ground, the tiles that move together, and the gaps left by codes
 * without a tile. Lay turns a drawn map into the rows of a TestPath. Tiles are then read back by
 * row, counted from the near end, and by column from the left. Row 0 is the one that Lay adds, so
 * the lowest drawn line is row 1.
 */
namespace Fivelane.Tests;

public class LevelConstructorTests
{
    /// <summary>Rows of codes, the far end on top, at the start of the path; the bottom row is plain ground.</summary>
    static TestPath Lay(string map, int world = 1)
    {
        // Spaces become commas, and trimming and dropping empty lines lets a map be indented
        // freely in the tests.
        string[] rows = [.. map.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(r => string.Join(',', r.Split(' ', StringSplitOptions.RemoveEmptyEntries)))];
        return new TestPath(world, [.. rows, "182,1,1,1,1"]);
    }

    [Fact]
    public void Rims_run_round_the_path_and_round_its_holes()
    {
        using var path = Lay("""
            0 0 0 0 1
            0 0 0 0 0
            0 1 1 1 0
            0 1 0 1 0
            0 1 1 1 0
            0 0 0 0 0
            """);
        // Quarter turns from the piece whose open sides are ahead and to the right.
        Assert.Equal([(GeoType.TileL1, 2), (GeoType.TileI, 0), (GeoType.TileL1, 1)], Row(2));
        // The middle of the ring is a hole without a tile, which Row reports as Null with no
        // turns. The two sides are the straight piece of the rows around them, given one quarter
        // turn.
        Assert.Equal([(GeoType.TileI, 1), (GeoType.Null, 0), (GeoType.TileI, 1)], Row(3));
        Assert.Equal([(GeoType.TileL1, 3), (GeoType.TileI, 0), (GeoType.TileL1, 0)], Row(4));

        (GeoType, int)[] Row(int row) => [.. Enumerable.Range(1, 3).Select(c =>
            TestPath.Board.TileAt(row, c) is { } tile ? (tile.PrefabID.GeoType, (int)tile.geoRotations) : (GeoType.Null, 0))];
    }

    /// <summary>
    /// Each map shows the tile in the middle and its eight neighbours, the far row first. Both
    /// sides and corners decide: with one corner missing TileX becomes TileX1, while in "1 0 1 / 0
    /// 1 0 / 1 0 1" only corners are left, which join nothing, so the tile is an isolated TileO.
    /// </summary>
    [Theory]
    [InlineData("1 1 1 / 1 1 1 / 1 1 1", GeoType.TileX, 0)]
    [InlineData("1 1 0 / 1 1 1 / 1 1 1", GeoType.TileX1, 0)]
    [InlineData("1 1 0 / 1 1 1 / 1 1 0", GeoType.TileX2a, 0)]
    [InlineData("0 1 1 / 1 1 1 / 1 1 0", GeoType.TileX2b, 1)]
    [InlineData("0 1 1 / 1 1 1 / 0 1 0", GeoType.TileX3, 0)]
    [InlineData("0 1 0 / 1 1 1 / 0 1 0", GeoType.TileX4, 0)]
    [InlineData("1 0 1 / 1 1 1 / 1 1 1", GeoType.TileT, 0)]
    [InlineData("0 0 0 / 1 1 1 / 1 1 0", GeoType.TileT1a, 0)]
    [InlineData("0 0 0 / 1 1 1 / 0 1 1", GeoType.TileT1b, 0)]
    [InlineData("1 1 1 / 1 1 0 / 0 1 1", GeoType.TileT1a, 1)]
    [InlineData("0 1 0 / 0 1 1 / 0 1 0", GeoType.TileT2, 3)]
    [InlineData("0 0 0 / 1 1 0 / 1 1 0", GeoType.TileL, 0)]
    [InlineData("0 0 0 / 0 1 0 / 0 1 0", GeoType.TileD, 2)]
    [InlineData("1 0 1 / 0 1 0 / 1 0 1", GeoType.TileO, 0)]
    [InlineData("1 3 1 / 1 1 1 / 1 1 1", GeoType.TileT, 0)] // fragile ground is another piece
    [InlineData("1 1 1 / 1 13 1 / 1 1 1", GeoType.TileT, 0)] // and so is what an edge cuts off
    public void A_piece_of_ground_fits_its_neighbours(string around, GeoType kind, int turns)
    {
        // A 0 on either side widens each row to five columns. The map then fills rows 1 to 3 and
        // columns 1 to 3, which puts its middle at [2, 2].
        using var path = Lay("1 0 0 0 0\n" + string.Join('\n', around.Split('/').Select(r => $"0 {r} 0")));
        Assert.Equal((kind, turns), (path[2, 2].PrefabID.GeoType, (int)path[2, 2].geoRotations));
        Assert.Equal(kind == GeoType.TileO, path[2, 2].IsIsolated);
    }

    [Fact]
    public void The_road_goes_on_where_segments_meet()
    {
        // each "182" begins a segment
        using var path = new TestPath(1, "1,1,1,1,1", "1,1,1,1,1", "182,1,1,1,1", "1,1,1,1,1", "1,1,1,1,1", "182,1,1,1,1");
        // Index.X tells the segment, so the joint is the first row whose segment differs from that
        // of the row before.
        int joint = Enumerable.Range(1, 8).First(row => path[row, 0].Index.X != path[row - 1, 0].Index.X);
        // TileX needs ground on all eight sides, so both rows must have seen their neighbours
        // across the joint.
        Assert.Equal([GeoType.TileX, GeoType.TileX], new[] { joint - 1, joint }.Select(row => path[row, 1].PrefabID.GeoType));
        // but it moves and falls in two pieces
        Assert.DoesNotContain(path[joint, 1].Index, LevelConstructor.GetTileSection(path[joint - 1, 1].Index));
    }

    [Fact]
    public void What_tilts_or_slides_side_by_side_moves_as_one()
    {
        using var path = Lay("""
            1 154 154 154 1
            1 1 1 154 154
            28 1 28 1 28
            1 1 154 1 1
            """, world: 10);
        // Each number is the column of the tile that a child moves with; -1 means that the tile is
        // no child, as with plain ground and with the leading tile itself. Here columns 1 and 3
        // follow column 2.
        Assert.Equal([-1, 2, -1, 2, -1], Parents(4));
        Assert.Equal([-1, -1, -1, 4, -1], Parents(3));
        // Tiles of code 28 belong together even with ground between them: columns 2 and 4 follow
        // column 0.
        Assert.Equal([-1, -1, 0, -1, 0], Parents(2));
        // The one 154 of this row has no neighbour of its kind, so it leads nobody and follows
        // nobody.
        Assert.Equal([-1, -1, -1, -1, -1], Parents(1));

        int[] Parents(int row) => [.. Enumerable.Range(0, 5).Select(c => path[row, c].IsAnimChild ? path[row, c].AnimParentTileNum : -1)];
    }

    [Fact]
    public void Ground_joined_to_a_mover_goes_with_it()
    {
        using var path = Lay("""
            0 0 0 0 0
            1 1 61 0 65
            0 0 0 0 0
            """);
        // The two tiles of ground touch the mover, code 61, and take over its movement and its
        // material. The gap in column 3 keeps code 65 out of the group.
        Assert.All(Enumerable.Range(0, 3), c => Assert.Equal((true, MaterialKind.Mover), (path[2, c].IsMover, path[2, c].MaterialName)));
        Assert.Equal((false, true, MaterialKind.MoverAuto), (path[2, 4].IsMover, path[2, 4].IsMoverAuto, path[2, 4].MaterialName));
        // The ground is carried along but does not set the mover off; only the tile with the code
        // itself is a trigger.
        Assert.Equal((false, true), (path[2, 0].IsMobileTrigger, path[2, 2].IsMobileTrigger));
    }

    [Fact]
    public void A_new_run_starts_a_new_world()
    {
        // The first path is disposed before the second is laid, so a parent remembered from the
        // first run would no longer be the "_World" that the scene finds.
        using (Lay("1 1 1 1 1")) { }
        using var path = Lay("1 1 1 1 1");
        Assert.Same(Scene.Find("_World")!.Transform, path[0, 0].Transform.Parent);
    }

    /// <summary>
    /// Code 0 is a gap on purpose and stays silent. The other numbers give no tile either, but each
    /// leaves one line in the log.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(48, 1)] // a number without a tile of its own
    [InlineData(-1, 1)]
    [InlineData(9999, 1)]
    public void A_number_that_makes_no_tile_leaves_a_gap_and_a_line_in_the_log(int code, int lines)
    {
        // The laid path only provides the surroundings; the code under test goes straight to
        // DecodeTile.
        using var path = Lay("1 1 1 1 1");
        Assert.Null(LevelConstructor.DecodeTile(code, 0, new(0, 1, 2), false));
        Assert.Equal(lines, path.Complaints().Length);
    }
}
