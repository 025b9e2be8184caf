/*
 * Checks the roles a ball can wear: their powers, trial counts, trails and mirrored double. Most
 * tests run inside Device.Once, put a role on through Wear, start rolling and then call KillBall
 * or send events to see what the role does. The worn role and the stored preferences are static
 * state, so they have to be set before the path is opened. Trials and RowOf read back what a run
 * has stored for a role.
 */
using Fivelane.Levels;

namespace Fivelane.Tests;

public class RoleTests
{
    /// <summary>
    /// DefaultBall is left out because it is the plain ball without a role.
    /// </summary>
    public static TheoryData<RoleKind> Characters => [.. Enum.GetValues<RoleKind>().Where(r => r != RoleKind.DefaultBall)];

    [Theory]
    [MemberData(nameof(Characters))]
    public void A_careful_player_finishes_a_world_in_any_role(RoleKind role) => Device.Once(role, static (game, role) =>
    {
        BallDataModule.WornRole = role;
        var made = new List<string>(); // a few frames' worth is what the runtime makes once
        // The callback takes the place of a plain step, so the bytes counted are those of exactly
        // one frame on this thread.
        var flight = game.Pilot(1, Wishes.Gems, () =>
        {
            Log.Enabled = false; // its lines take some
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            // The first five seconds and the time after the goal are not counted, since starting
            // and finishing may allocate.
            if (GameManager.PlayTime > 5 && bytes > 0 && !FinishManager.GoalReached) made.Add($"{bytes} in row {Ball.RowNum}");
        });
        Assert.Equal((role, null), (GameManager.theBall!.m_ballBase!.info.roleKind, flight.Ball.Death));
        Assert.True(FinishManager.GoalReached);
        Assert.True(made.Count < 10, string.Join(", ", made));
    });

    /// <summary>The first run with a role always has its power.</summary>
    [Theory]
    [InlineData(RoleKind.ShieldBall, true)]
    [InlineData(RoleKind.Basketball, false)]
    [InlineData(RoleKind.MummyBall, true)]
    [InlineData(RoleKind.EyeBall, false)]
    [InlineData(RoleKind.MechanicsBall, false)]
    [InlineData(RoleKind.SnowBall, false)]
    [InlineData(RoleKind.SoundBall, true)]
    [InlineData(RoleKind.ClownBall, true)]
    [InlineData(RoleKind.FootBall, false)]
    [InlineData(RoleKind.SorrelBall, true)]
    [InlineData(RoleKind.NanguaBall, true)]
    public void A_power_takes_the_first_hit_and_what_follows_at_once(RoleKind role, bool hasPower) =>
        Device.Once(((int)role, hasPower), static (game, of) =>
    {
        // The lambda is static and can capture nothing, so role and flag travel in the tuple.
        var (role, hasPower) = ((RoleKind)of.Item1, of.hasPower);
        Wear(game, role);
        game.StartRolling();
        game.Run(1);
        GameManager.KillBall(TileAdditionType.Riser, false);
        Assert.Equal(!hasPower, GameManager.GameOver);
        // The power covers a hit 0.6 seconds after the first but no longer one at 0.8 seconds, so
        // it lasts somewhere between the two.
        if (hasPower)
        {
            game.Run(0.6);
            GameManager.KillBall(TileAdditionType.Riser, false);
            Assert.False(GameManager.GameOver);
            game.Run(0.2);
            GameManager.KillBall(TileAdditionType.Riser, false);
            Assert.True(GameManager.GameOver);
        }
        game.Run(0.5); // its end is played
        // The run counts as one trial whether it took one kill or three to end it.
        Assert.Equal(1, Trials(role));
    });

    [Fact]
    public void The_feather_hovers_over_the_first_gap_only() => Device.Once(static game =>
    {
        // Rows 12 and 13 lie side by side and are crossed as one gap. Row 30 is the second gap,
        // where the ball has to fall.
        Wear(game, RoleKind.FloatBall, (12, "0,0,0,0,0"), (13, "0,0,0,0,0"), (30, "0,0,0,0,0"));
        game.StartRolling();
        game.RollTo(20);
        Assert.False(GameManager.GameOver);
        game.RunUntil(() => GameManager.GameOver);
        Assert.Equal((BallState.Falling, 30), (GameManager.theBall!.state, (int)Ball.Position.Y));
    });

