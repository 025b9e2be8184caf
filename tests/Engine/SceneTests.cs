/*
 * Checks the life of scene objects by small components that note what happens to them: the order
 * of callbacks, copies of templates, poses and angles, tasks, clips and tweens. Nothing moves by
 * itself; a test builds its objects, calls FrameLoop.Step with the seconds that shall pass, and
 * looks at the notes. The scene is shared, static state, so each test that builds objects in it
 * destroys them at its end.
 */
namespace Fivelane.Tests;

public class SceneTests
{
    /// <summary>
    /// Notes each callback in order. Update lets a test act, or throw, inside OnUpdate, and Other
    /// is a reference that copying has to redirect.
    /// </summary>
    sealed class Probe : Component
    {
        public List<string> Seen = [];
        public Probe? Other;
        public Action? Update;

        protected internal override void OnCreate() => Seen.Add("create");
        protected internal override void OnEnable() => Seen.Add("enable");
        protected internal override void OnStart() => Seen.Add("start");
        protected internal override void OnUpdate() { Seen.Add("update"); Update?.Invoke(); }
        protected internal override void OnDisable() => Seen.Add("disable");
        protected internal override void OnDestroy() => Seen.Add("destroy");
    }

    [Fact]
    public void A_component_starts_a_step_after_it_was_added_and_is_missing_once_destroyed()
    {
        var probe = new SceneObject("probe").AddComponent<Probe>();
        // The list is kept apart because the probe itself compares equal to null once its object
        // is destroyed.
        var seen = probe.Seen;
        Assert.Equal(["create", "enable"], seen);
        FrameLoop.Step(0.01);
        SceneObject.Destroy(probe.Object);
        Assert.True(probe == null);
        Assert.Null(Scene.Find("probe"));
        FrameLoop.Step(0.01);
        // The second step adds no update: the destroyed component gets only disable and destroy.
        Assert.Equal(["create", "enable", "start", "update", "disable", "destroy"], seen);
    }

    [Fact]
    public void A_throwing_update_costs_one_line_and_nothing_else()
    {
        var bad = new SceneObject("bad").AddComponent<Probe>();
        var good = new SceneObject("good").AddComponent<Probe>();
        bad.Update = () => throw new InvalidOperationException("on purpose");
        // Empties the log so that Single counts the lines of this one step.
        EngineLog.Clear();
        FrameLoop.Step(0.01);
        Assert.Single(EngineLog.Lines, l => l.Text.Contains("on purpose"));
        Assert.Contains("update", good.Seen);
        SceneObject.Destroy(bad.Object);
        SceneObject.Destroy(good.Object);
    }

    [Fact]
    public void A_copy_points_into_itself_and_is_set_up_before_its_first_callback()
    {
        var template = SceneObject.Template("pair");
        var a = template.AddComponent<Probe>();
        var b = new SceneObject("below", template).AddComponent<Probe>();
        a.Other = b;
        // Components on a template get no callbacks, not even create.
        Assert.Empty(a.Seen);
        var copy = SceneObject.Instantiate(template);
        Assert.Equal("pair(Clone)", copy.Name);
        // In the template Other points to the template's own child; in the copy it must point to
        // the copy's.
        Assert.Same(copy.Child("below")!.GetComponent<Probe>(), copy.GetComponent<Probe>()!.Other);
        SceneObject.Destroy(copy);
    }

    [Fact]
    public void Looking_up_ahead_gives_minus_45_and_points_there()
    {
        var o = new SceneObject("eye");
        o.Transform.LookAt(new Vector3(0, 1, 1));
        // Angles are given from 0 to 360, so 45 degrees upwards, which is -45, reads 315.
        Assert.Equal(315, o.Transform.LocalAngles.X, 3);
        Assert.True(Vector3.Distance(o.Transform.Forward, Vector3.Normalize(new Vector3(0, 1, 1))) < 1e-5f);
        SceneObject.Destroy(o);
    }

    [Theory]
    [InlineData(30, 200, 300)]
    [InlineData(350, 10, 354.3f)]
    [InlineData(90, 40, 0)]
    public void Angles_survive_the_way_there_and_back(float x, float y, float z)
    {
        // With X at 90, Y and Z turn about the same line and many pairs give one rotation; the
        // third case expects the whole turn in Y and 0 in Z.
        var back = Angles.FromRotation(Angles.ToRotation(x, y, z));
        Assert.Equal(x, back.X, 1);
        Assert.Equal(y, back.Y, 1);
        Assert.Equal(z, back.Z, 1);
    }

