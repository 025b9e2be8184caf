/*
 * Lets the judge play short stretches set into plain floor of the first world, and looks at its
 * faults and the gems collected.
 */
using Fivelane.Levels;

namespace Fivelane.Tests;

public class LevelJudgeTests
{
    /// <summary>Plain floor with some rows of its own from row 100 on; the first row given lies farthest.</summary>
    static Verdict Try(params string[] rows)
    {
        var level = new LevelText();
        for (int i = 0; i < 25; i++) level.AddSegment(Enumerable.Range(0, 20).Select(_ => new[] { 1, 1, 1, 1, 1 }));
        // Of five rows the first goes to row 104 and the last to row 100.
        for (int i = 0; i < rows.Length; i++) level.Rows[100 + rows.Length - 1 - i] = [.. rows[i].Split(',').Select(int.Parse)];
        return Judge.Try(level, LevelWorld.Of(1));
    }

    [Fact]
    public void A_fair_level_leaves_room_and_gives_up_its_gems()
    {
        var verdict = Try("1,81,1,1,1", "0,0,0,0,0", "0,0,0,0,0", "0,0,0,0,0", "1,2,1,1,1");
        Assert.Empty(verdict.Faults);
        // The 81 in the first row given, beyond the leap.
        Assert.Contains(verdict.Elegant.Ball.Pickups, p => p is { Row: 104, Lane: 1 });
    }

    /// <summary>
    /// In the second case two empty lanes cut the 81 off from the floor on the left.
    /// </summary>
    [Theory]
    [InlineData("no comfortable line", "21,21,21,21,21")]
    [InlineData("misses what lies at", "1,1,0,0,0", "1,1,0,0,81", "1,1,0,0,0")]
    public void An_unfair_one_is_told(string expected, params string[] rows) => Assert.Contains(Try(rows).Faults, f => f.Contains(expected));
}
