/*
 * Runs the helpers used in every frame a thousand times and demands that the thread allocates not
 * one byte. Frame is called directly and never turned into a delegate, so its captured variables
 * need no closure object.
 */
namespace Fivelane.Tests;

public class AllocationTests
{
    [Fact]
    public void What_runs_every_frame_makes_no_garbage()
    {
        var buffer = new FloatBuffer(20);
        var elastic = new Elastic(12);
        var cycler = new IndexCycler(31);
        var list = new SmartList<TileCoord>(31);
        var map = new SmartDict<LogLevel, TileCoord>(false);
        var span = new FloatRange(2, 5);
        for (int i = 0; i < 31; i++) list.Add(new(i, i));
        map.Add(LogLevel.Warning, new(1, 2));

        float sum = 0;
        void Frame(int i)
        {
            buffer.Add(i);
            elastic.SetTargetAndUpdate(i % 7);
            float t = i % 100 / 100f, remaining = 1;
            Easing.TimerStep(ref remaining, 1, out float progress, true, false);
            // The cycler and the list both have 31 places, so Next always gives a valid index.
            list[cycler.Next()] = map.Get(LogLevel.Warning);
            // The item is already there, so this searches the list without making it grow.
            list.AddIfAbsent(list[cycler.Current]);
            sum += buffer.Average + elastic.SmoothValue + progress + list[cycler.Current].Y
                + RandomUtils.Int(0, 9) + span.RandomValue + MathUtils.Wrap(i, 0, 5)
                + Easing.RiseWobble(t) + Easing.Overshoot(t, 1.2f, 0.7f) + Easing.SCurve(t, 0.3f) + MathUtils.Clamp(t, 0.2f, 0.8f);
        }

        // A first round lets one-time allocations happen before counting starts.
        for (int i = 0; i < 100; i++) Frame(i);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++) Frame(i);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(float.IsFinite(sum));
    }
}
