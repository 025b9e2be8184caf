namespace Fivelane.Game;

/// <summary>
/// Keeps the clock of all waits, notices when the calendar is set back, and lets daily things be looked at again every few minutes.
/// </summary>
static class ClockWatch
{
    const float Seconds = 30;
    const int ChecksBetweenRefreshes = 10;

    /// <summary>Runs as long as the game does.</summary>
    public static IEnumerator<Wait> Run()
    {
        for (int count = 0; ; count++)
        {
            if (SteadyClock.Record()) EventCenter.Send(LocalMessageType.CC_CHANGE_TIME_FORWARD);
            if (count >= ChecksBetweenRefreshes)
            {
                count = 0;
                EventCenter.Send(LocalMessageType.CC_REFRESH_TIME);
            }
            yield return Wait.RealSeconds(Seconds);
        }
    }
}
