
/*
 * Checks the poses and states that TileAnimator gives to tiles as the ball comes near, mostly on
 * short paths from Lay. A test rolls the ball to an exact spot, since the poses follow from its
 * distance, and then reads the model's transforms or asks path.Kills. Ground that crumbles or
 * moves needs a touch first, which the test makes by calling Fragment or Move on the tile. Models
 * come from static pools, so each path is disposed to give them back, and a test that damages one
 * repairs it before that.
 */
namespace Fivelane.Tests;

public class TileAnimatorTests
{
    const string Ground = "1,1,1,1,1";

    /// <summary>The given rows, the last one nine rows ahead of the start, with plain ground around them.</summary>
    static TestPath Lay(int world, params string[] rows) =>
        new(world, [.. Enumerable.Repeat(Ground, 12), .. rows.Select(r => r.Replace(' ', ',')), .. Enumerable.Repeat(Ground, 8), "182,1,1,1,1"]);

    /// <summary>
    /// Lay puts a closing row and eight plain ones nearest to the ball, as rows 0 to 8, so the last
    /// row given is row 9 and the one before it row 10.
    /// </summary>
    static Tile Only(TestPath path, int column = 2) => path[9, column];

    /// <summary>Above the path, where the player sees it.</summary>
    static float Height(Transform part) => -part.Position.Z;

    [Fact]
    public void Hazards_stand_where_they_kill_when_the_ball_is_there()
    {
        using var path = Lay(1, "106 9 10 1 105", "42 1 42 1 42");
        path.Complaints(); // so many rollers side by side are worth a line to the level's maker
        path.Roll(9.5f);
        // The ball is at the middle of row 9, and each roller is within its own lane at that
        // moment: 2.813 lies between 2 and 3, the bounds of column 2.
        int[] columns = [0, 2, 4];
        Assert.Equal([0.718f, 2.813f, 4.475f], columns.Select(c => MathF.Round(path[9, c].AnimTransform!.Position.X, 3)));
        Assert.Equal([true, true, true], columns.Select(c => path.Kills(9, c)));
        path.Roll(10.5f);
        Assert.Equal(0, Height(path[10, 1].AnimTransform!), 2); // the crusher is down,
        Assert.Equal(1.78f, Height(path[10, 2].AnimTransform!), 2); // the safe one up
        Assert.Equal(0, path[10, 0].AnimTransform!.LocalAngles.Z, 1); // hammers lie to the right
        Assert.Equal(146, path[10, 4].AnimTransform!.LocalAngles.Z, 1); // or, in mirror image, to the left
        Assert.Empty(path.Complaints());
    }

    [Fact]
    public void A_hazard_far_behind_leaves_its_model_to_the_next_one()
    {
        const string eye = "1,1,455,1,1";
        // Eyes stand in rows 6, 9, 12, 15, 18, 21 and 51. The seventh can get a model only if the
        // one in row 6, long passed, gives its own up, and that tile must then stop killing.
        string[] level = [.. Enumerable.Range(0, 60).Select(row => row is 51 or < 22 and > 4 && row % 3 == 0 ? eye : Ground)];
        level[0] = "182,1,1,1,1";
        using var path = new TestPath(40, [.. level.Reverse()]); // one eye more than there are models
        path.Roll(48);
        Assert.True(path[51, 2].newAnimTrasFromAnimation!.Object.Active);
        Assert.False(path.Kills(6, 2)); // nobody dies of what nobody sees
    }

    /// <summary>
    /// Both runs go from 3 to 6, one in about 360 small steps and the other in 9. Place takes the
    /// ball back to 3 for the second, so this also shows that nothing is left over from the first.
    /// </summary>
    [Fact]
    public void The_pose_depends_on_the_distance_alone()
    {
        using var path = Lay(1, "21 106 41 9 45");
        var slow = Poses(0.5f);
        var fast = Poses(20);
        Assert.Equal(slow, fast);

        string[] Poses(float speed)
        {
            path.Place(2.5f, 3);
            path.Roll(6, speed: speed);
            return [.. Enumerable.Range(0, 5).Select(c => path[9, c].AnimTransform!).Select(t => $"{t.LocalPosition:F3} {t.LocalAngles:F2}")];
        }
    }

