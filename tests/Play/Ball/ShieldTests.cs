/*
 * Checks how long a shield protects, what it protects from and how the main view counts it. The
 * tests arm one through PropsShield or the button, strike with KillBall and let game time pass
 * between hits. Time runs from the hit and not from arming, so the order of arming, hitting and
 * running matters.
 */
namespace Fivelane.Tests;

public class ShieldTests
{
    [Fact]
    public void A_shield_takes_all_hits_of_half_a_second_and_is_spent() => Device.Once(static game =>
    {
        game.OpenPath();
        int shields = PropsShield.ShieldLeft;
        PropsShield.UseShield();
        game.StartRolling();
        // The hits fall at 0 and 0.4 seconds and cost one shield together. By 0.95 seconds it is
        // gone, and the next hit ends the game.
        for (int hit = 0; hit < 2; hit++)
        {
            GameManager.KillBall(TileAdditionType.Riser, false);
            Assert.Equal((false, shields - 1, 1), (GameManager.GameOver, PropsShield.ShieldLeft, PropsShield.GetShieldUse(1)));
            game.Run(0.4);
        }
        game.Run(0.15);
        Assert.False(PropsShield.IsUseingShield);
        GameManager.KillBall(TileAdditionType.Riser, false);
        Assert.True(GameManager.GameOver);
    });

    [Fact]
    public void A_ball_in_its_shield_can_still_fall() => Device.Once(static game =>
    {
        // A row without tiles makes the ball fall, which is no hit that a shield could take.
        game.OpenPath((12, "0,0,0,0,0"));
        PropsShield.UseShieldFree();
        game.StartRolling();
        game.RunUntil(() => GameManager.GameOver);
        Assert.Equal(BallState.Falling, GameManager.theBall!.state);
    });

    [Fact]
    public void The_next_shield_lasts_as_long_as_the_first() => Device.Once(static game =>
    {
        game.OpenPath();
        game.StartRolling();
        for (int shield = 0; shield < 2; shield++)
        {
            // Each round arms and hits anew, and the shield must still be there after 0.4 seconds
            // and gone after 0.6. Time left over from the first round would shift the second.
            PropsShield.UseShield();
            GameManager.KillBall(TileAdditionType.Riser, false);
            game.Run(0.4);
            Assert.True(PropsShield.IsUseingShield);
            game.Run(0.2);
            Assert.False(PropsShield.IsUseingShield);
        }
    });

    /// <summary>It is in use, and a press for another one would do nothing.</summary>
    [Fact]
    public void Beside_the_last_shield_that_was_armed_no_free_one_is_promised() => Device.Once(static game =>
    {
        game.OpenPath();
        // With a stock of one, the press arms the last shield and the number falls to 0.
        PropUtil.Set_Shield(1);
        game.Press(ViewNames.MainViewModule, "ShieldButton");
        PropUtil.addProp(PropUtil.ID_KEY, 1); // something else arrives
        Assert.Equal(
            (true, "0", false),
            (PropsShield.IsUseingShield, RunDriver.Part(ViewNames.MainViewModule, "ShieldNum").GetComponent<Label>()!.Text,
                RunDriver.Part(ViewNames.MainViewModule, "ShieldFree").Active));
    });
}