    [Theory]
    [InlineData("1", false)]
    [InlineData("2", true)]
    public void What_luck_decided_holds_until_the_ball_rolls(string drawn, bool hasPower) => Device.Once((drawn, hasPower), static (game, of) =>
    {
        // One trial on record means this is no longer the first run, which would have the power
        // whatever was drawn.
        PrefsStore.SetNumber(RowOf(RoleKind.MummyBall).TrialCountKey, 1);
        PrefsStore.SetValue(PrefsKey.KEY_MUMMYBALL_PROBABILITY, of.drawn);
        Wear(game, RoleKind.MummyBall);
        // The second round looks again after the same role was chosen once more, which must not
        // draw anew.
        for (int again = 0; again < 2; again++)
        {
            Assert.Equal(of.hasPower, GameManager.theBall!.m_ballBase!.HasPassiveShield);
            EventCenter.Send(LocalMessageType.CC_CHANGE_BALL, RoleKind.MummyBall);
        }
        game.StartRolling();
        // Rolling uses the draw up, and the stored value goes back to "0".
        Assert.Equal("0", PrefsStore.GetValue(PrefsKey.KEY_MUMMYBALL_PROBABILITY, ""));
    });

    /// <summary>What each role shows of its power, its double shows too.</summary>
    [Theory]
    [MemberData(nameof(Characters))]
    public void The_double_runs_mirrored_and_goes_with_the_run(RoleKind role) => Device.Once(role, static (game, role) =>
    {
        Wear(game, role);
        game.StartRolling();
        var ball = GameManager.theBall!;
        ball.ShowCloneBall();
        game.Run(0.5);
        var copy = Scene.Find("CloneBall")!;
        // Mirrored about the middle of the path: with five columns, a ball at 1.5 has its double
        // at 3.5.
        Assert.Equal(TileBoard.ColumnCount - Ball.Position.X, copy.Transform.Position.X, 0.01f);
        // A jump and a hit while the double is there take both through the role's effects before
        // the double is destroyed.
        ball.Jump(null, true);
        game.Run(0.3);
        GameManager.KillBall(TileAdditionType.Riser, false);
        game.Run(0.3);
        ball.DestroyCloneBall();
        game.Step();
        Assert.False(copy.Exists());
    });

    [Fact]
    public void Each_role_leaves_a_trail_of_its_own_and_the_plain_ball_the_worlds() => Device.Once(static game =>
    {
        game.OpenPath();
        var trail = GameManager.theBall!.Object.GetComponentBelow<WorldTrail>()!;
        var worlds = (trail.Material, trail.Color);
        var colors = new HashSet<Color>();
        // GetValues sorts by number, so this order needs DefaultBall to have the lowest one. Only
        // then does the last comparison see the plain ball's trail.
        foreach (var role in Enum.GetValues<RoleKind>().Reverse()) // ends with the plain ball
        {
            EventCenter.Send(LocalMessageType.CC_CHANGE_BALL, role);
            // Add answers false for a color already seen, so two roles with the same color fail
            // here under the second one's name.
            Assert.True(colors.Add(trail.Color), role.ToString());
        }
        Assert.Equal(worlds, (trail.Material, trail.Color));
    });

    [Fact]
    public void A_ball_that_comes_back_keeps_the_role_it_was_lent() => Device.Once(static game =>
    {
        game.OpenPathIn(28);
        game.StartRolling();
        game.RunUntil(() => FinishManager.ProgressPercentage > 10, 120);
        // These messages lend the ball a role without wearing it: after the revival the ball is a
        // Basketball while WornRole still says DefaultBall.
        for (int death = 0; death < 3; death++) EventCenter.Send(LocalMessageType.CC_RECORD_TEST_BALL, RoleKind.Basketball);
        GameManager.KillBall(TileAdditionType.Riser, false);
        game.Revive(EArchivingType.InSitu);
        Assert.Equal((RoleKind.Basketball, RoleKind.DefaultBall), (GameManager.theBall!.m_ballBase!.info.roleKind, BallDataModule.WornRole));
    });

    static void Wear(TestGame game, RoleKind role, params (int Row, string Tiles)[] path)
    {
        // Has to come before OpenPath, so that the path opens with the ball already in this role.
        BallDataModule.WornRole = role;
        game.OpenPath(path);
        game.Run(1.5); // until it has shown whether its power is there
    }

    /// <summary>
    /// The number of a role is also its id in the ball table. A role without a row there would fail
    /// at the first use of the result.
    /// </summary>
    static BallRow RowOf(RoleKind role) => Singleton<TableRegistry>.Instance.GetBallTable().GetById((int)role)!;
    static int Trials(RoleKind role) => PrefsStore.GetNumber(RowOf(role).TrialCountKey, 0);
}