    [Fact]
    public void A_riser_comes_up_part_by_part_and_leaves_the_registry()
    {
        using var path = Lay(1, "1 1 21 1 1");
        var parts = Only(path).AnimPartTransforms;
        float[] sunk = [.. parts.Select(Height)];
        path.Roll(9 - 4.15f); // half-way
        // At 4.85 the last part has risen by 0.3125, a quarter of its final 1.25, while the first
        // has yet to start. Heights are measured from the sunk pose, so the model's own offsets
        // don't matter.
        Assert.Equal((0, 0.3125f), (Height(parts[0]) - sunk[0], MathF.Round(Height(parts[^1]) - sunk[^1], 4)));
        path.Roll(8);
        Assert.Equal([0.625f, 1.25f], parts.Zip(sunk, (part, from) => MathF.Round(Height(part) - from, 3)));
        // Once the riser is up there is nothing left to animate, and row 9 must be listed as
        // empty.
        Assert.Contains("EMPTY - Row: 0, 9", TileAnimator.ListAnimatedTiles());
    }

    [Fact]
    public void Crumbling_ground_falls_with_its_section()
    {
        using var path = Lay(1, "1 3 3 3 1", "1 3 3 3 1");
        // The six tiles are columns 1 to 3 of rows 9 and 10: i = 4 is row 10, column 2. Only the
        // tile in row 9, column 2 is touched, yet they must all change.
        var section = Enumerable.Range(0, 6).Select(i => path[9 + i / 3, 1 + i % 3]).ToArray();
        path.Roll(9.1f);
        Only(path).Fragment(9.1f, false);
        Assert.All(section, t => Assert.Same(
            MaterialManager.Materials[MaterialKind.FragileActive], t.GeoTransform!.GetComponent<Renderer>()!.SharedMaterial));
        path.Roll(10.4f);
        Assert.All(section, t => Assert.False(t.IsFallen));
        // The middle of row 9 is 9.5, so the fall is due at 10.5; the checks at 10.4 and 10.6
        // close in on it from both sides.
        path.Roll(10.6f); // a row further than the tile's middle
        Assert.All(section, t => Assert.True(t.IsFallen));
        path.Roll(13);
        // Z grows downwards here, so 2 to 5 means below the path.
        Assert.All(section, t => Assert.InRange(t.GeoTransform!.Position.Z, 2, 5));
        Assert.Equal((false, false), (path[9, 0].IsFallen, path[11, 2].IsFallen));
    }

    [Fact]
    public void A_mover_carries_its_section_along_and_sets_off_the_automatic_one_it_meets()
    {
        using var path = Lay(1, "0 0 72 0 0", "81 64 0 0 0");
        // The mover goes from column 1 to 2 and takes the tile of column 0 with it to column 1. In
        // row 10 it meets the 72, which sets off by itself.
        Tile mover = path[9, 1], next = path[10, 2];
        path.Roll(9.1f);
        mover.Move(9.1f);
        Assert.Equal((true, true, true), (path[9, 2].IsMoveReplaced, mover.IsActivated, next.IsActivated));
        path.Roll(10.2f);
        Assert.Equal(2.5f, mover.GeoTransform!.Position.X, 2);
        Assert.InRange(next.GeoTransform!.Position.X, 2.6f, 3.4f); // it follows a little later
        // The flags belong to cells, not to models: column 0 is now empty, while 1 and 2 hold the
        // two tiles that moved in.
        Assert.Equal((true, false, false), (path[9, 0].IsAirbourne, path[9, 1].IsAirbourne, path[9, 2].IsAirbourne));
        // The pickup came along from column 0. It is taken in the cell where it now lies, but the
        // score is marked on the tile that owns it.
        Assert.True(path[9, 1].HasFakePickup);
        path[9, 1].TryPickup(true, false, null);
        path.Roll(12);
        Assert.True(path[9, 0].IsScored); // it counts where it came from
    }

    [Fact]
    public void One_touch_sets_off_all_arrows_of_a_floor()
    {
        using var path = Lay(1, "64 64 64 0 0");
        path.Roll(9.1f);
        path[9, 1].Move(9.1f);
        Assert.All([0, 1, 2], column => Assert.True(path[9, column].IsActivated, $"column {column}"));
    }

