/*
 * Checks how LevelLoader reads level texts, chooses segments from them and remembers what it has
 * loaded. The constructor takes a new world number and packs a Level and an End text for it into
 * the memory assets. Load reads, loads and resets in that order, and Play then chooses segments
 * one after another and returns their indexes. Loader, assets and log are static, so Dispose
 * clears the debug start, the log switch and the assets after each test.
 */
namespace Fivelane.Tests;

public sealed class LevelLoaderTests : IDisposable
{
    /// <summary>
    /// Width and height are those of Rows. The End text has just two rows under the same head and
    /// still counts as two rows long.
    /// </summary>
    const string Head = "[header]\nwidth=5\nheight=14\ntilewidth=64\ntileheight=64\norientation=orthogonal\n\n[tilesets]\ntileset=tiles.png,64,64,0,0\n\n";

    // Three segments of 4, 6 and 4 rows, the far end on top.
    const string Rows = """
        0,0,1,0,0,
        0,1,1,1,0,
        0,1,21,1,0,
        0,1,182,1,0,
        0,0,0,0,0,
        0,0,0,0,0,
        0,0,0,0,0,
        0,0,2,0,0,
        0,1,81,1,0,
        1,1,182,1,1,
        1,1,1,1,1,
        1,1,1,1,1,
        1,1,1,1,1,
        182,1,1,1,1,

        """;

    // Loading is remembered by world, so every test plays in a world of its own.
    static int world = 20;

    /// <summary>
    /// Runs anew for each test case. The world number has to be set before Pack, which builds the
    /// asset names from it, and the log is emptied last so that only lines of the test itself
    /// remain.
    /// </summary>
    public LevelLoaderTests()
    {
        GameManager.SetWorldNum(++world, false);
        LevelDesigner.Reset();
        Pack("Level", Layer(Rows));
        Pack("End", Layer("0,1,1,1,0,\n1,1,182,1,1,\n"));
        Log.Enabled = true;
        EngineLog.Clear();
    }

    public void Dispose()
    {
        LevelLoader.DebugStart = null;
        Log.Enabled = false;
        MemoryAssets.Clear();
    }

    static string Layer(string rows) => Head + "[layer]\ntype=Level\ndata=\n" + rows;

    /// <summary>
    /// Level texts are stored encrypted and End texts plain, so a Level text stored without this
    /// step cannot be read.
    /// </summary>
    static void Pack(string type, string text) => MemoryAssets.Set($"Buckets/{type}{GameManager.WorldNum}",
        type == "Level" ? CryptoUtil.StringEncryptByDES(text, CryptoUtil.SecureKey, CryptoUtil.SecureIV) : text);

    static void Load(bool restart = false, int blankRows = 0)
    {
        LevelLoader.ReadLevelBuckets(restart, blankRows);
        LevelLoader.LoadLevelBuckets(restart, blankRows);
        LevelLoader.Reset();
    }

    /// <summary>
    /// A null type leaves the choice to the loader. The collection is filled at once, so the loader
    /// stands at the last segment when Play returns.
    /// </summary>
    static int[] Play(int segments) => [.. Enumerable.Range(0, segments).Select(i =>
    {
        LevelLoader.ChooseSegment(i, 0, null);
        return LevelLoader.ChosenSegmentIndex;
    })];

    static int Loads(string type) => MemoryAssets.Loads[$"Buckets/{type}{GameManager.WorldNum}"];

    [Fact]
    public void A_level_plays_from_the_bottom_of_its_text_to_the_top_and_over_again()
    {
        Load();
        // Segments are numbered from the top of the text, so the nearest one is 2. After 0 the
        // level begins again at 2.
        Assert.Equal([2, 1, 0, 2], Play(4));
        Assert.Equal((SegmentType.Level, GameManager.WorldIndex), (LevelLoader.ChosenType, LevelLoader.ChosenDifficulty));
        Assert.Equal((4, 5, 3), (LevelLoader.ChosenSegmentLength, LevelLoader.ChosenSegmentWidth, LevelLoader.ChosenSegmentBucketLength));
        // Row 3 is the last line of the segment and thus its near end, where the text has 182.
        Assert.Equal(1, LevelLoader.ChosenSegmentTiles[3, 0]); // the start mark stands for ground
        LevelLoader.Reset();
        Assert.Equal([2], Play(1));
        Assert.Empty(EngineLog.Lines);
    }

