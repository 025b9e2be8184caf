/*
 * Feeds small level files, written as text, to the classes that cut them into segments, and checks
 * segments, weights and log lines. File wraps rows of codes into layers; SegmentBucketFile loads a
 * whole file into one bucket for each difficulty, while Read loads a single layer into a
 * DifficultyBucket. In the text a row with 181 or 182 closes a segment, and the next row opens
 * another. The faults are counted in the static EngineLog, so it is switched on and emptied before
 * each test.
 */
namespace Fivelane.Tests;

public sealed class SegmentBucketTests : IDisposable
{
    /// <summary>
    /// A new instance is made for each test case, so lines left by an earlier one can't upset the
    /// counts.
    /// </summary>
    public SegmentBucketTests()
    {
        Log.Enabled = true;
        EngineLog.Clear();
    }

    public void Dispose() => Log.Enabled = false;

    static string File(params string[] layers) =>
        "[header]\nwidth=5\n[tilesets]\n" + string.Concat(layers.Select(l => $"\n[layer]\ntype=0\ndata=\n{l}"));

    static DifficultyBucket Read(SegmentType type, string rows)
    {
        var bucket = new DifficultyBucket(type, 0);
        bucket.Load(File(rows).Split('\n'), null);
        return bucket;
    }

    [Fact]
    public void Each_layer_is_a_difficulty_and_the_last_one_serves_all_higher_ones()
    {
        const string one = "1,1,182,1,1,\n", two = one + one;
        // The layers hold 2, 1 and 3 segments; the third one's plain row belongs to the segment
        // that the 182 below it closes. Load marks the end of the layers with -1, and difficulty
        // 9, which has no layer, gets the bucket with 3.
        var file = new SegmentBucketFile(SegmentType.End, File(two, one, two + "1,1,1,1,1,\n" + one));
        Assert.Equal([2, 1, 3, -1, 0], file.Load().Take(5));
        Assert.Equal(3, file.GetBucket(9)!.SegmentCount);
        Assert.Equal(1, file.GetBucket(1)!.SegmentCount);
    }

    [Fact]
    public void More_layers_than_worlds_are_reported_once()
    {
        var counts = new SegmentBucketFile(SegmentType.Level, File([.. Enumerable.Repeat("1,1,182,1,1,\n", 55)])).Load();
        // The 55 layers fill the whole table, so there is no -1 at the end as in a shorter file.
        Assert.All(counts, c => Assert.Equal(1, c));
        Assert.Contains("difficulty level 54 (MAX)", Assert.Single(EngineLog.Lines).Text);
    }

    [Fact]
    public void Holes_above_the_first_tile_belong_to_nothing_and_marks_stand_for_tiles()
    {
        // The top row of holes is dropped. The row with 181 closes segment 0, so its ten tiles are
        // the second and third rows, in the order of the text. Marks turn into tiles there: 202
        // becomes 0, 183 becomes 3 and 589 becomes 586. The 202 also gives world 1 a weight of 2,
        // while segment 1 has no stamp and so no weights.
        var bucket = Read(SegmentType.Start, "0,0,0,0,0,\n202,1,1,1,1,\n181,183,184,187,589,\n0,1,1,1,0,9\n1,1,182,1,1\n");
        Assert.Equal(2, bucket.SegmentCount);
        Assert.Equal([0, 1, 1, 1, 1, 0, 3, 2, 3, 586], bucket.GetSegment(0).Tiles.Cast<int>());
        Assert.Equal(2, bucket.GetSegment(0).WorldWeights![0]);
        Assert.Null(bucket.GetSegment(1).WorldWeights);
    }

    /// <summary>
    /// The numbers are the weights in worlds 1, 2 and 3; an unstamped segment counts 1. 223 gives
    /// world 2 a weight of 2 and takes the others down to 0, and 229 takes world 2 out. The last
    /// case shows that 229 wins over 203, even over one in a later row.
    /// </summary>
    [Theory]
    [InlineData("223,1,1,1,1,\n", 0, 2, 0)]              // only world 2
    [InlineData("223,224,1,1,1,\n", 0, 2, 2)]            // only worlds 2 and 3
    [InlineData("229,1,1,1,1,\n", 1, 0, 1)]              // not world 2
    [InlineData("203,203,229,1,1,\n203,1,1,1,1,\n", 1, 0, 1)] // more often in world 2, then never
    public void Stamps_weigh_a_segment_by_world(string rows, int first, int second, int third) =>
        Assert.Equal([first, second, third], Read(SegmentType.Start, rows).GetSegment(0).WorldWeights!.Take(3));

