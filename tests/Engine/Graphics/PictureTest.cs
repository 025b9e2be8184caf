using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;

namespace Fivelane.Tests;

/// <summary>
/// Base of tests that look at drawn pictures. One hidden window serves them all; without a display they are skipped and say so.
/// </summary>
public abstract class PictureTest
{
    static readonly WindowThread? thread = Display.IsPresent ? new WindowThread() : null;

    protected PictureTest() => Assert.SkipWhen(thread is null, "needs a display");

    /// <summary>Runs a test's body where drawing is possible.</summary>
    private protected static void Draw(Action<IGraphicsDevice> body) => thread!.Run(device =>
    {
        // Cameras and things of other tests would be in the picture.
        var others = Scene.Roots.Where(r => r.ActiveSelf).ToArray();
        foreach (var root in others) root.SetActive(false);
        try { body(device); }
        finally
        {
            foreach (var root in others) root.SetActive(true);
        }
    });

    /// <summary>A pixel of a captured picture, counted from its upper left corner.</summary>
    protected static Color At(Texture picture, int x, int y)
    {
        int i = (y * picture.Width + x) * 4;
        return Color.Bytes(picture.Pixels[i], picture.Pixels[i + 1], picture.Pixels[i + 2], picture.Pixels[i + 3]);
    }

    /// <summary>Only the thread that opened a window may draw into it, and the test runner changes threads.</summary>
    sealed class WindowThread
    {
        readonly BlockingCollection<Action> calls = [];
        IGraphicsDevice device = null!;

        public WindowThread()
        {
            new System.Threading.Thread(() =>
            {
                var before = Graphics.Device;
                device = Window.Open("pictures", hidden: true)!.Device;
                Graphics.Device = before;
                foreach (var call in calls.GetConsumingEnumerable()) call();
            }) { IsBackground = true }.Start();
            Run(_ => { });
        }

        public void Run(Action<IGraphicsDevice> body)
        {
            using var done = new System.Threading.ManualResetEventSlim();
            ExceptionDispatchInfo? failure = null;
            calls.Add(() =>
            {
                var before = Graphics.Device;
                Graphics.Device = device;
                try { body(Graphics.Device); }
                catch (Exception e) { failure = ExceptionDispatchInfo.Capture(e); }
                Graphics.Device = before;
                done.Set();
            });
            done.Wait();
            failure?.Throw();
        }
    }
}
