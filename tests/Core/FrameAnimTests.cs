/*
 * Plays frame sequences over small trees of named parts and reads back, from the children's
 * positions, which parts are in view. A test builds a model, hands it or its children to a
 * sequence or a set, steps that, and compares the names that Shown returns. Shown looks at local X
 * and nothing else, so the checks hold as long as hiding means moving a part far down that axis.
 */
namespace Fivelane.Tests;

public class FrameAnimTests : TestScene
{
    /// <summary>
    /// Names come in child order, not in playing order, and a part counts as hidden from X = -50000
    /// down. A model without children gives an empty string.
    /// </summary>
    static string Shown(Transform model) =>
        string.Join(' ', (TransformUtils.GetChildren(model) ?? []).Where(t => t.LocalPosition.X > -50000).Select(t => t.Name));

    [Fact]
    public void Numbered_parts_show_one_after_the_other_and_end_where_they_were_built()
    {
        // Play order is state1, state2, state-3, State10, stateX: by number, ignoring case and the
        // dash, with the unnumbered one last. "other" lacks the prefix, so it stays in view
        // throughout.
        var model = Tree("state", "state2", "State10", "other", "state1", "stateX", "state-3");
        // A position other than zero proves that Reset restores the built place of state2 instead
        // of clearing it.
        model.GetChild(0).LocalPosition = new Vector3(4, 5, 6);
        var sequence = new FrameAnim.PrefixSequence(model);
        var seen = new List<string>();
        // Five pictures are read six times, so the last reading shows the wrap to state1.
        for (int i = 0; i < 6; i++, sequence.Next()) seen.Add(Shown(model));
        Assert.Equal(["other state1", "state2 other", "other state-3", "State10 other", "other stateX", "other state1"], seen);
        sequence.ShowLast();
        Assert.True(sequence.IsLast);
        sequence.Reset();
        Assert.Equal(new Vector3(4, 5, 6), model.GetChild(0).LocalPosition);
        Assert.Equal("state2 State10 other state1 stateX state-3", Shown(model));
    }

    [Fact]
    public void A_hidden_sequence_is_at_no_end_and_goes_on_from_where_it_was()
    {
        var model = Tree("model", "a", "b", "c");
        // The leading 2 is the start index, here the last of three parts.
        var sequence = new FrameAnim.Sequence(2, TransformUtils.GetChildren(model));
        Assert.True(sequence.IsLast);
        sequence.Hide();
        Assert.Equal(("", false, true), (Shown(model), sequence.IsLast, sequence.IsHidden));
        // Hide keeps index 2, so one step on wraps to "a", and one step back from there wraps to
        // "c".
        sequence.Next();
        Assert.Equal(("a", true), (Shown(model), sequence.IsFirst));
        sequence.Next(-1);
        Assert.Equal("c", Shown(model));
    }

    [Fact]
    public void Blank_entries_show_nothing()
    {
        var model = Tree("model", "a", "b");
        // The 2 adds two blank steps behind the parts, making a cycle of four.
        var sequence = new FrameAnim.Sequence(false, 2, TransformUtils.GetChildren(model));
        var seen = new List<string>();
        for (int i = 0; i < 5; i++, sequence.Next()) seen.Add(Shown(model));
        Assert.Equal(["a", "b", "", "", "a"], seen);
    }

    [Fact]
    public void Misuse_is_logged_and_changes_nothing()
    {
        using var log = new LoggedLines();
        var model = Tree("model", "a", "b");
        // With nothing but null entries, the calls below do nothing and log nothing.
        var empty = new FrameAnim.Sequence([null, null]);
        empty.Show(3);
        empty.Next();
        empty.MatchRotation();
        Assert.False(empty.IsLast);
        Assert.Empty(log.Take());
        var sequence = new FrameAnim.Sequence(TransformUtils.GetChildren(model));
        // Two parts allow 0 and 1, so 2 is refused with one logged line and "a" stays in view.
        sequence.Show(2);
        Assert.Equal("a", Shown(model));
        Assert.StartsWith("Error OOR - recieved a 'Show(number)' with a value of 2 out the expected range of 0 to 1", Assert.Single(log.Take()));
        sequence.Reset();
        // After Reset, Hide logs its line and leaves both parts in view, while MatchRotation adds
        // no line.
        sequence.Hide();
        sequence.MatchRotation();
        Assert.Equal("a b", Shown(model));
        Assert.Equal(
            ["Error NIN - attempt to call function 'Hide.Frame(Sequence/SequenceSet ParentClass)' befores it was full initialized"], log.Take());
    }

    [Fact]
    public void The_next_picture_faces_like_the_last()
    {
        var model = Tree("model", "state1", "state2");
        var sequence = new FrameAnim.PrefixSequence(model);
        model.GetChild(0).LocalAngles = new Vector3(0, 90, 0);
        sequence.MatchRotation();
        Assert.Equal(90, model.GetChild(1).LocalAngles.Y, 3);
    }

    [Fact]
    public void A_set_enters_each_sequence_at_its_first_picture()
    {
        var model = Tree("model", "a1", "a2", "b1", "b2");
        var set = new SequenceSet([new FrameAnim.PrefixSequence(model, "a"), new FrameAnim.PrefixSequence(model, "b")]);
        set.ShowFrame(-1);
        Assert.Equal(("a2", true), (Shown(model), set.IsLastFrame));
        set.Next();
        // Next entered "b" at b1, although "a" was left at its last picture, and the shift then
        // moves on to b2.
        set.ShiftFrame(1);
        Assert.Equal(("b2", 1, 1), (Shown(model), set.CurrentIndex, set.CurrentFrameIndex));
        set.ShowFirst();
        Assert.Equal("a1", Shown(model));
    }
}
