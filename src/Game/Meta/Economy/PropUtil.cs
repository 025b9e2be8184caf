using System.Globalization;

namespace Fivelane.Game;

/// <summary>The player's things: a stored count for each item, announced whenever it changes.</summary>
public sealed class PropUtil : Component
{
    public const int ID_BALL = 1, ID_INFINITE = 2, ID_SHIELD = 3, ID_UNLIMITED_REVIVE_FOR_24_HOURS = 9, ID_UNLIMITED_BALL_FOR_24_HOURS = 10;

    static bool propsInitialised;

    /// <summary>Balls are the lives of the player; 10 when the count can't be read.</summary>
    public static int Get_Ball => Get(ID_BALL, 10);

    /// <summary>Stores a new count. Who has unlimited balls keeps theirs.</summary>
    public static void Set_Ball(int count)
    {
        if (PlayerProfiler.HaveNotPurchasedPremium) Set(ID_BALL, count);
    }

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
