namespace Fivelane.Game;

/// <summary>
/// The shield that the player buys and arms with a button. It takes the next hit, and all that follow while the ball blinks;
/// only then is it taken from the stock. Reward boxes arm one for nothing.
/// </summary>
public sealed class PropsShield : Component
{
    enum ShieldState { None, Useing, Trigger, Over }

    public const int StartingShield = 3, MaximumShield = 99999999;
    const string ShieldKey = "SHIELDKEY_";
    const float BlinkSeconds = 0.5f;

    static readonly Color grey = new(0.5f, 0.5f, 0.5f);
    static readonly ColorCycle blinkColors = new(new(0, 0, 1), new(1, 0.9215686f, 0.0156863f), Color.Black, new(0, 1, 0), grey, grey, Color.White);

    static ShieldState shieldState;
    static float blinkTimeLeft = BlinkSeconds;

    /// <summary>The armed shield was a gift.</summary>
    public static bool IsFreeShield { get; private set; }
    public static bool IsUseingShield => shieldState is ShieldState.Useing or ShieldState.Trigger;
    public static bool IsTrigger => shieldState == ShieldState.Trigger;
    public static int ShieldLeft => PropUtil.Get_Shield;
    public static bool OutOfShield => ShieldLeft == 0;

    /// <summary>How many hits shields took in a world.</summary>
    public static int GetShieldUse(int world) => PrefsGate.GetInt(ShieldKey + world);

    public static void AddShield(int count)
    {
        PropUtil.Set_Shield(count + ShieldLeft);
        EventCenter.Send(LocalMessageType.CC_SHIELD_ADD);
    }

    public static void TakeShield() => PropUtil.Set_Shield(ShieldLeft - 1);

    /// <summary>A video for a shield was watched, or not.</summary>
    public static void ShieldVideoCallback(bool success)
    {
        if (!success) return;
        AddShield(1);
        ShieldVideos.CountOne();
    }

    /// <summary>Arms a shield of the stock.</summary>
    public static void UseShield()
    {
        resetShield();
        shieldState = ShieldState.Useing;
        ShowArmed();
    }

    /// <summary>For a ball that waits. Behind a portal its shield is seen once the ball is.</summary>
    public static void ShowArmed()
    {
        if (IsUseingShield && CurrentWorld.Num == GameManager.FirstWorld) Ball.Present.OrNull()?.ShowShield();
    }

    public static void UseShieldFree()
    {
        resetShield();
        IsFreeShield = true;
        shieldState = ShieldState.Useing;
        Ball.Present.OrNull()?.ShowShield();
    }

    /// <summary>Takes a hit.</summary>
    public static void TriggerShield()
    {
        if (shieldState != ShieldState.Useing) return;
        shieldState = ShieldState.Trigger;
        if (!IsFreeShield) TakeShield();
        if (GameSounds.AreOn) Ball.Present.OrNull()?.ShieldSound.OrNull()?.Play();
        NativeUtils.Instance.ShakePhone();
        PrefsGate.SetInt(ShieldKey + CurrentWorld.Num, GetShieldUse(CurrentWorld.Num) + 1);
    }

    /// <summary>Every frame of play while a shield is armed.</summary>
    public static void UpdateProps()
    {
        if (!IsTrigger) return;
        blinkColors.Step();
        blinkTimeLeft -= Time.Delta;
        if (blinkTimeLeft > 0) return;
        blinkTimeLeft = 0;
        ColorCycle.ShowOwnColor();
        Ball.Present.OrNull()?.HideShield();
        shieldState = ShieldState.Over;
    }

    public static void resetShield()
    {
        shieldState = ShieldState.None;
        blinkTimeLeft = BlinkSeconds;
        blinkColors.Restart();
        IsFreeShield = false;
    }
}
