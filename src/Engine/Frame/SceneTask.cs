namespace Fivelane.Engine;

/// <summary>A running sequence of steps with waits in between, owned by a component.</summary>
public sealed class SceneTask
{
    /// <summary>Sums of many steps differ in their last digits; a wait must not outlast a clip of its length by a frame.</summary>
    const double Rounding = 1e-6;

    readonly Component owner;
    readonly IEnumerator<Wait> steps;
    double until;
    int startedInFrame;

    internal SceneTask(Component owner, IEnumerator<Wait> steps) => (this.owner, this.steps) = (owner, steps);

    public bool IsRunning { get; private set; } = true;

    internal Component Owner => owner;
    internal bool WaitsForEndOfFrame => IsRunning && steps.Current.For == Wait.Kind.EndOfFrame;

    /// <summary>Ends the task for good; from inside, the running step still finishes.</summary>
    public void Stop() => IsRunning = false;

    internal void Advance()
    {
        try
        {
            if (!steps.MoveNext()) { IsRunning = false; return; }
        }
        catch (Exception e)
        {
            IsRunning = false;
            Guard.Report(e, owner);
            return;
        }
        var wait = steps.Current;
        startedInFrame = Time.Frame;
        until = wait.For switch
        {
            Wait.Kind.GameSeconds => Time.Game + wait.Duration,
            Wait.Kind.RealSeconds => Time.Real + wait.Duration,
            _ => 0,
        };
    }

    internal bool IsDue()
    {
        if (!IsRunning || startedInFrame == Time.Frame) return false;
        var wait = steps.Current;
        return wait.For switch
        {
            Wait.Kind.NextFrame => true,
            Wait.Kind.GameSeconds => Time.Game >= until - Rounding,
            Wait.Kind.RealSeconds => Time.Real >= until - Rounding,
            Wait.Kind.Condition => IsConditionMet(wait.Done!),
            _ => false,
        };
    }

    bool IsConditionMet(Func<bool> done)
    {
        try { return done(); }
        catch (Exception e)
        {
            IsRunning = false;
            Guard.Report(e, owner);
            return false;
        }
    }
}

/// <summary>Resumes tasks in the order in which they were started.</summary>
static class TaskScheduler
{
    static readonly List<SceneTask> tasks = [];
    static readonly List<SceneTask> running = [];

    public static SceneTask Start(Component owner, IEnumerator<Wait> steps)
    {
        var task = new SceneTask(owner, steps);
        tasks.Add(task);
        if (!owner.IsSwitchedOn)
        {
            EngineLog.Error($"\"{owner.Name}\" is not active and can't run a task");
            task.Stop();
        }
        else task.Advance();
        return task;
    }

    public static void StopAll(Component owner)
    {
        foreach (var t in tasks)
            if (ReferenceEquals(t.Owner, owner)) t.Stop();
    }

    /// <summary>Goes on with every task whose wait is over.</summary>
    public static void RunDue()
    {
        if (tasks.Count == 0) return;
        running.AddRange(tasks);
        foreach (var t in running)
            if (t.IsDue()) t.Advance();
        running.Clear();
        tasks.RemoveAll(static t => !t.IsRunning);
    }

    /// <summary>Goes on with the tasks that wait for the drawn picture; one that asks again gets the next frame's.</summary>
    public static void RunEndOfFrame()
    {
        foreach (var t in tasks)
            if (t.WaitsForEndOfFrame) running.Add(t);
        foreach (var t in running)
            if (t.IsRunning) t.Advance();
        running.Clear();
    }
}
