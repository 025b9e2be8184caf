namespace Fivelane.Game;

/// <summary>
/// Keeps what comes late, such as an answer that nobody waits for any more, until it disturbs nobody: on the home page, or beside a result.
/// Nothing of it ever shows during a run.
/// </summary>
public static class QuietMoments
{
    const float SecondsBetweenLooks = 0.25f;

    static readonly Queue<Action> waiting = [];

    /// <summary>Whether something may be told now. Whoever starts the game knows its screens.</summary>
    public static Func<bool> IsNow { get; set; } = static () => true;

    /// <summary>Runs what tells the player something at the next quiet moment, one after the other.</summary>
    public static void Tell(Action message)
    {
        waiting.Enqueue(message);
        if (waiting.Count == 1) CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_QUIET_MOMENT, Watch());
    }

    static IEnumerator<Wait> Watch()
    {
        while (waiting.Count > 0)
        {
            if (IsNow())
            {
                Guard.Run(waiting.Peek());
                waiting.Dequeue();
            }
            yield return Wait.RealSeconds(SecondsBetweenLooks);
        }
    }
}
