namespace Fivelane.Game;

/// <summary>Keeps the two hours of unlimited revives: notes when they begin, and ends them.</summary>
public sealed class ShopDataModule() : DataModule(DataModuleNames.ShopDataModule, LocalMessageType.CC_PROP_REFRESH)
{
    public static readonly TimeSpan ReviveTime = TimeSpan.FromHours(2);

    /// <summary>When the unlimited revives began. They end once their time is over, or when the clock was turned back.</summary>
    public static DateTime? RevivesSince
    {
        get
        {
            if (PropUtil.Unlimited_Revive <= 0) return null;
            bool isKnown = TimeUtil.TryParse(PrefsStore.GetValue(PrefsKey.KEY_INFINITE_REVIVE_START_TIME, ""), out var start);
            bool isBack = TimeUtil.TryParse(PrefsStore.GetValue(PrefsKey.KEY_LAST_RECORD_TIME, ""), out var last) && Time.Now < last;
            if (isKnown && !isBack && TimeUtil.IsNowWithin(Time.Now, start, start + ReviveTime)) return start;
            PropUtil.Unlimited_Revive = 0;
            return null;
        }
    }

    public override void HandleEvent(UiEvent e)
    {
        if (e.Payload is not PropUtil.ID_UNLIMITED_REVIVE_FOR_TWO_HOURS) return;
        string now = TimeUtil.Format(Time.Now);
        PrefsStore.SetValue(PrefsKey.KEY_INFINITE_REVIVE_START_TIME, now);
        PrefsStore.SetValue(PrefsKey.KEY_LAST_RECORD_TIME, now);
    }
}
