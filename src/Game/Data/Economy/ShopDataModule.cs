namespace Fivelane.Game;

/// <summary>Notes when the two hours of unlimited revives began: whenever they are granted, or ended.</summary>
public sealed class ShopDataModule : IDataModule
{
    public string GetName() => DataModuleNames.ShopDataModule;
    public void RegisterEvents(EventCenter events) => events.AddListener(LocalMessageType.CC_PROP_REFRESH, this);

    public void HandleEvent(UiEvent e)
    {
        if (e.Payload is not PropUtil.ID_UNLIMITED_REVIVE_FOR_TWO_HOURS) return;
        string now = TimeUtil.Format(Time.Now);
        PrefsStore.SetValue(PrefsKey.KEY_INFINITE_REVIVE_START_TIME, now);
        PrefsStore.SetValue(PrefsKey.KEY_LAST_RECORD_TIME, now);
    }
}
