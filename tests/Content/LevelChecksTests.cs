/*
 * Feeds level texts with deliberate mistakes to the reader and the checks, and compares the faults
 * they tell. Most cases start from the sound text of Plain, overwrite some lines through WithRows
 * and go through Check. The last tests look at how pieces in sight are counted and where the ball
 * has to cross several lanes at once.
 */
using Fivelane.Levels;

namespace Fivelane.Tests;

public class LevelChecksTests
{
    /// <summary>A plain level of the first world: its bottom row is line 513, and a row further on stands a line higher.</summary>
    static string Plain()
    {
        var level = new LevelText();
        for (int i = 0; i < 25; i++) level.AddSegment(Enumerable.Range(0, 20).Select(_ => new[] { 1, 1, 1, 1, 1 }));
        return level.Write();
    }

    static List<LevelFault> Check(string text)
    {
        var faults = new List<LevelFault>();
        var level = LevelReader.Read(text, faults);
        // The checks get only a level that was read without faults, so a mistake of form brings no
        // further ones after it.
        if (faults.Count == 0) LevelChecks.Check(level, LevelWorld.Of(1), faults);
        return faults;
    }

    static string WithRows(int firstLine, params string[] rows)
    {
        string[] lines = Plain().Split('\n');
        rows.CopyTo(lines, firstLine - 1);
        return string.Join('\n', lines);
    }

    [Fact]
    public void A_sound_level_has_no_fault() => Assert.Empty(Check(Plain()));

    [Fact]
    public void Mistakes_of_the_text_form_are_told_with_their_line()
    {
        Assert.Contains(Check(Plain().Replace("\n", "\r\n")), f => f is { Line: 1, Message: "Lines must end with a line feed alone" });
        Assert.Contains(Check("\uFEFF" + Plain()), f => f.Message.Contains("byte-order mark"));
        Assert.Contains(Check(WithRows(100, "1,1,1,1,")), f => f is { Line: 100, Message: "A row has five codes, this one 4" });
        Assert.Contains(Check(WithRows(100, "1,1,48,1,1,")), f => f is { Line: 100, Message: "\"48\" is no tile code" });
        // The bottom row begins the first segment, and the plain row wipes out its mark.
        Assert.Contains(Check(WithRows(513, "1,1,1,1,1,")), f => f.Line == 513 && f.Message.Contains("start mark"));
    }

    /// <summary>
    /// The ball leaps from the 2 in the last row given. Three empty rows can be crossed, four
    /// can't, and without a leap a single one is too many.
    /// </summary>
    [Theory]
    [InlineData("No leap reaches", "1,1,1,1,1,", "0,0,0,0,0,", "0,0,0,0,0,", "0,0,0,0,0,", "0,0,0,0,0,", "1,2,1,1,1,")]
    [InlineData("", "1,1,1,1,1,", "0,0,0,0,0,", "0,0,0,0,0,", "0,0,0,0,0,", "1,2,1,1,1,")]
    [InlineData("No leap reaches", "0,0,0,0,0,", "1,1,1,1,1,")]
    [InlineData("", "0,0,0,0,0,", "1,61,1,1,1,")] // the floor steps into the gap
    [InlineData("Code 289 needs EnemyPoker1", "1,1,289,1,1,")]
    [InlineData("Nobody gets past this row alive", "21,21,21,21,21,")]
    public void The_path_must_be_passable_with_what_the_world_has(string expected, params string[] rows)
    {
        var faults = Check(WithRows(100, rows));
        if (expected == "") Assert.Empty(faults);
        else Assert.Contains(expected, Assert.Single(faults).Message);
    }

    [Fact]
    public void A_level_fits_its_world_and_its_pools()
    {
        string[] lines = Plain().Split('\n');
        Assert.Contains(Check(string.Join('\n', lines.Where((_, i) => i != 99))), f => f.Message == "The level has 499 rows, its world needs 500");
        Assert.Contains(Check(Plain().Replace("182", "1")), f => f.Line == 513); // no segment at all
        var stretched = Plain().Split('\n');
        // Wipes out the marks of rows 340, 360, 380 and 400, so five segments of 20 rows become
        // one of 100.
        for (int i = 100; i < 180; i++) stretched[i] = "1,1,1,1,1,";
        Assert.Contains(Check(string.Join('\n', stretched)), f => f.Message.StartsWith("A segment has 8 to 60 rows"));
        // 15 rows with one block and 9 with four make 51 within 24 rows. A lane stays open in
        // each, and the one mark lost joins two segments into 40 rows, which is still allowed.
        Assert.Contains(
            Check(WithRows(100, [.. Enumerable.Repeat("1,1,1,1,21,", 15), .. Enumerable.Repeat("21,1,21,21,21,", 9)])),
            f => f.Message.Contains("Riser are in sight"));
    }

    [Fact]
    public void Pieces_are_counted_as_the_game_joins_them()
    {
        var level = LevelReader.Read(WithRows(113, "1,0,182,1,1,"), []); // a hole where a segment begins
        int hole = level.Rows.FindIndex(row => row[1] == 0);
        Assert.NotEqual(level.SegmentOf[hole - 1], level.SegmentOf[hole]);
        // Another world than the one counted for, to show that counting leaves the global choice
        // as it was.
        CurrentWorld.Num = 7;
        Assert.Equal(2, PiecesInSight.Count(level, LevelWorld.Of(1))[GeoType.TileX1].Count); // one corner is missing on each side of the joint
        Assert.Equal(7, CurrentWorld.Num); // whoever chose a world plays there
    }

    /// <summary>World 1 rolls six rows a second.</summary>
    [Theory]
    [InlineData("0,0,1,0,0", "0,1,1,0,0", 5, 0)]
    [InlineData("0,1,0,0,0", "0,0,0,1,0", 5, 2)]
    [InlineData("0,1,0,0,0", "0,0,0,1,0", 9, 0)] // time enough
    [InlineData("1,0,0,0,0", "0,0,0,0,1", 7, 4)]
    [InlineData("0,1,0,0,1", "0,0,0,1,0", 5, 0)] // who stands right has one lane to go
    public void Two_lanes_at_once_are_noticed(string near, string far, int rows, int lanes)
    {
        var level = LevelReader.Read(Plain(), []);
        // Set after reading, so the reader never sees these rows. Five rows are about 0.8 s, too
        // short for two lanes; nine are 1.5 s.
        level.Rows[100] = [.. near.Split(',').Select(int.Parse)];
        level.Rows[100 + rows] = [.. far.Split(',').Select(int.Parse)];
        Assert.Equal(lanes == 0 ? [] : [new Swing(100, 100 + rows, lanes)], Swing.Find(PathBoard.Forecast(level), LevelWorld.Of(1)));
    }
}
