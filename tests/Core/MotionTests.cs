/*
 * Tests what moves values over time: sample buffers, easing curves, elastics, delays, timers,
 * ramps, steppers and the stopwatch. SteadyFrames gives the tests a fixed frame length, so the
 * value after a number of updates can be worked out by hand. Updates are called directly, one for
 * each simulated frame, and the stopwatch test swaps in a clock that it advances itself. Frame
 * lengths such as 0.125, 0.25 and 0.375 are exact in binary, which lets many results be compared
 * without a tolerance.
 */
namespace Fivelane.Tests;

public class MotionTests
{
    [Fact]
    public void A_buffer_keeps_the_last_samples_and_reads_minus_one_before_the_first()
    {
        var buffer = new FloatBuffer(3);
        // An empty buffer answers -1, which is also a possible sample, so Count is the one to ask
        // whether anything was added.
        Assert.Equal((-1, -1, -1), (buffer.Average, buffer.Latest, buffer.Minimum));
        buffer.Add(-3);
        // The empty slots do not count: one sample of -3 averages -3, not -1.
        Assert.Equal((-3, -3), (buffer.Average, buffer.Largest));
        buffer.Add(1);
        buffer.Add(2);
        // Minimum and Maximum compare with the sign, Smallest and Largest by size. Of -3, 1 and 2
        // the smallest is therefore 1 and the largest 3, although the single -3 above kept its
        // sign.
        Assert.Equal((-3, 2, 1, 3), (buffer.Minimum, buffer.Maximum, buffer.Smallest, buffer.Largest));
        // The fourth sample pushes out -3, leaving (1 + 2 + 6) / 3 = 3.
        buffer.Add(6);
        Assert.Equal((3, 6, 3), (buffer.Average, buffer.Latest, buffer.Count));
        Assert.Equal("Buffer: [1.00, 2, 6]", buffer.ToString());
        buffer.Reset();
        Assert.Equal("Buffer: [empty]", buffer.ToString());
    }

    [Fact]
    public void A_buffer_has_at_least_one_slot()
    {
        using var log = new LoggedLines();
        // The length 0 is raised to 1 and logged, so the second sample replaces the first.
        var buffer = new IntBuffer(0);
        Assert.Equal(["MTUT: CTBF: ERROR: attempt to create a buffer of length 0 - overriding to length of 1"], log.Take());
        buffer.Add(4);
        buffer.Add(5);
        Assert.True(buffer.Contains(5) && !buffer.Contains(4));
    }

    /// <summary>
    /// Rows hold points that can be checked by hand: 0.25 to the third power is 0.015625, and the
    /// in-and-out square at 0.75 is 1 - 2 * 0.25 * 0.25 = 0.875. The optional wobble argument is
    /// the depth of the dip: 0.5 brings the curve down from 1 to 0.5, and 0 removes the dip. Steps
    /// at 0.375 with four steps stands halfway between 0.25 and 0.5.
    /// </summary>
    public static TheoryData<string, float, float> Curves => new()
    {
        { "wobble starts", Easing.RiseWobble(0), 0 },
        { "wobble peaks", Easing.RiseWobble(0.5f), 1 },
        { "wobble dips", Easing.RiseWobble(0.75f), 0.75f },
        { "wobble ends", Easing.RiseWobble(1), 1 },
        { "late wobble ends", Easing.RiseWobbleLate(1), 1 },
        { "early wobble dips", Easing.RiseWobbleEarly(0.625f, 0.5f), 0.5f },
        { "no dip", Easing.RiseWobble(0.75f, 0), 1 },
        { "overshoot at its peak", Easing.Overshoot(0.7f, 1.2f, 0.7f), 1.2f },
        { "overshoot ends", Easing.Overshoot(1, 1.2f, 0.7f), 1 },
        { "s-curve joint", Easing.SCurve(0.3f, 0.3f), 0.3f },
        { "s-curve ends", Easing.SCurve(1, 0.3f), 1 },
        { "power in", Easing.Power(0.25f, true, false, 3), 0.015625f },
        { "power in and out", Easing.PowerInOut(0.75f, 2), 0.875f },
        { "sine out", Easing.Sine(1), 1 },
        { "sine in and out", Easing.Sine(0.5f, true, true), 0.5f },
        { "pulse", Easing.Pulse(0.5f), 1 },
        { "long pulse", Easing.Pulse(0.5f, 2, 2), 0.75f },
        { "oscillation is the pulse", Easing.Oscillate(0.3f, 0, 1), Easing.Pulse(0.3f) },
        { "no bump outside", Easing.Bump(-0.5f), 0 },
        { "steps meet the line", Easing.Steps(0.25f, 4), 0.25f },
        { "half a step", Easing.Steps(0.375f, 4), 0.375f },
        { "second pulse points down", Easing.AlternatingPulse(1.5f), -1 },
        { "soft wave", Easing.SoftWave(0.5f), 1 },
    };

