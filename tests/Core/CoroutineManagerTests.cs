/*
 * Checks the order in which coroutines run, and how they end, by the marks they leave in a shared
 * log. Tick writes one mark per stage, and Steps advances the frames, then returns and empties the
 * log.
 */
using static Fivelane.Game.CoroutineManagerType;

namespace Fivelane.Tests;

public class CoroutineManagerTests
{
    /// <summary>
    /// Static, because the static lambdas given to Device.Once can capture nothing.
    /// </summary>
    static readonly List<string> log = [];

    static IEnumerator<Wait> Tick(string name, Action? then = null)
    {
        log.Add(name);
        yield return Wait.NextFrame;
        then?.Invoke();
        log.Add(name + "!");
        yield return Wait.NextFrame;
        log.Add(name + "!!");
    }

    static string Steps(int frames = 4)
    {
        for (int i = 0; i < frames; i++) FrameLoop.Step(0.1);
        string all = string.Join(' ', log);
        log.Clear();
        return all;
    }

    [Fact]
    public void Tasks_of_an_id_run_side_by_side_and_end_together() => Device.Once(static game =>
    {
        CoroutineManager.DestroyCoroutine(FEEDBACK);
        // Stopping an id that has no tasks must not create the manager's object.
        Assert.Null(Scene.Find("CoroutineManager"));
        CoroutineManager.CreateCoroutine(FEEDBACK, Tick("a"));
        CoroutineManager.CreateCoroutine(FEEDBACK, Tick("b"));
        CoroutineManager.CreateCoroutine(REDEEM_CODE, Tick("c"));
        Assert.Equal("a b c a! b! c!", Steps(1));
        CoroutineManager.DestroyCoroutine(FEEDBACK, WAIT_FOR_SHOW_GDPR);
        CoroutineManager.CreateCoroutine(FEEDBACK, Tick("d"));
        // "d" stands before "c!!" because a task runs to its first yield as soon as it is created.
        Assert.Equal("d c!! d! d!!", Steps());
        CoroutineManager.CreateCoroutine(FEEDBACK, Tick("e"));
        CoroutineManager.DestroyAllCoroutine();
        Assert.Equal("e", Steps());
    });

    [Fact]
    public void A_task_may_stop_its_own_id_or_start_the_next() => Device.Once(static game =>
    {
        CoroutineManager.CreateCoroutine(FEEDBACK, Tick("a", static () => CoroutineManager.DestroyCoroutine(FEEDBACK)));
        // A task that stops its own id still finishes the stage it is in, hence "a!" but no "a!!".
        Assert.Equal("a a!", Steps());
        CoroutineManager.CreateCoroutine(FEEDBACK, Tick("b", static () => CoroutineManager.CreateCoroutine(FEEDBACK, Tick("c"))));
        Scene.Register("Other", static () => { });
        Scene.Load("Other");
        // "c" starts inside b's stage, before "b!" is written, and both outlive the change of
        // scene.
        Assert.Equal("b c b! b!! c! c!!", Steps());
    });
}
