/*
 * Checks the TransformUtils methods that turn, align, measure, reparent and copy objects. Most
 * tests build small trees with the inherited Tree helper, place objects by hand, make a call and
 * compare positions or angles, often through Near. Angles are in degrees with X as pitch, where up
 * is negative, and Y as heading. Several tests make a second call on the same objects, so the
 * order of steps within them matters.
 */
namespace Fivelane.Tests;

public class TransformPoseTests : TestScene
{
    [Fact]
    public void Looking_up_ahead_gives_minus_45_and_points_there()
    {
        // Up 1 and ahead 1 is a slope of 45 degrees, and looking up counts as negative pitch.
        Near(new(-45, 0, 0), TransformUtils.GetLookAt(default, default, new(0, 1, 1), 1));
        var (viewer, target) = (Tree("viewer"), Tree("target"));
        target.Position = new Vector3(3, 4, 5);
        TransformUtils.LookAt(viewer, target);
        Near(Vector3.Normalize(target.Position), viewer.Forward);
        Assert.Equal(0, TransformUtils.GetLookAtXY(viewer, target).Y, 3);
    }

    [Theory]
    [InlineData(0, 1, 0, -90, 30)]
    [InlineData(0, -2, 0, 90, 30)]
    [InlineData(1, 0, -1, 0, 45)]
    [InlineData(3.1f, 0, 0, 0, 90)]
    public void Every_direction_has_an_angle(float x, float y, float z, float pitch, float heading)
    {
        var viewer = Tree("viewer");
        // The viewer starts turned by 30, so a heading of 45 or 90 can only come from the call.
        viewer.LocalAngles = new Vector3(0, 30, 0);
        TransformUtils.LookFromTo(viewer, Vector3.Zero, new Vector3(x, y, z), 1);
        // Straight up or down a heading can't be read back from the object.
        if (MathF.Abs(pitch) == 90) Near(new Vector3(0, MathF.Sign(y), 0), viewer.Forward);
        else Near(new Vector3(pitch, heading, 0), viewer.WorldAngles);
    }

    [Fact]
    public void A_half_look_needs_one_parent_and_starts_from_where_it_looks()
    {
        var (viewer, target) = (Tree("viewer"), Tree("target"));
        target.Position = new Vector3(1, 0, 0);
        TransformUtils.LookAt(viewer, target, 0.5f);
        TransformUtils.LookAt(viewer, target, 0.5f);
        Assert.Equal("viewer's Parent", viewer.Parent!.Name);
        Assert.Null(viewer.Parent.Parent);
        // The target is at heading 90. Two half looks still end at 45 rather than 67.5, so the
        // second doesn't build on the first, and it reuses the parent that the first one made.
        Assert.Equal(45, viewer.WorldAngles.Y, 3);
    }

    /// <summary>
    /// The rows fit atan(a / b), plus 180 when b is positive: (1, 1) gives 45 + 180 = 225 and (1,
    /// -1) gives -45. When b is 0, a positive a gives -90 and otherwise the result is 90, also for
    /// (0, 0).
    /// </summary>
    [Theory]
    [InlineData(0, -1, 0)]
    [InlineData(0, 1, 180)]
    [InlineData(1, 0, -90)]
    [InlineData(-1, 0, 90)]
    [InlineData(0, 0, 90)]
    [InlineData(1, 1, 225)]
    [InlineData(1, -1, -45)]
    public void Headings_go_from_minus_90_to_270(float a, float b, float heading) =>
        Assert.Equal(heading, TransformUtils.GetLookAtAngle(a, b), 3);

