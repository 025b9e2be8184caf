using System.Threading;

namespace Fivelane.Engine;

/// <summary>Work for other threads whose results come back between two frames.</summary>
static class Background
{
    static readonly List<Errand> running = [];

    /// <param name="work">Must touch nothing of the game and not throw.</param>
    /// <param name="done">Runs on the main thread.</param>
    public static void Run<T>(Func<T> work, Action<T> done) => Run(new Call<T>(work, done));

    public static void Run(Errand errand)
    {
        running.RemoveAll(static j => j.IsDone);
        running.Add(errand);
        errand.Begin();
    }

    /// <summary>Waits for all of it, so that a frame moved by hand sees the same in every run.</summary>
    public static void Settle()
    {
        foreach (var errand in running) errand.Wait();
        running.Clear();
    }

    sealed class Call<T>(Func<T> work, Action<T> done) : Errand
    {
        T result = default!;

        protected override void Work() => result = work();
        protected override void Finish() => done(result);
    }
}

/// <summary>A piece of work for another thread. Once done it can run again, and then takes no new memory.</summary>
abstract class Errand : IThreadPoolWorkItem
{
    readonly ManualResetEventSlim done = new(true);
    readonly Action finish;

    protected Errand() => finish = Finish;

    public bool IsDone => done.IsSet;

    /// <summary>On another thread. Must touch nothing of the game and not throw.</summary>
    protected abstract void Work();

    /// <summary>On the main thread, between two frames.</summary>
    protected abstract void Finish();

    public void Begin()
    {
        done.Reset();
        ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    public void Wait() => done.Wait();

    void IThreadPoolWorkItem.Execute()
    {
        Work();
        MainThread.Post(finish);
        done.Set();
    }
}
