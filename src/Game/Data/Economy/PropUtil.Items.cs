namespace Fivelane.Game;

// The items by name.
public sealed partial class PropUtil
{
    /// <summary>Balls are the lives of the player.</summary>
    public const int ID_BALL = 1;
    public const int ID_INFINITE = 2, ID_SHIELD = 3, ID_KEY = 4;

    /// <summary>Brings the ball back to a checkpoint.</summary>
    public const int ID_FUHUO = 5;

    /// <summary>Brings the ball back to where it fell.</summary>
    public const int ID_SUPER_HEART = 6;

    /// <summary>Opens a featured world.</summary>
    public const int ID_UNLOCK_KESTREL_BY_STARCALLER = 7;

    // Privileges for a time: above 0 while they run.
    public const int ID_UNLIMITED_REVIVE_FOR_TWO_HOURS = 8, ID_UNLIMITED_REVIVE_FOR_24_HOURS = 9, ID_UNLIMITED_BALL_FOR_24_HOURS = 10,
        ID_REVIVE_PRIVILEGE_FOR_14_DAYS = 11;

    public const int ID_DIAMOND = 12;

    // Balls to wear; they are owned or not. All ids from 100 to 999 are such.
    public const int ID_SHIELDBALL = 101, ID_BASKETBALL = 102, ID_MUMMYBALL = 103, ID_EYEBALL = 104, ID_MechanicsBALL = 105, ID_SnowBall = 106,
        ID_SoundBall = 107, ID_FloatBall = 108, ID_KestrelBall = 111, ID_NanguaBall = 112;

    public const int ID_FRAGMENT = 1000, ID_COLLECT_FRAGMENT = 1013, ID_ROLE_FRAG = 1014, ID_LEVEL_FRAG = 1015;

    // They open worlds as well.
    public const int ID_KESTREL_REMIX = 2001, ID_THISTLE = 2002, ID_THISTLE_REMIX = 2003, ID_HAPPY_BIRTHDAY = 2004;

    public const int ID_LEVEL_46 = 15;

    /// <summary>Opens all ghost nights.</summary>
    public const int ID_GHOST_NIGHTS = 2005;

    /// <summary>10 when the count can't be read.</summary>
    public static int Get_Ball => Get(ID_BALL, 10);

    /// <summary>Stores a new count. Who has unlimited balls keeps theirs.</summary>
    public static void Set_Ball(int count)
    {
        if (PlayerProfiler.HaveNotPurchasedPremium) Set(ID_BALL, count);
    }

    /// <summary>3 when the count can't be read.</summary>
    public static int Get_Shield => Get(ID_SHIELD, 3);
    public static void Set_Shield(int count) => Set(ID_SHIELD, count);

    public static int Get_YaoShi => Get(ID_KEY, 0);
    public static void Set_YaoShi(int count)
    {
        Reports.KeysGranted();
        Set(ID_KEY, count);
    }

    public static int Get_Fuhuo => Get(ID_FUHUO, 0);
    public static void Set_Fuhuo(int count) => Set(ID_FUHUO, count);

    public static int Get_Diamond => Get(ID_DIAMOND, 0);
    public static void Set_Diamond(int count) => Set(ID_DIAMOND, count);

    public static int Get_Fragment => Get(ID_FRAGMENT, 0);
    public static void Set_Fragment(int count) => Set(ID_FRAGMENT, count);

    public static int Get_Collect_Fragment => Get(ID_COLLECT_FRAGMENT, 0);

    // Who changes one of these shows it himself: nobody is told.
    public static int Super_Heart { get => Get(ID_SUPER_HEART, 0); set => Set(ID_SUPER_HEART, value, tells: false); }
    public static void Set_SuperHeart(int count) => Super_Heart = count;
    public static int Revive_Privilege
    {
        get => Get(ID_REVIVE_PRIVILEGE_FOR_14_DAYS, 0);
        set => Set(ID_REVIVE_PRIVILEGE_FOR_14_DAYS, value, tells: false);
    }

    public static int Role_Fragment { get => Get(ID_ROLE_FRAG, 0); set => Set(ID_ROLE_FRAG, value, tells: false); }
    public static int Level_Fragment { get => Get(ID_LEVEL_FRAG, 0); set => Set(ID_LEVEL_FRAG, value, tells: false); }

    /// <summary>Writing ends the privilege, whatever is written.</summary>
    public static int Unlimited_Revive { get => Get(ID_UNLIMITED_REVIVE_FOR_TWO_HOURS, 0); set => Set(ID_UNLIMITED_REVIVE_FOR_TWO_HOURS, 0); }
    /// <inheritdoc cref="Unlimited_Revive"/>
    public static int Unlimited_Revive_24h { get => Get(ID_UNLIMITED_REVIVE_FOR_24_HOURS, 0); set => Set(ID_UNLIMITED_REVIVE_FOR_24_HOURS, 0); }
    /// <inheritdoc cref="Unlimited_Revive"/>
    public static int Unlimited_Ball_24h { get => Get(ID_UNLIMITED_BALL_FOR_24_HOURS, 0); set => Set(ID_UNLIMITED_BALL_FOR_24_HOURS, 0); }
}
