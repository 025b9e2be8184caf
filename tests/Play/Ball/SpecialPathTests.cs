/*
 * Puts special tiles into a path and checks where they take the ball. Each test opens a world with
 * a few rows replaced, rolls until the ball changes its state and then compares position, state
 * and GameOver once it rolls again. Tiles are written as numbers in the row's text, hence the
 * casts of TileVal to int. The special tile lies in the middle of the five columns, where the ball
 * rolls if nobody steers.
 */
namespace Fivelane.Tests;

public class SpecialPathTests
{
    [Theory]
    [InlineData(19, TileVal.EnemySuperJumper, 8)]
    [InlineData(25, TileVal.EnemySuperJumperFictitious, 6)]
    [InlineData(30, TileVal.BeanJump10Tile, 10)]
    [InlineData(34, TileVal.BeanLv34Jump1Tile, 2)]
    [InlineData(28, TileVal.BeanLv28BouncePlate, 8)]
    [InlineData(33, TileVal.EnemySuccessiveJump, 18)]
    [InlineData(39, TileVal.EnemyLv37Pan, 8)]
    [InlineData(44, TileVal.BeanLv44ShootBall, 8)]
    public void Pads_throw_the_ball_as_far_as_their_kind_says(int world, TileVal pad, int rows) =>
        Device.Once((world, (int)pad, rows), static (game, pad) =>
    {
        game.OpenPathIn(pad.world, (10, $"1,1,{pad.Item2},1,1"));
        game.StartRolling();
        // Just inside the pad's row, so the jump must have begun at its near edge.
        game.RollTo(10.2f);
        Assert.True(GameManager.theBall!.IsJumping);
        game.RunUntil(() => GameManager.theBall!.IsRolling);
        // A pad of 8 rows in row 10 lands the ball at about 18.25, give or take 0.2.
        Assert.Equal(10 + pad.rows + 0.25f, Ball.Position.Y, 0.2f);
    });

    [Fact]
    public void A_flight_passes_over_everything_and_ends_on_the_path() => Device.Once(static game =>
    {
        game.OpenPathIn(48, (10, $"1,1,{(int)TileVal.BeanLv48Fly},1,1"), (16, "0,0,0,0,0"), (30, "0,0,0,0,0"));
        // Taken before the start, to show that the flight turns the camera and that landing turns
        // it back.
        var upright = Camera.Main!.Transform.LocalRotation;
        game.StartRolling();
        game.RunUntil(() => GameManager.theBall!.state == BallState.FlyBalling);
        Assert.Equal(-2.5f, Ball.Position.Z, 0.01f);
        Assert.NotEqual(upright, Camera.Main.Transform.LocalRotation);
        game.RunUntil(() => GameManager.theBall!.IsRolling);
        // The flight leads from row 10 to row 44, over both gaps at 16 and 30.
        Assert.Equal((44, Ball.GroundHeight, false), (Ball.RowNum, Ball.Position.Z, GameManager.GameOver));
        // A quaternion and its negative are the same rotation, so the dot product may be 1 or -1
        // when the camera is upright again.
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(upright, Camera.Main.Transform.LocalRotation)), 0.001f);
    });

    [Fact]
    public void A_plate_throws_the_ball_back_by_eight_rows_and_only_once() => Device.Once(static game =>
    {
        game.OpenPathIn(30, (20, $"1,1,{(int)TileVal.BeanBack6Tile},1,1"));
        game.StartRolling();
        game.RunUntil(() => GameManager.theBall!.state == BallState.BackJump);
        // Measured where the throw begins, not at the plate's row. The way back is eight rows,
        // whatever the number in the tile's name.
        float from = Ball.Position.Y;
        game.RunUntil(() => GameManager.theBall!.IsRolling);
        Assert.Equal(from - 8, Ball.Position.Y, 0.2f);
        // The ball crosses row 20 a second time here, and still rolling afterwards means that the
        // plate did not throw it again.
        game.RollTo(21);
        Assert.True(GameManager.theBall!.IsRolling);
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_teleport_without_an_end_kills_the_ball_or_its_shield(bool shield) => Device.Once(shield, static (game, shield) =>
    {
        game.OpenPathIn(26, (10, $"1,1,{(int)TileVal.BackwardQueryLv26shunyiStart},1,1"));
        game.StartRolling();
        if (shield) PropsShield.UseShieldFree();
        game.RunUntil(() => GameManager.theBall!.state == BallState.Teleportinging);
        // While it teleports the ball is moved far away in Z, so its height says nothing about the
        // path until it is back.
        Assert.True(Ball.Position.Z < -1000);
        game.RollTo(17.5f);
        // With no end tile to arrive at, the ball takes a hit. A shield absorbs it, and the ball
        // is back near the ground either way.
        Assert.Equal(!shield, GameManager.GameOver);
        Assert.Equal(Ball.GroundHeight, Ball.Position.Z, 1f);
    });

    [Fact]
    public void Between_two_teleports_the_ball_needs_no_floor() => Device.Once(static game =>
    {
        const string Nothing = "0,0,0,0,0";
        // The ball leaves at row 10 and arrives at row 15, so the empty rows 12 to 14 must not
        // make it fall.
        game.OpenPathIn(26,
            (10, $"1,1,{(int)TileVal.BackwardQueryLv26shunyiStart},1,1"),
            (12, Nothing), (13, Nothing), (14, Nothing),
            (15, $"1,1,{(int)TileVal.BackwardQueryLv26shunyiEnd},1,1"));
        game.StartRolling();
        game.RollTo(18);
        Assert.Equal((false, true), (GameManager.GameOver, GameManager.theBall!.IsRolling));
    });
}
