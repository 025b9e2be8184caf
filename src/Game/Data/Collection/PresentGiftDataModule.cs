namespace Fivelane.Game;

/// <summary>An event in which things lie on the path, and presents are given for them. It is off until the server's settings call it out.</summary>
public sealed class PresentGiftDataModule : DataModule
{
    /// <summary>The event's time.</summary>
    public static readonly Period Activity = new(PrefsKey.KEY_COLLECTION_END_TIME, TimeSpan.FromDays(7), keepsEnd: true);

    /// <summary>Whether there is such an event these days. The server may say so.</summary>
    public static bool IsCalledOut;

    /// <summary>Things taken in the last run.</summary>
    public int collectedThisRun;

    /// <summary>Other places to collect from begin the event anew.</summary>
    public PresentGiftDataModule() : base(DataModuleNames.PresentGiftDataModule, LocalMessageType.CC_COLLECT_DATA)
    {
        string version = CollectionLayout.Instance.TableVersion;
        if (version != "" && PrefsStore.GetValue(PrefsKey.KEY_COLLECTION_ACTIVITY_FLAG, "") == version) return;
        PrefsStore.SetValue(PrefsKey.KEY_COLLECTION_ACTIVITY_FLAG, version);
        PrefsStore.SetValue(PrefsKey.KEY_COLLECTION_START_TIME, "");
        PrefsStore.SetValue(PrefsKey.KEY_COLLECTION_END_TIME, "");
        foreach (var gift in PresentGift.All) gift.IsReceived = false;
        PrefsStore.SetFlag(PrefsKey.KEY_COLLECTION_ACTIVITY_ON, false);
    }

    /// <summary>Things lie on the path. For each player the event's week begins with the first one that he finds.</summary>
    public bool IsActivityOn => IsCalledOut && (CanStartActivity || Activity.IsRunning);

    public bool CanStartActivity => IsCalledOut && Activity.Start is null;

    /// <summary>On the paths, and in the shop.</summary>
    public int GetCollectedCount() => CollectionLayout.Instance.FoundInAll + PropUtil.Get_Collect_Fragment;

    /// <summary>Enough was collected, and he hasn't had it yet. It waits for him beyond the event's end.</summary>
    public bool CanTake(PresentGift gift) => CanTake(gift, GetCollectedCount());

    public bool CanTakeAny
    {
        get
        {
            int collected = GetCollectedCount(); // deciphers a number for every world
            return Array.Exists(PresentGift.All, gift => CanTake(gift, collected));
        }
    }

    static bool CanTake(PresentGift gift, int collected) => collected >= gift.Needed && !gift.IsReceived;

    public void StartActivity()
    {
        PrefsStore.SetFlag(PrefsKey.KEY_COLLECTION_ACTIVITY_ON);
        PrefsStore.SetTime(PrefsKey.KEY_COLLECTION_START_TIME, SteadyClock.Now);
        Activity.Begin();
    }

    public override void HandleEvent(UiEvent e)
    {
        if (e is { Id: LocalMessageType.CC_COLLECT_DATA, Payload: int count }) collectedThisRun = count;
    }
}
