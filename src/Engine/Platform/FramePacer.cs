using System.Diagnostics;

namespace Fivelane.Engine;

/// <summary>Holds sixty frames a second, whatever the display does: several effects count frames.</summary>
sealed class FramePacer
{
    const double Frame = 1 / 60d;

    /// <summary>A display that waits by itself ends close to the due time; then there is nothing left to wait for.</summary>
    const double Slack = 0.001;

    readonly Stopwatch clock = Stopwatch.StartNew();
    double due;

    /// <summary>
    /// Waits until the next frame is due. Events are read meanwhile, since the window library keeps only the last turn of the wheel.
    /// </summary>
    public void Wait(Action read)
    {
        due = Math.Max(due + Frame, clock.Elapsed.TotalSeconds - Frame);
        while (due - clock.Elapsed.TotalSeconds is > Slack and var left)
        {
            System.Threading.Thread.Sleep(left > 0.003 ? 2 : 1);
            read();
        }
    }
}
