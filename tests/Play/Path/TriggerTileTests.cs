/*
 * Checks tiles that act when the ball comes to them: hoops, steering plates, pipes, buttons,
 * pickups and the sounds of hazards. Each test lays a short path, puts the ball in place and calls
 * the tile's own method, such as EatBean, so that nothing hangs on the timing of a roll. Texts run
 * from far to near: the last string given to Lay becomes row 5, the one before it row 6.
 */
namespace Fivelane.Tests;

public class TriggerTileTests
{
    /// <summary>Rows of codes or their names, the last one five rows ahead.</summary>
    static TestPath Lay(int world, params string[] rows) =>
        new(world, [.. Enumerable.Repeat("1,1,1,1,1", 6), .. rows.Select(Numbers), .. Enumerable.Repeat("1,1,1,1,1", 4), "182,1,1,1,1"]);

    /// <summary>
    /// Enum.Parse takes numbers as well as names, so "1" and "BeanLv28Button" can stand in one row;
    /// a misspelt name throws.
    /// </summary>
    static string Numbers(string row) => string.Join(',', row.Split(' ').Select(code => (int)Enum.Parse<TileVal>(code)));

    [Theory]
    [InlineData(0.39f, BallState.ShootBall)]
    [InlineData(-0.39f, BallState.ShootBall)]
    [InlineData(0.41f, BallState.Falling)]
    public void The_hoop_takes_what_comes_near_its_middle(float aside, BallState state)
    {
        using var path = Lay(28, "1 1 BeanLv28BasketballStandsCenter 1 1");
        path.Place(2.5f + aside, 5.2f);
        path[5, 2].EatBean();
        // The hoop counts as eaten on a hit and on a miss; only the ball's state tells them apart,
        // with the limit between 0.39 and 0.41 from the middle at 2.5.
        Assert.Equal((true, state), (path[5, 2].isEat, path.Ball.state));
    }

    [Fact]
    public void Reversing_plates_turn_the_steering_once_a_row()
    {
        using var path = Lay(32, "1 1 BeanLv32EndReverse 1 1", "1 BeanLv32StartReverse BeanLv32StartReverse 1 1");
        path.Place(1.9f, 5.5f);
        // Both plates of row 5 are eaten, yet the steering must end up reversed: if each plate
        // simply flipped it, the second would undo the first.
        path[5, 1].EatBean();
        path[5, 2].EatBean();
        Assert.True(GameInput.m_IsReverse);
        path.Place(2.5f, 6.5f);
        path[6, 2].EatBean();
        Assert.False(GameInput.m_IsReverse);
    }

    [Fact]
    public void A_pipe_leads_to_the_next_exit_and_only_from_its_own_floor()
    {
        using var path = Lay(52, "1 Bean_604_Level50_PipeOut 1 1 1", "1 1 1 1 1", "1 1 1 Bean_603_Level50_PipeIn 1");
        var (entry, exit) = (path[5, 3], path[7, 1]);
        path.Place(3.5f, 5.5f, -1.2f);
        entry.EatBean();
        Assert.False(entry.isEat);
        path.Place(3.5f, 5.5f);
        entry.EatBean();
        // The way to go is exit minus entry: column 1 - 3 = -2 and row 7 - 5 = 2.
        Assert.Equal((true, BallState.ChangeXPos, new Vector3(-2, 2, 0)), (entry.isEat, path.Ball.state, path.Ball.m_tempBallPos));
        exit.EatBean();
        Assert.Equal((BallState.Rolling, true), (path.Ball.state, exit.IsJump));
        // This flag is static, so it is put back lest it reach into later tests.
        GameManager.Game_Not_Death = false;
    }

    [Fact]
    public void A_button_opens_the_nearest_barrier()
    {
        using var path = Lay(28, "EnemyLv28Wall2 1 EnemyLv28Wall2 1 EnemyLv28Wall2", "1 1 1 1 1", "1 1 BeanLv28Button 1 1");
        int[] row = [0, 1, 2, 3, 4];
        // The three wall pieces in columns 0, 2 and 4 together close all five lanes.
        Assert.All(row, c => Assert.True(path.Kills(7, c)));
        path[5, 2].EatBean();
        Assert.All(row, c => Assert.False(path.Kills(7, c)));
        Assert.All([0, 2, 4], c => Assert.Equal("anim1", path[7, c].newAnimTrasFromAnimation!.Current?.Name));
    }

    [Theory]
    [InlineData(TileVal.Pickup, true, false, true)] // on the ground: a ball that rolls
    [InlineData(TileVal.Pickup, false, true, false)]
    [InlineData(TileVal.PickupFloater, true, false, true)] // a floating one: any
    [InlineData(TileVal.PickupFloater, false, true, true)]
    [InlineData(TileVal.PickupJump, true, false, true)] // above a jump pad
    public void A_pickup_is_taken_where_it_floats(TileVal code, bool rolling, bool inAir, bool taken)
    {
        using var path = Lay(1, $"1 1 {code} 1 1");
        path.Place(2.5f, 5.5f);
        path[5, 2].TryPickup(rolling, inAir, path.Ball.Transform);
        // The ball rolls on from 5.5 to 8 before the check, so a pickup that was missed must also
        // stay untaken as the ball leaves it behind.
        path.Roll(8);
        Assert.Equal(taken, path[5, 2].IsScored);
    }

    [Fact]
    public void Only_a_few_hazards_of_a_kind_sound_at_once()
    {
        using var path = Lay(1, "9 9 9 9 9");
        var players = Enumerable.Range(0, 5).Select(c => path[5, c].AudioPlayer!).ToArray();
        // Volumes start at zero, so one above zero shows a PlaySound call that got through.
        foreach (var player in players) player.Volume = 0;
        FrameLoop.Step(1);
        for (int c = 0; c < 5; c++) path[5, c].PlaySound();
        Assert.Equal(2, players.Count(p => p.Volume > 0));
        // Two of the five calls in one frame were let through; 0.2 seconds later there is room for
        // another.
        FrameLoop.Step(0.2);
        path[5, 4].PlaySound();
        Assert.Equal(0.5f, players[4].Volume);
    }
}