    [Fact]
    public void A_new_parent_keeps_the_world_pose()
    {
        var parent = new SceneObject("parent");
        parent.Transform.LocalPosition = new Vector3(-1000, -1000, 0);
        // A far and turned parent makes the child's local values differ clearly from its world
        // ones, so a missing conversion shows up.
        parent.Transform.LocalAngles = new Vector3(0, 0, 90);
        var child = new SceneObject("child");
        child.Transform.LocalPosition = new Vector3(1, 2, 3);
        child.Transform.SetParent(parent.Transform);
        Assert.True(Vector3.Distance(child.Transform.Position, new Vector3(1, 2, 3)) < 1e-3f);
        child.Transform.Position = new Vector3(2.5f, 7, 0);
        // Reads the place from the world matrix rather than from the property that was just set.
        Assert.True(Vector3.Distance(child.Transform.World.Translation, new Vector3(2.5f, 7, 0)) < 1e-3f);
        SceneObject.Destroy(parent);
    }

    sealed class Waiter : Component
    {
        public List<string> Seen = [];

        public IEnumerator<Wait> Steps()
        {
            Seen.Add("begin");
            yield return Wait.Seconds(0.05);
            Seen.Add("waited");
            yield return Wait.EndOfFrame;
            Seen.Add("end of frame");
        }
    }

    [Fact]
    public void A_task_runs_at_once_to_its_first_wait_and_ends_with_its_owner()
    {
        var waiter = new SceneObject("waiter").AddComponent<Waiter>();
        waiter.StartTask(waiter.Steps());
        Assert.Equal(["begin"], waiter.Seen);
        // 0.05 seconds are five steps of 0.01; the sixth leaves room for rounding.
        for (int i = 0; i < 6; i++) FrameLoop.Step(0.01);
        Assert.Equal(["begin", "waited", "end of frame"], waiter.Seen);
        waiter.StartTask(waiter.Steps());
        waiter.Object.SetActive(false);
        for (int i = 0; i < 10; i++) FrameLoop.Step(0.01);
        // Three notes from the first run and the second's "begin". The owner went inactive during
        // the wait, so nothing follows though twice its length passes.
        Assert.Equal(4, waiter.Seen.Count);
        SceneObject.Destroy(waiter.Object);
    }

    sealed class Door : Component
    {
        public bool? StillPlaying;

        public IEnumerator<Wait> Open(ClipPlayer player)
        {
            player.Play("open");
            // Waits exactly as long as the clip lasts, so both run out in the same frame, and the
            // task must look before the player stops.
            yield return Wait.Seconds(player.State("open")!.Length);
            StillPlaying = player.IsPlaying;
        }
    }

    /// <summary>
    /// Each step divides the half second evenly, into 30, 10 and 5 frames.
    /// </summary>
    [Theory]
    [InlineData(1 / 60d)]
    [InlineData(0.05)]
    [InlineData(0.1)]
    public void A_once_clip_still_plays_when_a_wait_of_its_length_is_over(double step)
    {
        var door = new SceneObject("door").AddComponent<Door>();
        var player = door.Object.AddComponent<ClipPlayer>();
        player.Add(new Clip("open", 0.5f, new ClipTrack("", ClipChannel.X, Curve.Straight(0, 0, 0.5f, 4))));
        door.StartTask(door.Open(player));
        while (door.StillPlaying is null) FrameLoop.Step(step);
        Assert.True(door.StillPlaying);
        FrameLoop.Step(step);
        Assert.False(player.IsPlaying);
        // The ended clip leaves the node at its last value, 4.
        Assert.Equal(4, door.Transform.LocalPosition.X, 2);
        SceneObject.Destroy(door.Object);
    }

    sealed class Opener : Component
    {
        public Probe? Found;
        public bool Ran;

        protected internal override void OnCreate()
        {
            // Finds something only if the whole tree has been copied before the first OnCreate
            // runs.
            Found = Object.GetComponentBelow<Probe>();
            StartTask(Steps());
            // Takes a child out of the tree while the tree is still being created; that child must
            // get its own callbacks nevertheless.
            Transform.Find("moved")!.SetParent(null);
        }