    [Fact]
    public void Aligning_takes_the_pose_or_one_coordinate()
    {
        using var log = new LoggedLines();
        var (parent, reference) = (Tree("parent", "o"), Tree("reference"));
        var o = parent.GetChild(0);
        // The distant parent makes local and world positions differ widely, so an alignment that
        // mixed them up would show.
        parent.LocalPosition = new Vector3(-1000, -1000, 0);
        (reference.LocalPosition, reference.LocalAngles) = (new Vector3(1, 2, 3), new Vector3(0, 0, 90));
        TransformUtils.Align(o, reference);
        Near(reference.Position, o.Position);
        Assert.Equal((90, parent), (MathF.Round(o.WorldAngles.Z), o.Parent));
        // Only Z is taken, 3 from the reference, and the 2 is added to give 5, although the axis
        // is given as -1.
        TransformUtils.Align(o, reference, new Vector3(0, 0, -1), 2);
        Assert.Equal(5, o.Position.Z);
        Assert.Empty(log.Take());
        // Two named axes are refused with one line, and the object stays where it was.
        TransformUtils.Align(o, reference, new Vector3(1, 1, 0));
        Assert.StartsWith("Error EXV - recieved unexpected value for 'alignOnly Vector'", Assert.Single(log.Take()));
        Assert.Equal(5, o.Position.Z);
        // With keepParent the object becomes a child of the reference, with a zero local position
        // and no rotation of its own.
        TransformUtils.Align(o, reference, keepParent: true);
        Assert.Equal((reference, Vector3.Zero, Quaternion.Identity), (o.Parent, o.LocalPosition, o.LocalRotation));
    }

    [Fact]
    public void Distances_tell_a_missing_object()
    {
        var (a, b) = (Tree("a"), Tree("b"));
        b.Position = new Vector3(3, 5, -4);
        // The distance is absolute by default, 3, and signed as a minus b with false, -3. A
        // missing object gives -1 here, but 0 from DistanceXY below.
        Assert.Equal((3, -3, -1), (TransformUtils.DistanceX(a, b), TransformUtils.DistanceX(a, b, false), TransformUtils.DistanceX(a, default)));
        Assert.Equal((5, 0), (TransformUtils.DistanceXZ(a, b), TransformUtils.DistanceXY(default, b)));
        Assert.Equal(new Vector3(3, 0, 4), TransformUtils.DistanceXandZ(a, b));
        // The 2 is measured along Z, not along the slanted line: at pitch 45 the drop is also 2,
        // where a line of length 2 would give about 1.41 each.
        Near(new(0, -2, 2), TransformUtils.GetPositionBefore(default(Vector3), new(45, 0, 0), 2));
        TransformUtils.RotateAroundXY(b, 0, 0, 90);
        // A quarter turn about the origin takes (3, 5) to (-5, 3) and leaves Z at -4.
        Near(new(-5, 3, -4), b.Position);
    }

    [Fact]
    public void Parents_change_places_and_pass_on_what_is_below_them()
    {
        using var log = new LoggedLines();
        var (left, right) = (Tree("left", "old/a/b", "old/c"), Tree("right", "new"));
        var (old, young) = (left.GetChild(0), right.GetChild(0));
        TransformUtils.SwitchParents(old, young);
        Assert.Equal((right, left), (old.Parent, young.Parent));
        // The children don't travel with "old": they pass to the object that takes its place under
        // "left".
        Assert.Equal(["a", "b", "c"], Names(young.Children));
        Assert.Equal(0, old.ChildCount);
        Assert.Empty(log.Take());
        TransformUtils.TransferChildren(young, default);
        Assert.Equal(["Error NUL - recieved null Transform-type variable named 'newParent'"], log.Take());
    }

    [Fact]
    public void A_duplicate_stands_beside_its_source()
    {
        var source = Tree("parent", "o").GetChild(0);
        (source.LocalPosition, source.LocalScale) = (new Vector3(1, 2, 3), new Vector3(2));
        var copy = TransformUtils.Duplicate(source, "twin")!;
        Assert.Equal(("twin", source.Parent, source.LocalPosition, source.LocalScale), (copy.Name, copy.Parent, copy.LocalPosition, copy.LocalScale));
        // An empty name counts as none given, so the copy keeps the "(Clone)" suffix.
        Assert.Equal("o(Clone)", TransformUtils.Duplicate(source.Object, "")!.Name);
    }
}
