/*
 * Runs FramePacer on a ManualTime that only its own waiting callback moves, 4 ms a call, so frames
 * can be counted without real delays. Half a second holds 30 frames awake and 7.5 at rest.
 */
namespace Fivelane.Tests;

public sealed class FramePacerTests : IDisposable
{
    readonly TimeSource before = Time.Source;
    readonly ManualTime time = new();

    public FramePacerTests() => Time.Source = time;

    public void Dispose() => Time.Source = before;

    [Fact]
    public void A_resting_game_draws_a_quarter_of_the_frames_until_somebody_does_something()
    {
        bool rests = false;
        double? wakes = null;
        var pacer = new FramePacer(() =>
        {
            time.Advance(0.004);
            // While wakes is null the comparison is false and rests stays as it is.
            rests &= !(time.Elapsed >= wakes);
        }, () => rests);
        Assert.Equal(30, FramesIn(0.5), 1d);
        rests = true;
        Assert.Equal(7.5, FramesIn(0.5), 1d);
        wakes = time.Elapsed + 0.03;
        FramesIn(0.01);
        // Waking cuts the long frame short, to within about one 4 ms call.
        Assert.Equal(wakes.Value, time.Elapsed, 0.005);
        Assert.Equal(30, FramesIn(0.5), 1d);

        int FramesIn(double seconds)
        {
            int frames = 0;
            for (double end = time.Elapsed + seconds; time.Elapsed < end; frames++) pacer.Wait();
            return frames;
        }
    }
}
