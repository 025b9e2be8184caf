using System.Globalization;

namespace Fivelane.Game;

/// <summary>The player's things: a stored count for each item, announced whenever it changes.</summary>
public sealed class PropUtil : Component
{
    public const int ID_BALL = 1, ID_INFINITE = 2, ID_SHIELD = 3, ID_UNLIMITED_REVIVE_FOR_24_HOURS = 9, ID_UNLIMITED_BALL_FOR_24_HOURS = 10, ID_DIAMOND = 12;

    const string healthKey = "key_qx_health";

    static bool propsInitialised;

    /// <summary>Balls are the lives of the player; 10 when the count can't be read.</summary>
    public static int Get_Ball => Get(ID_BALL, 10);

    /// <summary>Stores a new count. Who has unlimited balls keeps theirs.</summary>
    public static void Set_Ball(int count)
    {
        if (PlayerProfiler.HaveNotPurchasedPremium) Set(ID_BALL, count);
    }

    /// <summary>3 when the count can't be read.</summary>
    public static int Get_Shield => Get(ID_SHIELD, 3);
    public static void Set_Shield(int count) => Set(ID_SHIELD, count);

    /// <summary>The player owns the ball that an item stands for.</summary>
    public static bool HasBall(int item) => Get(item, 0) > 0;

    /// <summary>Hearts for the climbing tower; without any, they come back after an hour.</summary>
    public static int health
    {
        get => int.TryParse(PrefsStore.GetSecuredValue(healthKey, ""), CultureInfo.InvariantCulture, out int hearts) ? hearts : 0;
        set
        {
            PrefsStore.SetSecuredValue(healthKey, value.ToString(CultureInfo.InvariantCulture));
            if (value < 1) PrefsStore.SetValue(PrefsKey.KEY_RESTORE_HEALTH_TIME, TimeUtil.Format(Time.Now.AddHours(1)));
            Singleton<EventCenter>.Instance.Dispatch(LocalMessageType.CC_HEALTH_CHANGE);
        }
    }

    public static int Get_Diamond => Get(ID_DIAMOND, 0);
    public static void Set_Diamond(int count) => Set(ID_DIAMOND, count);

    /// <summary>Writing ends the privilege, whatever is written.</summary>
    public static int Unlimited_Revive_24h { get => Get(ID_UNLIMITED_REVIVE_FOR_24_HOURS, 0); set => Set(ID_UNLIMITED_REVIVE_FOR_24_HOURS, 0); }
    /// <inheritdoc cref="Unlimited_Revive_24h"/>
    public static int Unlimited_Ball_24h { get => Get(ID_UNLIMITED_BALL_FOR_24_HOURS, 0); set => Set(ID_UNLIMITED_BALL_FOR_24_HOURS, 0); }

    public static PropRecord? getItem(int id) => Singleton<TableRegistry>.Instance.GetPropTable().GetById(id);

    /// <summary>Gives every item its first count, once on each device.</summary>
    public static void InitPropCounts()
    {
        if (propsInitialised) return;
        propsInitialised = true;
        foreach (var row in Singleton<TableRegistry>.Instance.GetPropTable().GetAll())
        {
            if (row.id == ID_INFINITE || Prefs.GetInt(row.initFlagKey, -1) != -1) continue;
            Write(row, FirstCount(row));
            Prefs.SetInt(row.initFlagKey, 1);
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

    static int Get(int id, int otherwise)
    {
        InitPropCounts();
        return getItem(id) is { } row && int.TryParse(PrefsStore.GetSecuredValue(row.countKey, ""), CultureInfo.InvariantCulture, out int count) ? count : otherwise;
    }

    static void Set(int id, int count)
    {
        InitPropCounts(); // later it would overwrite this count
        if (getItem(id) is not { } row) return;
        Write(row, count);
        Singleton<EventCenter>.Instance.Dispatch(LocalMessageType.CC_PROP_REFRESH, id);
    }

    static void Write(PropRecord row, int count) => PrefsStore.SetSecuredValue(row.countKey, count.ToString(CultureInfo.InvariantCulture));
}