        IEnumerator<Wait> Steps()
        {
            yield return Wait.NextFrame;
            Ran = true;
        }
    }

    [Fact]
    public void A_component_that_is_created_with_its_tree_finds_what_lies_below_and_may_run_tasks()
    {
        var template = SceneObject.Template("screen");
        template.AddComponent<Opener>();
        new SceneObject("below", template).AddComponent<Probe>();
        new SceneObject("moved", template).AddComponent<Probe>();
        var copy = SceneObject.Instantiate(template);
        var opener = copy.GetComponent<Opener>()!;
        var moved = Scene.Find("moved")!;
        FrameLoop.Step(0.01);
        FrameLoop.Step(0.01);
        Assert.Equal("below", opener.Found?.Name);
        Assert.True(opener.Ran);
        Assert.Equal(["create", "enable", "start"], moved.GetComponent<Probe>()!.Seen[..3]);
        SceneObject.Destroy(copy);
        // It no longer hangs below the copy, so destroying the copy doesn't reach it.
        SceneObject.Destroy(moved);
    }

    [Fact]
    public void A_new_child_is_found_at_once_behind_a_destroyed_one_of_the_same_name()
    {
        var parent = new SceneObject("parent");
        SceneObject.Destroy(new SceneObject("row", parent));
        var fresh = new SceneObject("row", parent);
        // No step has run since Destroy, so Child has to pass over the destroyed row by itself.
        Assert.Same(fresh, parent.Child("row"));
        SceneObject.Destroy(parent);
    }

    [Fact]
    public void A_clip_turns_a_node_all_the_way_round()
    {
        var ball = new SceneObject("ball");
        var player = ball.AddComponent<ClipPlayer>();
        player.Add(new Clip("roll", 1,
            new ClipTrack("", ClipChannel.AngleX, Curve.Straight(0, 0, 1, 360)),
            new ClipTrack("", ClipChannel.AngleZ, Curve.Straight(0, 0, 1, 90))));
        player.Play("roll");
        for (int i = 1; i < 10; i++)
        {
            FrameLoop.Step(0.05);
            // A twentieth of the clip is 18 degrees about X and 4.5 about Z. From i = 6 on X is
            // past 90, where angles read back from a rotation can come out as another triple, so
            // the direction of Up is compared instead.
            var wanted = Vector3.Transform(Vector3.UnitY, Angles.ToRotation(18 * i, 0, 4.5f * i));
            Assert.True(Vector3.Distance(wanted, ball.Transform.Up) < 1e-3f, $"step {i}: {ball.Transform.Up} instead of {wanted}");
        }
        SceneObject.Destroy(ball);
    }

    [Fact]
    public void A_tween_that_another_one_s_end_switches_off_rests_at_once()
    {
        var (first, second) = (new SceneObject("first").AddComponent<PositionTween>(t => t.Duration = 0.05f),
            new SceneObject("second").AddComponent<PositionTween>(t => t.Duration = 0.05f));
        bool ended = false;
        // Both tweens last one step and would end in the same one; the first's end switches the
        // second off, whose own end must then stay silent.
        first.AddFinished(() => second.Object.SetActive(false));
        second.AddFinished(() => ended = true);
        for (int i = 0; i < 4; i++) FrameLoop.Step(0.05);
        Assert.False(ended);
        SceneObject.Destroy(first.Object);
        SceneObject.Destroy(second.Object);
    }

    [Fact]
    public void A_tween_that_was_told_to_play_while_it_was_inactive_plays_when_it_wakes()
    {
        var o = new SceneObject("line");
        o.SetActive(false);
        // StartsByItself is off, so only the PlayForward called while inactive can move the object
        // later.
        var tween = o.AddComponent<PositionTween>(t => (t.To, t.Duration, t.StartsByItself) = (Vector3.One, 0.05f, false));
        tween.PlayForward();
        o.SetActive(true);
        // 0.15 seconds are ample for a tween of 0.05.
        for (int i = 0; i < 3; i++) FrameLoop.Step(0.05);
        Assert.Equal(Vector3.One, o.Transform.LocalPosition);
        SceneObject.Destroy(o);
    }
}
