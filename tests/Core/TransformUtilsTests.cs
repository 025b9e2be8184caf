/*
 * Checks how TransformUtils finds, hides, places and scales objects, including what it does with
 * missing ones. Searches run on small trees from the inherited Tree helper, whose names differ in
 * case, number or depth so that one rule decides the result. Placing and scaling are table-driven:
 * a row holds a label, an action and the expected vector, and the label appears in the failure
 * message. Flags at the end of a call choose local space or the opposite direction, which the rows
 * show by their numbers.
 */
namespace Fivelane.Tests;

public class TransformUtilsTests : TestScene
{
    [Fact]
    public void Find_goes_by_depth_and_ignores_letter_case_while_FindChild_does_neither_for_the_parent()
    {
        var tile = Tree("anim", "part/Anim", "anim");
        // The search goes down into "part" before it reaches the second child, and it skips the
        // root although that is also named "anim".
        Assert.Same(tile.Find("part/Anim"), TransformUtils.Find("anim", tile));
        Assert.Same(tile, TransformUtils.FindChild(tile, "anim"));
        Assert.Null(TransformUtils.FindChild(tile, "ANIM"));
        tile.GetChild(0).Object.SetActive(false);
        // With "part" inactive its "Anim" is passed over too, so the later sibling is found.
        Assert.Same(tile.GetChild(1), TransformUtils.Find("anim", tile.Object));
    }

    [Theory]
    [InlineData("sun", true)]
    [InlineData("SUN", true)]
    [InlineData("Sun", true)]
    [InlineData("sUN", false)]
    public void Anywhere_a_name_is_tried_as_given_then_small_then_large(string named, bool found)
    {
        var o = Tree(named);
        // "Sun" is tried as "Sun", "sun" and "SUN"; "sUN" matches none of these and leaves the out
        // value null.
        Assert.Equal(found, TransformUtils.TryFind(out var t, "Sun"));
        Assert.Same(found ? o : null, t);
    }

    [Fact]
    public void Parts_come_in_the_order_of_their_numbers()
    {
        var tile = Tree("partner", "part10", "part2", "partA", "part1", "Part0", "part");
        // Numbers sort by value, so 2 comes before 10, and names without one follow in tree order.
        // The root counts as a match, while "Part0" drops out because this prefix match is
        // case-sensitive.
        Assert.Equal(["part1", "part2", "part10", "partner", "partA", "part"], Names(TransformUtils.FindAll("part", tile, true)));
        Assert.Equal(["partner", "part10", "part2", "partA", "part1", "part"], Names(TransformUtils.FindAll("part", tile, false)));
        Assert.Null(TransformUtils.FindAll("", tile, false));
    }

    [Fact]
    public void Missing_objects_cost_nothing_but_a_line_where_one_is_promised()
    {
        using var log = new LoggedLines();
        var gone = new SceneObject("gone");
        SceneObject.Destroy(gone);
        // Calls on a destroyed object return quietly, with null from GetChildren and true from
        // IsBarren; only FindAll below writes an error line.
        TransformUtils.Set(gone, 5);
        TransformUtils.Hide(gone.Transform);
        TransformUtils.MoveX(gone, 1, true);
        Assert.Null(TransformUtils.GetChildren(gone));
        Assert.True(TransformUtils.IsBarren(gone));
        Assert.Empty(log.Take());
        Assert.Null(TransformUtils.FindAll("part", gone, true));
        Assert.Equal(["TFUT: ERROR: Null transform passed to FindAll"], log.Take());
        Assert.Null(TransformUtils.Find("any", Tree("alone")));
        Assert.Equal(["Woo"], log.Take());
    }

    [Fact]
    public void Children_are_all_active_ones_below()
    {
        var root = Tree("root", "a/b", "c/d");
        TransformUtils.Find("c", root)!.Object.SetActive(false);
        Assert.Equal(["a", "b"], Names(TransformUtils.GetChildren(root)));
        // Nothing of the asked type gives an empty result, whereas no active child at all gives
        // null, as the last check shows.
        Assert.Empty(TransformUtils.GetChildrenAs<Camera>(root)!);
        root.GetChild(0).Object.SetActive(false);
        Assert.Null(TransformUtils.GetChildren(root));
    }

    /// <summary>
    /// Hiding subtracts 100,000 from X and showing adds it back. Floats of that size step by 1/128,
    /// so 0.1 returns as 0.1015625. An X of -50,000 is left alone by both calls.
    /// </summary>
    [Theory]
    [InlineData(3, -99997, 3)]
    [InlineData(0.1f, -99999.8984375f, 0.1015625f)]
    [InlineData(-50000, -50000, -50000)]
    public void Hidden_objects_are_moved_away_once_and_stay_active(float x, float hidden, float shown)
    {
        var t = Tree("part");
        TransformUtils.SetX(t, x);
        TransformUtils.Hide(t);
        // The second call must see that the object is already hidden, or X would drop by another
        // 100,000.
        TransformUtils.Hide([t]);
        Assert.Equal((hidden, true), (t.LocalPosition.X, t.Object.Active));
        TransformUtils.Show([t.Object]);
        TransformUtils.Show(t);
        Assert.Equal(shown, t.LocalPosition.X);
    }

