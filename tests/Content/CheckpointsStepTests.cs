/*
 * Bakes checkpoint lists for a level of 500 rows and compares the faults. At about six rows a
 * second, 150 and 300 leave at most 200 rows, some 33 s, to repeat; 100 and 200 leave 300 rows,
 * some 50 s, which is too long.
 */
using Fivelane.Content;
using Fivelane.Levels;

namespace Fivelane.Tests.Content;

public sealed class CheckpointsStepTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>The first world takes 83 s.</summary>
    [Theory]
    [InlineData("1: 150 300", "")]
    [InlineData("1: 100 200", "too long to be played again")]
    [InlineData("1: 300 150", "after the one before it")]
    [InlineData("1: 150 301", "finds no plain floor")]
    public void A_fall_costs_little_and_the_ball_finds_floor(string line, string expected)
    {
        var level = new LevelText();
        // One hole, in the middle lane of the sixteenth segment: a checkpoint at 300 is still
        // accepted, one at 301 isn't.
        for (int i = 0; i < 25; i++) level.AddSegment(Enumerable.Range(0, 20).Select(row => new[] { 1, 1, i == 15 && row == 9 ? 0 : 1, 1, 1 }));
        folder.Write("content/levels/worlds/Level1.txt", level.Write());
        folder.Write("content/levels/checkpoints.txt", line + "\n");
        var baker = new Baker(
            new Sources(folder.Path, new Dictionary<string, string>()),
            Path.Combine(folder.Path, "package"), Path.Combine(folder.Path, "state"));
        baker.Run([new CheckpointsStep()]);
        if (expected == "") Assert.Empty(baker.Faults);
        else Assert.Contains(expected, Assert.Single(baker.Faults));
    }
}
