namespace Fivelane.Tests;

/// <summary>Makes every frame so long, also in the smoothed time.</summary>
sealed class SteadyFrames : IDisposable
{
    readonly float maximum = Time.MaximumStep;

    public SteadyFrames(float seconds)
    {
        Time.MaximumStep = 10;
        for (int i = 0; i < 10; i++) Time.Advance(seconds);
    }

    public void Dispose()
    {
        Time.MaximumStep = maximum;
        for (int i = 0; i < 10; i++) Time.Advance(1 / 60d);
    }
}
