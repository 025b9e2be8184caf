/*
 * Checks that tiles, which are used again from one path to the next, carry nothing over, and that
 * a board can begin far from row 0. The first test wears tiles out in several worlds, then lays
 * plain ground and compares the fields of Tile by reflection, so a field added to Tile is covered
 * without a change here. The second resets the board at row 200 and looks at which rows are
 * displayed.
 */
using System.Collections;
using System.Reflection;

namespace Fivelane.Tests;

public class TileLifeTests
{
    /// <summary>All that a tile keeps, but for what is its own: its place and its nodes.</summary>
    static readonly FieldInfo[] state =
    [
        .. typeof(Tile).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(f => f.FieldType != typeof(SegmentTileIndex) && f.FieldType != typeof(Transform) && f.Name != "position"),
    ];

    [Fact]
    public void Nothing_is_left_of_what_a_tile_was_before()
    {
        foreach (int world in (int[])[1, 7, 9, 10, 19, 28, 42, 52])
        {
            int[] codes = UsableCodes.OwnOf(world);
            // The codes are laid five to a row and the last row is filled up with plain ground:
            // seven codes give one full row and one of two codes and three 1s.
            using var path = new TestPath(world,
                [.. codes.Chunk(5).Select(five => string.Join(',', five.Concat([1, 1, 1, 1]).Take(5))), .. Enumerable.Repeat("1,1,1,1,1", 3),
                "182,1,1,1,1"]);
            for (int row = 0; row < 26; row++)
                for (int column = 0; column < 5; column++)
                    if (TestPath.Board.TileAt(row, column) is { } tile)
                    {
                        // Breaking, moving and scoring change the tile's state, which is what a
                        // later use could inherit.
                        if (tile.IsFragile) tile.Fragment(row, false);
                        if (tile.IsMobileTrigger && !tile.IsMoved) tile.Move(row);
                        if (tile.HasPickup) tile.ScorePickup();
                    }
            path.Roll(2);
        }
        using var plain = new TestPath(1, [.. Enumerable.Repeat("1,1,1,1,1", 39), "182,1,1,1,1"]);
        for (int row = 2; row < 25; row++)
            for (int column = 1; column < 4; column++)
                foreach (var field in state)
                    Assert.True(Equals(Kept(field, plain[1, 2]), Kept(field, plain[row, column])),
                        $"{field.Name} of {plain[row, column]} is {Kept(field, plain[row, column])}");

        // An empty collection counts as null, so a list that was used and cleared equals one that
        // was not yet made.
        static object? Kept(FieldInfo field, Tile tile) => field.GetValue(tile) is var value and not ICollection { Count: 0 } ? value : null;
    }

    [Fact]
    public void A_run_may_start_again_far_down_the_path()
    {
        using var path = new TestPath(1, [.. Enumerable.Repeat("1,1,1,1,1", 29), "182,1,1,1,1"]);
        TileAnimator.Clear();
        BufferManager.Reclaim(false);
        path.Place(2.5f, 203);
        TestPath.Board.Reset(200);
        // With the ball on row 203 the display reaches 25 rows ahead, to 228; after the roll to
        // 260 it reaches 285.
        for (int row = 200; row <= 228; row++) Assert.True(path[row, 2].IsGeoDisplayed, $"row {row}");
        Assert.False(path[229, 2].IsGeoDisplayed);
        path.Roll(260);
        Assert.True(path[285, 2].IsGeoDisplayed);
        Assert.Empty(path.Complaints());
    }
}
