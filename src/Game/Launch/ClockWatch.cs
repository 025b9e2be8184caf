namespace Fivelane.Game;

/// <summary>Notices when the device's clock goes back, and lets daily things be looked at again every few minutes.</summary>
static class ClockWatch
{
    const float Seconds = 30;
    const int ChecksBetweenRefreshes = 10;

    /// <summary>Runs as long as the game does.</summary>
    public static IEnumerator<Wait> Run()
    {
        for (int count = 0; ; count++)
        {
            var now = Time.Now;
            bool known = TimeUtil.TryParse(PrefsStore.GetValue(PrefsKey.KEY_LAST_RECORD_TIME, ""), out var last);
            // Times are stored to the second.
            if (known && now < last) EventCenter.Send(LocalMessageType.CC_CHANGE_TIME_FORWARD);
            PrefsStore.SetValue(PrefsKey.KEY_LAST_RECORD_TIME, TimeUtil.Format(now));
            if (count >= ChecksBetweenRefreshes)
            {
                count = 0;
                EventCenter.Send(LocalMessageType.CC_REFRESH_TIME);
            }
            yield return Wait.RealSeconds(Seconds);
        }
    }
}