    /// <summary>
    /// In world 2 the middle segment weighs 0. Segments 0 and 2 are left, and as none may follow
    /// itself they must alternate; only the first draw is open.
    /// </summary>
    [Fact]
    public void A_start_is_drawn_by_weight_and_never_twice_in_a_row()
    {
        GameManager.SetWorldNum(2, false);
        var bucket = Read(SegmentType.Start, "1,1,182,1,1,\n222,1,182,1,1,\n1,1,182,1,1,\n"); // the middle one only in world 1
        var drawn = Enumerable.Range(0, 6).Select(_ =>
        {
            bucket.ChooseSegment();
            return LevelLoader.ChosenSegmentIndex;
        }).ToArray();
        Assert.Equal(drawn[0] == 0 ? [0, 2, 0, 2, 0, 2] : [2, 0, 2, 0, 2, 0], drawn);
    }

    /// <summary>
    /// The last number is how many lines the log gets. The fourth case gets none: two rows of holes
    /// under a nearly empty top row are no gap worth telling.
    /// </summary>
    [Theory]
    [InlineData("1,1,1,1,1,\n1,1,48,1,1,\n1,1,1,1,1,\n", "INVALID tile value of 48", 2)]
    [InlineData("1,1,1,1,1,\n1,1,x,1,1,\n1,1,1,1,1,\n", "(its value is 'x')", 1)]
    [InlineData("1,1,1,1,1,\n0,0,0,0,0,\n0,0,0,0,0,\n0,0,0,0,0,\n0,0,0,0,0,\n0,0,0,0,0,\n1,1,1,1,1,\n", "gap of 4 or more", 1)]
    [InlineData("0,0,0,0,220,\n0,0,0,0,0,\n0,0,0,0,0,\n1,1,1,1,1,\n", "", 0)]
    public void Faults_of_the_design_are_told_and_the_layer_is_used(string rows, string expected, int lines)
    {
        Assert.Equal(1, Read(SegmentType.Start, rows).SegmentCount);
        Assert.Equal(lines, EngineLog.Lines.Count);
        if (lines > 0) Assert.Contains(expected, EngineLog.Lines.First().Text);
        // The same rows are read again as a Level, so the lines of the first reading must go
        // before the check.
        EngineLog.Clear();
        Read(SegmentType.Level, rows);
        Assert.DoesNotContain(EngineLog.Lines, l => l.Text.Contains("impossible"));
    }

    /// <summary>
    /// The first text ends its lines with a carriage return as well, the second has a row of only
    /// four codes. Load throws for both, and no counts come back.
    /// </summary>
    [Theory]
    [InlineData("[header]\r\n[tilesets]\r\n[layer]\r\ndata=\r\n1,1,182,1,1,\r\n")]
    [InlineData("[header]\n[tilesets]\n[layer]\ndata=\n1,1,182,1\n")]
    public void A_file_that_cannot_be_cut_into_rows_fails_as_a_whole(string text) =>
        Assert.Throws<InvalidDataException>(() => new SegmentBucketFile(SegmentType.Level, text).Load());

    [Fact]
    public void A_tile_map_comes_back_as_it_was_but_for_blank_rows_on_top()
    {
        var map = new TileMapText(
            "[header]\nwidth=5\nheight=9\ntilewidth=64\ntileheight=32\norientation=orthogonal\n\n[tilesets]\ntileset=a,1\n\n"
            + "[layer]\ntype=Level\ndata=\n0,0,0,0,0\n1,2,3,4,5,\n0,0,0,0,0,\n6,7,8,9,10,\n");
        // The header says 9 rows, but 3 remain once the blank top one is dropped. Data counts from
        // the bottom of the text, so [0, 0] is the 6. Blank(1) therefore clears the row of 6 to
        // 10, and Serialize writes the real height and no empty lines.
        Assert.Equal((3, 6), (map.Height, map.Data![0, 0]));
        map.Blank(1);
        map.Serialize(out string text);
        Assert.Equal(
            "[header]\nwidth=5\nheight=3\ntilewidth=64\ntileheight=32\norientation=orthogonal\n[tilesets]\ntileset=a,1\n"
            + "[layer]\ntype=Level\ndata=\n1,2,3,4,5,\n0,0,0,0,0,\n0,0,0,0,0,\n",
            text);
    }
}
