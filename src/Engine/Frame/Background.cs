using System.Threading.Tasks;

namespace Fivelane.Engine;

/// <summary>Work for other threads whose results come back between two frames.</summary>
static class Background
{
    static readonly List<Task> running = [];

    /// <param name="work">Must touch nothing of the game and not throw.</param>
    /// <param name="done">Runs on the main thread.</param>
    public static void Run<T>(Func<T> work, Action<T> done)
    {
        running.RemoveAll(static t => t.IsCompleted);
        running.Add(Task.Run(() =>
        {
            var result = work();
            MainThread.Post(() => done(result));
        }));
    }

    /// <summary>Waits for all of it, so that a frame moved by hand sees the same in every run.</summary>
    public static void Settle()
    {
        foreach (var task in running) task.Wait();
        running.Clear();
    }
}
