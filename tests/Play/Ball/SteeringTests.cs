/*
 * Checks how finger, keys and a set target move the ball sideways. The tests feed positions
 * through Press, MoveTo and Release, step the game and compare Ball.Position.X, which is measured
 * in lanes. Steering is relative: the way a finger moves counts, not where it is, so tests first
 * let the ball settle and then measure from there.
 */
namespace Fivelane.Tests;

public class SteeringTests
{
    /// <summary>
    /// The screen is 540 pixels wide and its width stands for 6.5 lanes, which makes about 83
    /// pixels a lane.
    /// </summary>
    const float PixelsPerLane = 540 / 6.5f;

    [Fact]
    public void The_ball_eases_to_its_target_without_passing_it() => Device.Once(static game =>
    {
        game.OpenPath();
        game.StartRolling();
        // The finger is lifted so that it does not compete with the target set below.
        game.Release(270, 320);
        game.Run(1);
        Ball.Position = Ball.Position with { X = 0.5f };
        GameManager.theBall!.SetTargetHorizontalWorldXPos(4.5f);
        game.Step();
        // The ball starts four lanes from its target and must set off at 16 to 20 lanes a second.
        Assert.InRange(Ball.MoveVector.X, 16, 20);
        // x holds the position before the step, so the range forbids both going back and passing
        // the target. After ten rows at most 0.05 lanes may be missing.
        for (float x = Ball.Position.X, end = Ball.Position.Y + 10; Ball.Position.Y < end; x = Ball.Position.X)
        {
            game.Step();
            Assert.InRange(Ball.Position.X, x, 4.5f);
        }
        Assert.InRange(Ball.Position.X, 4.45f, 4.5f);
    });

    /// <summary>Slow or quick, a steady finger has the ball a tenth of a second behind it, without stops and starts.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(120)]
    public void A_drag_is_followed_soon_and_evenly_at_any_frame_rate(int framesPerSecond) => Device.Once(framesPerSecond, static (game, fps) =>
    {
        game.OpenPath();
        game.StartRolling();
        float finger = 270;
        // Lanes per second, negative to the left. The finger goes on from where the last speed
        // left it.
        foreach (float speed in (float[])[0.25f, -1, 4])
        {
            game.Run(1);
            float from = Ball.Position.X, start = finger;
            for (int frame = 1; frame <= fps / 2; frame++)
            {
                // Worked out from the frame number, not added up, so rounding does not build up at
                // high frame rates.
                float way = frame * speed / fps, x = Ball.Position.X;
                finger = start + way * PixelsPerLane;
                game.MoveTo(finger, 320);
                game.Step(1d / fps);
                // The first quarter of a second is left for the ball to pick up speed. At 30
                // frames a second, frames 8 to 15 are checked. Dividing by the signed speed makes
                // both directions positive.
                if (frame > fps / 4) Assert.InRange((Ball.Position.X - x) * fps / speed, 0.8f, 1.05f);
            }
            // The finger moved for half a second, so a ball a tenth behind has covered 0.4
            // seconds' worth of its way.
            Assert.InRange((Ball.Position.X - from) / speed, 0.4f, 0.5f);
        }
    });

    [Fact]
    public void The_ball_never_goes_against_the_hand() => Device.Once(static game =>
    {
        game.OpenPath();
        game.Press(400, 320); // far from the ball
        game.Run(0.5);
        foreach (int way in (int[])[-1, 1])
        {
            // The sweep to the right begins one lane left of 400, where the sweep to the left
            // ended, so the finger never jumps.
            float from = Ball.Position.X, finger = 400 - (way > 0 ? PixelsPerLane : 0);
            for (int frame = 0; frame < 60; frame++)
            {
                float x = Ball.Position.X;
                game.MoveTo(finger += way * PixelsPerLane / 60, 320);
                game.Step();
                Assert.True((Ball.Position.X - x) * way >= 0, $"{x} to {Ball.Position.X}");
            }
            game.Run(1);
            Assert.InRange((Ball.Position.X - from) * way, 0.95f, 1.25f);
        }

        float rest = Ball.Position.X;
        for (int frame = 0; frame < 600; frame++)
        {
            // Alternates between 398 and 402 pixels. The ball may not creep away over 600 such
            // frames.
            game.MoveTo(400 + (frame % 2 * 4) - 2, 320); // a trembling hand
            game.Step();
        }
        Assert.Equal(rest, Ball.Position.X, 0.05f);
    });