    [Fact]
    public void The_board_can_force_the_end()
    {
        Load();
        LevelLoader.ChooseSegment(9, 500, SegmentType.End);
        Assert.Equal((SegmentType.End, 0, 2), (LevelLoader.ChosenType, LevelLoader.ChosenSegmentIndex, LevelLoader.ChosenSegmentLength));
    }

    [Fact]
    public void Files_are_read_once_for_a_world_and_again_for_a_checkpoint()
    {
        Load();
        Load();
        // The second Load finds the same world in memory and reads nothing.
        Assert.Equal((1, 1), (Loads("Level"), Loads("End")));
        Load(restart: true, blankRows: 6);
        Load(restart: true, blankRows: 6);
        // A checkpoint needs the texts afresh, because it cuts holes into them. The second call
        // with the same six rows reuses that result.
        Assert.Equal((2, 2), (Loads("Level"), Loads("End")));
        Load();
        // A plain start cannot use the level with holes, so it reads a third time.
        Assert.Equal(3, Loads("Level"));
    }

    [Theory]
    [InlineData(6)]
    [InlineData(400)] // more than the level has
    public void A_checkpoint_turns_the_rows_before_it_into_holes(int blankRows)
    {
        Load(restart: true, blankRows);
        var rows = Play(3).SelectMany(i => LaneTwo(i)).ToArray();
        Assert.All(rows.Take(Math.Min(blankRows, 13)), tile => Assert.Equal(0, tile));
        // The expected tiles follow from the text. Six rows are the four of the nearest segment
        // and two of the next, whose third row has the jump, code 2, in the middle lane. Of 400
        // only 13 count, one less than the text has, which leaves the ground in its topmost row.
        Assert.Equal(blankRows == 6 ? TileVal.Jump : TileVal.Ground, (TileVal)rows.First(tile => tile != 0));

        static IEnumerable<int> LaneTwo(int segment)
        {
            var tiles = LevelLoader.ChosenSegmentTiles;
            for (int row = tiles.GetLength(0) - 1; row >= 0; row--) yield return tiles[row, 2];
        }
    }

    [Fact]
    public void A_level_that_fails_to_load_is_tried_again()
    {
        // Four numbers do not fill the width of 5. The second attempt must fail as well, for
        // otherwise the world would pass as loaded after the first.
        Pack("Level", Layer("1,1,182,1\n"));
        Assert.Throws<InvalidDataException>(() => Load());
        Assert.Throws<InvalidDataException>(() => Load());
    }

    [Fact]
    public void A_level_that_no_one_can_read_does_not_spoil_the_one_before_it()
    {
        Load();
        int[] segments = Play(3);
        GameManager.SetWorldNum(++world, false);
        // The text is stored unencrypted, so it already fails in decoding, before any level is
        // there to replace the one in memory.
        MemoryAssets.Set($"Buckets/Level{world}", "no level!");
        Assert.Throws<FormatException>(() => Load());
        GameManager.SetWorldNum(world - 1, false);
        Load();
        Assert.Equal(segments, Play(3));
    }

    [Fact]
    public void A_debug_start_begins_with_the_segment_that_holds_its_row()
    {
        // Counted from the near end, segment 2 holds rows 0 to 3 and segment 1 rows 4 to 9, so row
        // 7 lies in segment 1.
        LevelLoader.DebugStart = 7;
        Load();
        Assert.Equal([1, 0, 2], Play(3));
        LevelLoader.Reset();
        Play(1);
        // The start is counted within the segment: 7 - 4 = 3. The reset before it shows that the
        // debug start applies to each new run and not just to the first.
        Assert.Equal(3, LevelLoader.ChosenSegmentStart);
    }
}
