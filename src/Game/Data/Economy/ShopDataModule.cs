namespace Fivelane.Game;

/// <summary>Keeps the two hours of unlimited revives: notes when they begin, and ends them.</summary>
public sealed class ShopDataModule() : DataModule(DataModuleNames.ShopDataModule, LocalMessageType.CC_PROP_REFRESH)
{
    public static readonly Period UnlimitedRevives = new(PrefsKey.KEY_INFINITE_REVIVE_START_TIME, TimeSpan.FromHours(2));

    /// <summary>The player has them; they are taken away once their time is over.</summary>
    public static bool HasUnlimitedRevives
    {
        get
        {
            if (PropUtil.Unlimited_Revive <= 0) return false;
            if (UnlimitedRevives.IsRunning) return true;
            PropUtil.Unlimited_Revive = 0;
            return false;
        }
    }

    public override void HandleEvent(UiEvent e)
    {
        if (e.Payload is PropUtil.ID_UNLIMITED_REVIVE_FOR_TWO_HOURS) UnlimitedRevives.Begin();
    }
}
