using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// The player's things: a stored count for each item, announced with the item's id as it changes. Nothing is kept in memory, so everybody
/// reads what was written last. What one call writes, and all that its caller writes in the same frame, reaches the disk together: whoever
/// takes a price and hands over the goods without a wait between can't be interrupted halfway.
/// </summary>
public sealed partial class PropUtil : Component
{
    const string healthKey = "key_qx_health", FirstBallsKey = "PROP_FIRST_1";

    /// <summary>Stands in the place of the count of a ball that is owned.</summary>
    const string HAS_BALL = "OWNED";

    const int FirstSkin = 100, LastSkin = 999;

    /// <summary>After the last heart of the tower was lost, all come back.</summary>
    public static readonly Period HealthReturns = new(PrefsKey.KEY_RESTORE_HEALTH_TIME, TimeSpan.FromHours(1), keepsEnd: true);

    static bool propsInitialised;

    public static PropRecord? getItem(int id) => Singleton<TableRegistry>.Instance.GetPropTable().GetById(id);

    /// <summary>How many there are of any item; 1 for a ball that is owned, and for unlimited balls.</summary>
    public static int getPropCount(int id) => id switch
    {
        >= FirstSkin and <= LastSkin => HasBall(id) ? 1 : 0,
        ID_INFINITE => PlayerProfiler.HavePurchasedPremium ? 1 : 0,
        _ => Get(id, 0),
    };

    /// <summary>
    /// Gives an amount of any item, or takes it. A count may fall below zero: whoever sells asks first. Balls to wear and unlimited balls
    /// have no amount.
    /// </summary>
    public static void addProp(int id, int amount)
    {
        switch (id)
        {
            case ID_UNLIMITED_BALL_FOR_24_HOURS: StartUnlimitedDay(); break;
            case ID_INFINITE: StartUnlimitedBalls(); break;
            case >= FirstSkin and <= LastSkin: AddBall(id); break;
            default:
                Set(id, Get(id, 0) + amount);
                if (id == ID_KEY) Reports.KeysGranted();
                break;
        }
    }

    /// <summary>Had once and never used up: balls without end, balls to wear, worlds.</summary>
    public static bool IsForGood(int id) => id is ID_INFINITE or ID_LEVEL_46 or >= FirstSkin and <= LastSkin or >= ID_KESTREL_REMIX;

    /// <summary>Above 0 only while its time runs.</summary>
    public static bool IsForATime(int id) => id is >= ID_UNLIMITED_REVIVE_FOR_TWO_HOURS and <= ID_REVIVE_PRIVILEGE_FOR_14_DAYS;

    /// <summary>
    /// The player has it and no use for another one: it is his for good, or its time still runs. Of all else he can always have more.
    /// </summary>
    public static bool Has(int id) => id switch
    {
        ID_INFINITE => PlayerProfiler.HavePurchasedPermanentPremium, // the day of the play package brings them, too, but not for good
        ID_UNLIMITED_REVIVE_FOR_TWO_HOURS => ShopDataModule.HasUnlimitedRevives,
        ID_REVIVE_PRIVILEGE_FOR_14_DAYS => RevivePrivilegeDataModule.IsPrivilegeActive(),
        _ => IsForGood(id) && getPropCount(id) > 0,
    };

    /// <summary>Takes what was given, as far as it is still there.</summary>
    public static void TakeBack(int id, int amount)
    {
        if (id == ID_INFINITE) PlayerProfiler.OnPremiumModeReturned();
        else if (id is >= FirstSkin and <= LastSkin) Set(id, 0);
        else Set(id, Math.Max(0, Get(id, 0) - amount));
    }

    /// <summary>The player owns the ball that an item stands for.</summary>
    public static bool HasBall(int item) => Read(item) == HAS_BALL;

    /// <summary>Makes a ball the player's own.</summary>
    public static void AddBall(int item)
    {
        Reports.BallGranted(item);
        Set(item, HAS_BALL);
    }

    /// <summary>Hearts for the climbing tower; without any, they come back after an hour.</summary>
    public static int health
    {
        get => PrefsStore.GetSecuredNumber(healthKey, 0);
        set
        {
            PrefsStore.SetSecuredNumber(healthKey, value);
            if (value < 1) HealthReturns.Begin();
            EventCenter.Send(LocalMessageType.CC_HEALTH_CHANGE);
        }
    }

    /// <summary>What a new player had of an item when this one began.</summary>
    public static int FirstOf(int id)
    {
        int usual = getItem(id)?.initialCount ?? 0;
        return id == ID_BALL ? PrefsGate.GetInt(FirstBallsKey, usual) : usual;
    }

    /// <summary>Gives every item its first count, once on each device.</summary>
    public static void InitPropCounts()
    {
        if (propsInitialised) return;
        propsInitialised = true;
        foreach (var row in Singleton<TableRegistry>.Instance.GetPropTable().GetAll())
        {
            if (row.id == ID_INFINITE || PrefsGate.HasKey(row.initFlagKey)) continue;
            PrefsStore.SetSecuredValue(row.countKey, Text(FirstCount(row)));
            PrefsGate.SetInt(row.initFlagKey, 1);
            if (row.id == ID_BALL) PrefsGate.SetInt(FirstBallsKey, LivesManager.StartingLives);
        }
    }

    protected override void OnEnable() => InitPropCounts();

    /// <summary>Balls and shields come from where older versions kept them.</summary>
    static int FirstCount(PropRecord row) => row.id switch
    {
        ID_BALL => new PersistantSecuredRangedInt("LVS", 0, LivesManager.MaximumLives, initial: LivesManager.StartingLives).Get(),
        ID_SHIELD => new PersistantSecuredRangedInt("PROP_SHIELD", 0, 99999999, initial: 3).Get(),
        _ => Math.Max(0, row.initialCount),
    };

    /// <summary>The day itself is kept by the play package; who ran out of balls can go on at once.</summary>
    static void StartUnlimitedDay()
    {
        if (PlayerProfiler.HavePurchasedPermanentPremium) return;
        if (LivesManager.OutOfLives) LivesManager.RechargeLives(1);
        EventCenter.Send(LocalMessageType.CC_LIVE_PERRECHARGE);
    }

    static void StartUnlimitedBalls()
    {
        PlayerProfiler.OnPremiumModePurchase();
        EventCenter.Send(LocalMessageType.CC_LIVE_PURCHASE);
    }

    static int Get(int id, int otherwise) => int.TryParse(Read(id), CultureInfo.InvariantCulture, out int count) ? count : otherwise;

    static string Read(int id)
    {
        InitPropCounts();
        return getItem(id) is { } row ? PrefsStore.GetSecuredValue(row.countKey, "") : "";
    }

    static void Set(int id, int count, bool tells = true) => Set(id, Text(count), tells);

    static void Set(int id, string value, bool tells = true)
    {
        InitPropCounts(); // later it would overwrite this count
        if (getItem(id) is not { } row) return;
        PrefsStore.SetSecuredValue(row.countKey, value);
        if (tells) EventCenter.Send(LocalMessageType.CC_PROP_REFRESH, id);
    }

    static string Text(int count) => count.ToString(CultureInfo.InvariantCulture);
}