    [Fact]
    public void Equal_taps_of_a_key_lead_equally_far() => Device.Once(static game =>
    {
        game.OpenPath();
        game.StartRolling();
        game.Release(270, 320);
        game.Run(0.5);
        // Two right, three left and one right cancel out, so the ball stays within about a lane of
        // its start and no edge cuts a tap short.
        foreach (var (key, way) in ((Key, int)[])[(Key.Right, 1), (Key.Right, 1), (Key.Left, -1), (Key.Left, -1), (Key.Left, -1), (Key.Right, 1)])
        {
            float from = Ball.Position.X;
            Input.PressKey(key);
            game.Run(0.1);
            Input.ReleaseKey(key);
            game.Run(1);
            Assert.Equal(0.49f, (Ball.Position.X - from) * way, 0.02f);
        }
    });

    [Fact]
    public void A_finger_steers_by_its_way_wherever_it_comes_down() => Device.Once(static game =>
    {
        game.OpenPath();
        game.Press(60, 200);
        game.Run(1);
        // The finger came down far left of the ball and has not moved, so the ball keeps its place
        // in the middle.
        Assert.Equal(2.5f, Ball.Position.X);

        // A fifth of the width is a fifth of six and a half lanes.
        game.MoveTo(60 + 540 / 5f, 200);
        game.Run(2);
        // 108 pixels are 1.3 lanes, which leads from 2.5 to about 3.8.
        Assert.InRange(Ball.Position.X, 3.5f, 3.8f);

        float x = Ball.Position.X;
        game.Release(168, 200);
        game.Run(0.1);
        game.Press(500, 700);
        game.Run(1);
        // Lifting the finger and putting it down elsewhere moves nothing. Only the way back of 108
        // pixels below brings the ball to about 2.5 again.
        Assert.Equal(x, Ball.Position.X, 0.01f);
        game.MoveTo(500 - 540 / 5f, 700);
        game.Run(2);
        Assert.InRange(Ball.Position.X, 2.3f, 2.75f);
    });

    [Fact]
    public void Reversed_steering_goes_the_other_way() => Device.Once(static game =>
    {
        game.OpenPath();
        game.StartRolling();
        GameInput.m_IsReverse = true;
        game.Step();
        game.MoveTo(270 + 108, 320);
        game.Run(1);
        // The finger went 1.3 lanes to the right, so the ball ends near 2.5 - 1.3 = 1.2.
        Assert.InRange(Ball.Position.X, 1, 1.6f);
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_pause_the_ball_stays_under_whatever_finger_comes(bool isDownBefore) =>
        Device.Once(isDownBefore, static (game, isDownBefore) =>
    {
        game.OpenPath();
        game.StartRolling();
        game.MoveTo(400, 320);
        game.Run(1);
        var halted = Ball.Position;
        game.Tap(Key.Escape);
        game.Release(400, 320);
        game.Run(1);
        Assert.Equal(halted.Y, Ball.Position.Y, 0.2f);
        game.Tap(RunDriver.GoOn);
        // Going on takes a while, so a finger can come down before the game runs again or after.
        // Either way its place becomes the new starting point.
        if (isDownBefore) game.Press(100, 200);
        game.RunUntil(() => !GameManager.GamePaused);
        if (!isDownBefore) game.Press(100, 200);
        game.Run(1);
        Assert.Equal(halted.X, Ball.Position.X, 0.02f);
        game.MoveTo(100 - PixelsPerLane, 200);
        game.Run(1);
        Assert.InRange(halted.X - Ball.Position.X, 0.95f, 1.25f);
    });
}