    [Fact]
    public void A_laser_heats_its_column_back_to_the_start_of_its_segment()
    {
        // The lower segment fills rows 0 to 3, and the laser's own begins in row 4. The heat must
        // therefore cover rows 4 to 7 and stop there, although the column goes on towards the
        // ball.
        using var path = new TestPath(1, Ground, Ground, "1,1,165,1,1", Ground, Ground, "182,1,1,1,1", Ground, Ground, Ground, "182,1,1,1,1");
        path.Roll(1.9f); // the laser is in row 7: it charges, and fires at five rows
        Assert.Equal("", Hot());
        path.Roll(2.1f);
        Assert.Equal("4567", Hot());
        Assert.False(path.Kills(6, 2, jumping: true));
        Assert.False(path.Kills(6, 1));
        var light = path[7, 2].AdditionTransform!.Object.GetComponentBelow<HeatTrail>()!.Beams;
        // A beam's position less its length is where it ends, which is the near edge of row 4.
        Assert.All(light, beam => Assert.Equal(4, beam.Transform.Position.Y - beam.Size.Y, 2)); // and shines no further

        string Hot() => string.Concat(Enumerable.Range(0, 8).Where(r => path[r, 2].dangerType == TileAdditionType.Heat && path.Kills(r, 2)));
    }

    [Fact]
    public void Tilting_tiles_lean_as_one_plate_and_come_level_before_the_ball()
    {
        using var path = Lay(10, "1 154 154 154 1");
        path.Roll(1);
        Transform left = path[9, 1].GeoTransform!, middle = Only(path).GeoTransform!, right = path[9, 3].GeoTransform!;
        // The outer tiles' middles are 2 apart, so a lean of 30 degrees puts them 2 * sin 30 = 1
        // apart in height, with the middle tile half-way between.
        Assert.Equal(MathF.Sin(MathF.PI / 6) * 2, MathF.Abs(left.Position.Z - right.Position.Z), 3);
        Assert.Equal(0, left.Position.Z + right.Position.Z - 2 * middle.Position.Z, 3);
        path.Roll(5.1f);
        // Almost four rows before the ball arrives the plate is flat, and the left tile is back at
        // 1.5, the middle of its column.
        Assert.Equal((0, 0, 1.5f), (MathF.Round(left.Position.Z, 3), MathF.Round(right.Position.Z, 3), MathF.Round(left.Position.X, 3)));
    }

    [Fact]
    public void A_prop_that_was_paused_moves_again_when_its_model_comes_back()
    {
        ClipPlayer player;
        using (var path = Lay(23, "1 1 289 1 1"))
        {
            path.Roll(1);
            player = Only(path).newAnimTrasFromAnimation!;
            Assert.True(player.IsPlaying);
            TileAnimator.AnimationPause(true);
            double held = player.Current!.Time;
            FrameLoop.Step(0.05);
            Assert.Equal(held, player.Current.Time);
        } // left without resuming
        // The pool hands out its models in turn, so paths are laid and dropped until the same
        // player comes round; the limit keeps a lost one from looping for ever.
        for (int use = 0; use < 200; use++)
        {
            using var again = Lay(23, "1 1 289 1 1");
            if (!ReferenceEquals(player, Only(again).newAnimTrasFromAnimation)) continue; // the pool has more of them
            // It comes back at rest, and must start again once the ball rolls, although the pause
            // was never lifted.
            Assert.False(player.IsPlaying);
            again.Roll(1);
            Assert.True(player.Current!.Time > 0);
            return;
        }
        Assert.Fail("The model never came back");
    }

    [Fact]
    public void A_broken_model_costs_its_own_tile_only()
    {
        using var path = Lay(1, "1 45 81 45 106");
        var parts = Only(path, 1).AnimPartTransforms;
        var part = parts[0];
        // The missing part makes the animation of column 1 fail, which must be told once and not
        // in each frame.
        parts[0] = null!;
        path.Roll(9.5f);
        parts[0] = part; // the model goes back to its pool
        Assert.Single(path.Complaints());
        // Columns 1 and 3 hold the same code. The broken one spares a leaping ball that its twin
        // kills, and the hazard in column 4, further on in the row, still works.
        Assert.Equal((false, true, true), (path.Kills(9, 1, jumping: true), path.Kills(9, 3, jumping: true), path.Kills(9, 4)));
    }

    [Fact]
    public void A_rolling_ball_makes_no_garbage()
    {
        using var path = Lay(1, "21 106 41 9 45", "29 25 27 81 165");
        path.Roll(3);
        Log.Enabled = false; // its lines are for whoever debugs
        for (int i = 0; i < 3; i++) path[9, 4].PlayAltSound(); // voices are kept, once they were needed
        TileAnimator.UpdateAnimation();
        long before = GC.GetAllocatedBytesForCurrentThread();
        // The ball is placed by hand instead of rolled, so that only TileAnimator is measured and
        // not the new rows. What allocates just once, such as the voices, has to happen before the
        // first reading, for the two must be equal to the byte.
        for (float y = 3; y < 12; y += 0.1f)
        {
            path.Place(2.5f, y);
            TileAnimator.UpdateAnimation();
        }
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