    /// <summary>
    /// The tolerance absorbs float rounding, notably in the sine and power curves.
    /// </summary>
    [Theory, MemberData(nameof(Curves))]
    public void Curves_pass_their_fixed_points(string what, float actual, float expected) =>
        Assert.True(MathF.Abs(expected - actual) < 1e-5f, $"{what}: {actual} instead of {expected}");

    [Fact]
    public void A_hump_is_as_round_before_an_early_peak_as_behind_it()
    {
        // The peak lies at 0.25, and points equally far before and behind it may differ by 0.005
        // at most.
        foreach (float off in (float[])[0.01f, 0.02f, 0.03f])
            Assert.Equal(Easing.HumpAt(0.25f - off, 0.25f), Easing.HumpAt(0.25f + off, 0.25f), 0.005f);
    }

    [Fact]
    public void An_elastic_closes_its_share_of_the_gap_and_then_rests_exactly()
    {
        using var frames = new SteadyFrames(1 / 60f);
        var elastic = new Elastic(12, 0, 0, 0.01f);
        // Tension times frame length is the share of the gap closed: 12 / 60 = 0.2. The next
        // update takes 0.2 of the remaining 0.8, giving 0.36.
        elastic.SetTargetAndUpdate(1);
        Assert.Equal(0.2f, elastic.SmoothValue, 5);
        elastic.Update();
        Assert.Equal(0.36f, elastic.SmoothValue, 5);
        // The gap shrinks by a factor of 0.8 per update and falls below the margin 0.01 after 21
        // of them. From there the value sits exactly on the target, which the comparison with 1
        // needs.
        for (int i = 0; i < 58; i++) elastic.Update();
        Assert.Equal((1, true, false), (elastic.SmoothValue, elastic.IsSettled, elastic.IsAtInitial));
        elastic.SetImmediate(0);
        Assert.True(elastic.IsAtInitial);
        Assert.Equal("Elastic - TargetValue 0.00, Tension: 12.00, Margin 0.0100", elastic.Describe(true));
    }

    [Fact]
    public void Friction_lets_the_pull_grow_from_nothing()
    {
        using var frames = new SteadyFrames(0.125f);
        var tension = new Elastic.Tension(4, 5);
        // Reading Current also moves the friction on, so six reads stand for six frames. The pull
        // grows by 1 a frame until it reaches the full tension of 4.
        Assert.Equal([0, 1, 2, 3, 4, 4], Enumerable.Range(0, 6).Select(_ => tension.Current()));
        tension.RestartFriction();
        Assert.Equal("Tension: 4.00 (friction: 5.00, friction now: 100%)", tension.ToString());
    }

