/*
 * Keeps the player's stock of revives, and counts the revives used in a level and the offers to
 * buy more. OnEvent turns game events into changes of these counts. The stock and the offers go
 * through PrefsGate, while the level's revives and both limit flags live only in memory. Refresh
 * starts the offers again unless the stats module says it is still the same day.
 */
namespace Fivelane.Game;

/// <summary>Stored counts of something the player owns, kept in step by events.</summary>
public abstract class PropDataRecord
{
    public abstract int PropCount { get; set; }
    public abstract void Refresh();
    public abstract void OnEvent(UiEvent e);
}

/// <summary>How often the player may still go on from a checkpoint, and how often he was offered to buy that.</summary>
public sealed class PropArchiveRecord : PropDataRecord
{
    const string Key = "User.Props.Data.Archiving.";
    const int MostRevives = 2, MostOffers = 1;

    public override int PropCount { get => PrefsGate.GetInt(Key + "PropCount", 2); set => PrefsGate.SetInt(Key + "PropCount", value); }
    public int BuyCount { get => PrefsGate.GetInt(Key + "BuyCount"); set => PrefsGate.SetInt(Key + "BuyCount", value); }

    /// <summary>In the present level.</summary>
    public int ReviveCount { get; private set; }
    public bool IsReviveUpperLimit { get; set; }
    public bool IsBuyUpperLimit { get; set; }
    public bool IsHaveProp => PropCount > 0;

    /// <summary>Offers are counted anew every day.</summary>
    public override void Refresh()
    {
        // Without the stats module the comparison sees null, which is not true either, so the
        // offers are reset then too.
        if (Modules.Find<UserStatsDataModule>()?.IsSameDay() != true) SetBuyCount(0);
    }

    public override void OnEvent(UiEvent e)
    {
        switch (e.Id)
        {
            case LocalMessageType.CC_ENTER_LEVEL: SetReviveCount(0); break;
            case LocalMessageType.CC_SET_REVIVEONCE: SetReviveCount(ReviveCount + 1); break;
            case LocalMessageType.CC_RESET_SHOWBUYREVIVECOUNT: SetBuyCount(0); break;
            case LocalMessageType.CC_SET_SHOWBUYREVIVEONCE: SetBuyCount(BuyCount + 1); break;
            case LocalMessageType.CC_EXPEND_REVIVEPROP: PropCount = Math.Max(PropCount - 1, 0); break;
            // The payload must be a boxed int; anything else throws here.
            case LocalMessageType.CC_SET_REVIVEPROP: PropCount += (int)e.Payload!; break;
        }
    }

    public override string ToString() =>
        $"{Key[..^1]} ----->PropCount={PropCount}\nReviveCount={ReviveCount}\nBuyCount={BuyCount}\n"
        + $"IsHaveProp={IsHaveProp}\nIsReviveUpperLimit={IsReviveUpperLimit}\nIsBuyUpperLimit={IsBuyUpperLimit}\n";

    /// <summary>
    /// The flag turns on past the limit, not at it: with MostRevives 2, counts 1 and 2 leave it
    /// false and 3 sets it.
    /// </summary>
    void SetReviveCount(int count) => (ReviveCount, IsReviveUpperLimit) = (count, count > MostRevives);
    void SetBuyCount(int count) => (BuyCount, IsBuyUpperLimit) = (count, count > MostOffers);
}
