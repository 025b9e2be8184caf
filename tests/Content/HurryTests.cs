/*
 * Tests how a pattern of blocks is made quicker than one a beat, and how blocks that follow too
 * closely are removed. The patterns come from Swing, which sets blocks alternately on the two left
 * and the three right lanes, so that each beat asks for a change of side.
 */
using Fivelane.Levels;

namespace Fivelane.Tests;

public class HurryTests
{
    const int Block = 21;

    static readonly LevelWorld world = LevelWorld.Of(50);

    /// <summary>
    /// A new array on each call, so that no two rows share one.
    /// </summary>
    static int[] Plain => [1, 1, 1, 1, 1];

    /// <summary>Blocks on each beat, now on the left, now on the right.</summary>
    static List<int[]> Swing()
    {
        var rows = Enumerable.Range(0, 4 * world.Beat).Select(_ => Plain).ToList();
        for (int beat = 0; beat < 4; beat++) rows[beat * world.Beat] = beat % 2 == 0 ? [Block, Block, 1, 1, 1] : [1, 1, Block, Block, Block];
        return rows;
    }

    [Fact]
    public void Strokes_move_together_onto_notes_and_leave_time_between_them()
    {
        var quick = new Hurry(world, 1.6f).Play(Swing(), LevelWorld.FirstBeatRow).First();
        int[] strokes = [.. Enumerable.Range(0, quick.Count).Where(row => quick[row].Contains(Block))];

        Assert.Equal(0, quick.Count % world.Beat);
        // Four strokes in four beats would only be equal; four in three beats pass.
        Assert.True(strokes.Length * world.Beat > quick.Count, "it isn't quicker than one a beat");
        // Rows of the pattern count from zero, accents from the start of the level, hence the
        // offset.
        Assert.All(strokes, row => Assert.True(Accents.Of(world).Meets(LevelWorld.FirstBeatRow + row)));
        // Pairs each stroke with the one before it; they must be at least three rows apart.
        Assert.All(strokes.Skip(1).Zip(strokes, (next, last) => next - last), way => Assert.True(way > 2));
    }

    [Fact]
    public void Nobody_hurries_where_one_a_beat_is_enough_or_a_leap_counts_its_rows()
    {
        Assert.Empty(new Hurry(world, 0.8f).Play(Swing(), LevelWorld.FirstBeatRow));
        var leap = Swing();
        // The same pattern and speed gave a result above; only the leap rules it out.
        leap[3] = [1, 1, (int)TileVal.Jump, 1, 1];
        Assert.Empty(new Hurry(world, 1.6f).Play(leap, LevelWorld.FirstBeatRow));
    }

    [Fact]
    public void A_stroke_that_leaves_no_time_is_taken_out()
    {
        var level = new LevelText();
        for (int i = 0; i < 10; i++) level.AddSegment(Enumerable.Range(0, 20).Select(_ => Plain));
        // Open are the two right lanes here and the three left ones two rows later, too soon to
        // cross. Row 140 comes 38 rows later and may stay.
        level.Rows[100] = [Block, Block, Block, 1, 1];
        level.Rows[102] = [1, 1, 1, Block, Block];
        level.Rows[140] = [Block, Block, Block, 1, 1];

        Mending.Apply(level, world);

        Assert.Equal([false, true], new[] { 102, 140 }.Select(row => level.Rows[row].Contains(Block)));
    }
}
