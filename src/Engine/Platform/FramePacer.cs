namespace Fivelane.Engine;

/// <summary>
/// Holds sixty frames a second, whatever the display does: several effects count frames. Where nobody looks closely it draws a quarter of them,
/// which spares a notebook's battery.
/// </summary>
/// <param name="read">Reads events, also while waiting: the window library keeps only the last turn of the wheel.</param>
/// <param name="rests">Whoever does something sees the next frame at once.</param>
sealed class FramePacer(Action read, Func<bool> rests)
{
    const double Frame = 1 / 60d, RestingFrame = 1 / 15d;

    /// <summary>A display that waits by itself ends close to the due time; then there is nothing left to wait for.</summary>
    const double Slack = 0.001;

    double due;

    /// <summary>Waits until the next frame is due.</summary>
    public void Wait()
    {
        due = Math.Max(due + Frame, Time.Real - Frame);
        while (Left() is > Slack and var left)
        {
            System.Threading.Thread.Sleep(left > 0.02 ? 10 : left > 0.003 ? 2 : 1);
            read();
        }
        if (Time.Real - due > 2 * Frame) due = Time.Real; // what was rested isn't made up for
    }

    double Left() => due + (rests() ? RestingFrame - Frame : 0) - Time.Real;
}