    /// <summary>
    /// The child starts at world (1, 1, 1) below a parent at X 2, so a local X of 5 ends at world
    /// 7. With a 3-vector, SetXY and MoveYZ both read its y and z: SetXY writes 2 and 3 to X and Y,
    /// while MoveYZ adds 1 and 2 to Y and Z.
    /// </summary>
    public static TheoryData<string, Action<Transform>, Vector3> Placements => new()
    {
        { "both", t => TransformUtils.SetXZ(t, 7), new(7, 1, 7) },
        { "y and z of a 3-vector", t => TransformUtils.SetXY(t, new Vector3(1, 2, 3)), new(2, 3, 1) },
        { "x and y of a 2-vector", t => TransformUtils.SetYZ(t, new Vector2(4, 5)), new(1, 4, 5) },
        { "world below a parent", t => TransformUtils.SetX(t, 5), new(5, 1, 1) },
        { "local below a parent", t => TransformUtils.SetX(t, 5, true), new(7, 1, 1) },
        { "one amount", t => TransformUtils.MoveXY(t, 2), new(3, 3, 1) },
        { "named components", t => TransformUtils.MoveYZ(t, new Vector3(7, 1, 2)), new(1, 2, 3) },
        { "against", t => TransformUtils.Move(t, 1, 2, 3, false, true), new(0, -1, -2) },
    };

    [Theory]
    [MemberData(nameof(Placements))]
    public void Placing_keeps_the_axes_that_are_not_named(string how, Action<Transform> place, Vector3 expected)
    {
        var child = Tree("parent", "child").GetChild(0);
        child.Parent!.LocalPosition = new Vector3(2, 0, 0);
        child.Position = Vector3.One;
        place(child);
        Assert.True(expected == child.Position, $"{how}: {child.Position}");
    }

    /// <summary>
    /// Scale methods multiply, so 2 twice gives 4, while SetScale methods replace. ScaleXZ takes x
    /// and y of its vector, 2 and 3. After Freeze the scale is still 3, since ScaleX by 2 ends at
    /// 6.
    /// </summary>
    public static TheoryData<string, Action<Transform>, Vector3> Sizes => new()
    {
        { "x and y of a 3-vector", t => TransformUtils.ScaleXZ(t, new Vector3(2, 3, 4)), new(2, 1, 3) },
        { "twice", t => { TransformUtils.Scale(t, 2); TransformUtils.Scale(t, 2); }, new(4) },
        { "mirrored", t => TransformUtils.Scale(t, 2, true), new(-2) },
        { "replaced", t => TransformUtils.SetScaleY(t, 0.5f, true), new(1, -0.5f, 1) },
        { "reset", t => { TransformUtils.SetScale(t, 3); TransformUtils.Freeze(t); TransformUtils.ScaleX(t, 2); }, new(6, 3, 3) },
    };

    [Theory]
    [MemberData(nameof(Sizes))]
    public void Scaling_works_on_the_local_scale(string how, Action<Transform> scale, Vector3 expected)
    {
        var t = Tree("sized");
        scale(t);
        Assert.True(expected == t.LocalScale, $"{how}: {t.LocalScale}");
    }

    [Fact]
    public void A_speed_moves_by_the_smoothed_frame_time()
    {
        var t = Tree("runner");
        TransformUtils.SpeedX(t, 10, false, true);
        // The final true reverses the direction, and the distance is 10 times the smoothed frame
        // time.
        Assert.Equal(-10 * Time.Smooth, t.Position.X);
    }

    /// <summary>
    /// The factor is the screen's width / height divided by the reference ratio: 1080 / 2340 is
    /// 0.4615, and over 0.5625 that is 0.8205. Only X is scaled by it.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 1)]
    [InlineData(1080, 2340, 0.8205128f)]
    public void A_corner_moves_with_the_shape_of_the_screen(int width, int height, float factor)
    {
        var (w, h) = (Screen.Width, Screen.Height);
        var t = Tree("button");
        t.LocalPosition = new Vector3(100, 20, 0);
        Screen.SetSize(width, height);
        TransformUtils.SetRelativeToCorner(t, 0.5625f);
        // The screen size is shared state, so it is put back before the asserts, which could end
        // the test early.
        Screen.SetSize(w, h);
        Assert.Equal(100 * factor, t.LocalPosition.X, 4);
        Assert.Equal(20, t.LocalPosition.Y);
    }
}
