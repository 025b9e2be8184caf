using System.Collections.Concurrent;

namespace Fivelane.Engine;

/// <summary>The only way from a worker thread into the game: what is posted runs between two frames.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> queue = new();

    public static void Post(Action action) => queue.Enqueue(action);

    internal static void RunQueued()
    {
        for (int n = queue.Count; n > 0 && queue.TryDequeue(out var action); n--) Guard.Run(action);
    }
}