    [Fact]
    public void A_delay_stops_at_its_end_and_a_repeating_timer_starts_over()
    {
        using var frames = new SteadyFrames(0.375f);
        var delay = new Delay(1);
        // The sum passes 1 on the third frame, at 1.125, but Elapsed is held at the duration.
        Assert.Equal([false, false, true, true], Enumerable.Range(0, 4).Select(_ => delay.UpdateAndCheck()));
        Assert.Equal((1, 1), (delay.Elapsed, delay.Progress));
        delay.RestartWithDuration(1);
        // With keepCounting the time runs past the end: 4 * 0.375 = 1.5.
        delay.SetDuration(1, keepCounting: true);
        for (int i = 0; i < 4; i++) delay.Update();
        Assert.Equal(1.5f, delay.Elapsed);

        var timer = new RepeatingTimer(0.5f);
        // The timer fires at 0.75 and starts again from 0, dropping the extra 0.25. Were that
        // carried over, the third tick would reach 0.625 and fire as well.
        Assert.Equal([false, true, false, true], Enumerable.Range(0, 4).Select(_ => timer.TickRepeating()));
        Assert.Equal((2, 0), (timer.Count, timer.Elapsed));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_timer_that_runs_out_ends_exactly(bool countDown, float end)
    {
        using var frames = new SteadyFrames(0.25f);
        float remaining = 0.5f;
        Assert.False(Easing.TimerStep(ref remaining, 0.5f, out float progress, countDown));
        Assert.Equal(0.5f, progress);
        // Less than one frame is left, so the step would overshoot. The remaining time stops at 0
        // and the progress at exactly 1, or 0 when counting down.
        remaining = 0.01f;
        Assert.True(Easing.TimerStep(ref remaining, 0.5f, out progress, true, false, countDown));
        Assert.Equal((0, end), (remaining, progress));
    }

    [Fact]
    public void A_temporary_tension_pulls_until_the_next_rest()
    {
        using var frames = new SteadyFrames(0.01f);
        var elastic = new BoostedElastic(4, 40);
        elastic.RetargetWithBoost(1);
        // The temporary 50 replaces the basic tension of 4, hence 50 * 0.01 = 0.5 of the gap and
        // 50 / 4 = 1250%.
        elastic.SetTemporaryTension(50);
        elastic.Update();
        Assert.Equal(0.5f, elastic.SmoothValue, 5);
        Assert.Equal("Elastic Advanced - TargetValue 1.00, SmoothValue 0.50, Temporary Tension 1250%, Tension: 50.00", elastic.ToString());
        // Coming to rest ends the temporary tension, so the next update closes 4 * 0.01 = 0.04 of
        // the gap from 1 to 2.
        elastic.SnapToTarget();
        elastic.SetTargetAndUpdate(2);
        Assert.Equal(1.04f, elastic.SmoothValue, 5);
    }

    [Fact]
    public void A_group_shares_what_is_given_once()
    {
        // The pair has its own tensions 2 and 3 and targets 0 and 1, while the friction 0.5 is
        // given once and serves both.
        var pair = new ElasticPair(2, 3, 0, 1, 0.5f, 0.001f);
        Assert.Equal(
            "Elastic Pair - TargetValues (0.00, 1.00), Attributes "
            + "(Tension: 2.00 (friction: 0.50, friction now: 100%), Tension: 3.00 (friction: 0.50, friction now: 100%))",
            pair.ToString());
        var hex = new ElasticHex(1, 0, 0, 0.001f);
        hex.SetImmediate(new Vector6(1, 2, 3, 4, 5, 6));
        // The indexer reaches the elastic inside the group: its new target shows in the group's
        // TargetValue, while the smooth values wait for an update.
        hex[0].SetTarget(9);
        Assert.Equal((new Vector6(9, 2, 3, 4, 5, 6), new Vector6(1, 2, 3, 4, 5, 6), true), (hex.TargetValue, hex.SmoothValue, hex.AnyMoving));
    }

    [Theory]
    [InlineData(0, 1, new[] { 0, 0.25f, 0.5f, 0.75f, 1, 1 })]
    [InlineData(1, 0, new[] { 1, 0.75f, 0.5f, 0.25f, 0, 0 })]
    public void A_ramp_goes_either_way_and_starts_over(float start, float end, float[] expected)
    {
        using var frames = new SteadyFrames(0.25f);
        // The end comes before the start in this call. Four steps of 0.25 cover the way, and the
        // fifth finds the ramp at its end.
        var ramp = new SteppedRamp(1, 4, end, start);
        // Reset runs between the rounds, so the second one must repeat the first exactly.
        for (int round = 0; round < 2; round++, ramp.Reset())
        {
            Assert.Equal(expected[0], ramp.Value);
            // A step that returned false would show up as -1. The fifth still returns true and
            // repeats the end value.
            Assert.Equal(expected[1..], Enumerable.Range(1, 5).Select(_ => ramp.Step() ? ramp.Value : -1));
        }
    }

    [Fact]
    public void A_stepper_turns_back_or_starts_again()
    {
        var bouncing = new RangeStepper(3, 0, 10, true);
        // The part that goes over a bound is reflected: 9 + 3 = 12 becomes 8, and later 2 - 3 = -1
        // becomes 1.
        Assert.Equal([3, 6, 9, 8, 5, 2, 1, 4], Enumerable.Range(0, 8).Select(_ => bouncing.Next()));
        var around = new RangeStepper(3, 0, 10);
        // Without bouncing, 12 comes round to 12 - 10 = 2.
        Assert.Equal([3, 6, 9, 2, 5], Enumerable.Range(0, 5).Select(_ => around.Next()));
    }

    [Fact]
    public void A_stopwatch_stream_runs_on_while_another_is_read()
    {
        using var log = new LoggedLines();
        var (source, clock) = (Time.Source, new ManualTime());
        // The clock is shared by the program, so the previous source is kept and put back at the
        // end.
        Time.Source = clock;
        Benchmarking.SwitchToTimeStream(3);
        // A stream that was not started yet has no text to give, and StartTiming answers -1.
        Assert.Null(Benchmarking.GetSecondsTimedString());
        Assert.Equal(-1, Benchmarking.StartTiming());
        clock.Advance(2.5);
        // Stream 11 is refused with a logged error. Stream 3 keeps its start time all the while
        // and reads 2.5 seconds afterwards.
        Benchmarking.SwitchToTimeStream(11);
        Assert.StartsWith("BNMK: ERROR: Attempt to switch to time stream number 11,", log.Take()[0]);
        Benchmarking.SwitchToTimeStream(3);
        Benchmarking.TryDebugSecondsTimed("Load", 100);
        // The last number is time per item: 2.5 / 100 = 0.025.
        Assert.Equal(["BNMK: Load: 100 in 2.500 = 0.0250"], log.Take());
        Benchmarking.ResetTimeStream();
        Time.Source = source;
    }
}
