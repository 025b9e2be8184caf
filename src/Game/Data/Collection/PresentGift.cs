namespace Fivelane.Game;

/// <summary>How a present looks. The smaller one of the middle, and the hero with a ball, wait for an event that gives them.</summary>
public enum EGiftType { low, medium, medium_cn, high, high_with_ball }

/// <summary>One of the presents of the collecting event, given once for so many things collected.</summary>
public sealed record PresentGift(EGiftType Kind, int Needed, PrefsKey Received, params (int Item, int Amount)[] Things)
{
    public static readonly PresentGift[] All =
    [
        new(EGiftType.low, 3, PrefsKey.KEY_RECEIVE_LOW_REWARD, (PropUtil.ID_SHIELD, 3), (PropUtil.ID_FUHUO, 4)),
        new(EGiftType.medium, 8, PrefsKey.KEY_RECEIVE_MEDIUM_REWARD,
            (PropUtil.ID_KEY, 3), (PropUtil.ID_SHIELD, 6), (PropUtil.ID_FUHUO, 8), (PropUtil.ID_BALL, 50)),
        new(EGiftType.high, 15, PrefsKey.KEY_RECEIVE_HIGH_REWARD, (PropUtil.ID_SnowBall, 1)),
    ];

    /// <summary>Each is given once, whichever machine he plays on; once this is off it can be had again.</summary>
    public bool IsReceived { get => PrefsStore.GetFlag(Received); set => PrefsStore.SetFlag(Received, value); }

    public void Receive()
    {
        IsReceived = true;
        foreach (var (item, amount) in Things)
            if (!PropUtil.Has(item)) PropUtil.addProp(item, amount);
    }
}
