/*
 * Sweeps the tile codes that levels may use, and then the worlds' own levels, for lines that the
 * engine logs while a ball rolls past. The first test lays codes out in batches of 25, one to a
 * segment of 16 rows, rolls to each one, asks it for its verdict on the ball and gathers the
 * complaints, so that one run reports them together. The second gives TestPath no level and rolls
 * until the world's end is placed and reached.
 */
namespace Fivelane.Tests;

/// <summary>Every tile that a level may use is built, shown and passed by a ball, in every world.</summary>
public class ModelSweepTests
{
    const int RowsEach = 16, CodesPerLevel = 25;

    [Theory, MemberData(nameof(Sets), DisableDiscoveryEnumeration = true)]
    public void Every_tile_of_a_world_works_with_its_model(int world, int[] usable)
    {
        var complaints = new List<string>();
        foreach (int[] codes in usable.Chunk(CodesPerLevel))
        {
            // TestPath wants the far end on top, so the codes are reversed to put codes[0] nearest
            // to the ball.
            using var path = new TestPath(world, [.. codes.Reverse().SelectMany(Segment)]);
            for (int i = 0; i < codes.Length; i++)
            {
                int row = i * RowsEach + 8;
                path.Roll(row + 0.5f, speed: 15);
                Assert.Equal((TileVal)codes[i], TestPath.Board.TileAt(row, 2)?.TypeVal);
                if (TestPath.Board.TileAt(row, 2) is { CanKillBall: true } tile)
                    foreach (bool jumping in (bool[])[false, true]) tile.ShouldKillBall(jumping, Ball.Position, out _);
                complaints.AddRange(path.Complaints().Select(c => $"near {codes[i]} {(TileVal)codes[i]}: {c}"));
            }
            path.Roll(codes.Length * RowsEach, speed: 15);
            complaints.AddRange(path.Complaints());
        }
        if (complaints.Count > 0) Assert.Fail(string.Join('\n', complaints));
    }

    [Fact]
    public void Every_world_can_be_rolled_through_to_its_end()
    {
        for (int world = 1; world <= WorldNumbers.Last; world++)
        {
            Assert.NotNull(Assets.Load<DataAsset>($"Buckets/Level{world}"));
            using var path = new TestPath(world);
            // EndRow counts only once the end has been placed; the limit of 2000 rows stops a
            // world that never places it.
            for (int row = 0; !TestPath.Board.WorldEndPlaced || row < TestPath.Board.EndRow; row += 10)
            {
                path.Roll(row, speed: 30);
                Assert.True(row < 2000, $"World {world} has no end");
            }
            if (path.Complaints() is { Length: > 0 } complaints) Assert.Fail($"World {world}:\n{string.Join('\n', complaints)}");
        }
    }

    public static IEnumerable<TheoryDataRow<int, int[]>> Sets => UsableCodes.Sets().Select(s => new TheoryDataRow<int, int[]>(s.World, s.Codes));

    /// <summary>Plain ground with the tile in its middle.</summary>
    static IEnumerable<string> Segment(int code) =>
        Enumerable.Range(0, RowsEach).Select(line => line == RowsEach - 1 ? "182,1,1,1,1" : line == RowsEach - 1 - 8 ? $"1,1,{code},1,1"
            : "1,1,1,1,1");
}
