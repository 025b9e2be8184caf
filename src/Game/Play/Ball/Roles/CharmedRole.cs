namespace Fivelane.Game;

/// <summary>
/// A character with a power that spares the ball one death. Luck decides whether it is there;
/// the first run ever has it for sure, so that the player learns what it does.
/// </summary>
/// <param name="luck">Keeps what was drawn until the ball rolls, so that a new start doesn't change it; without it the power is always there.</param>
public abstract class CharmedRole(RoleSetUp setUp, PrefsKey? luck, FigureMoves moves = default) : CharacterRole(setUp, moves)
{
    const int Undecided = 0, Unlucky = 1, Lucky = 2;

    protected bool charmed { get; set; }

    /// <summary>Seconds for which nothing else can harm the ball either.</summary>
    protected virtual float PowerSeconds => info.row.RoleParam3;

    public override bool HasPassiveShield => charmed;

    public override void Init()
    {
        base.Init();
        charmed = luck is not { } key || RollCharm(key);
        Arm(Singleton<PropManager>.Instance);
    }

    public override void OnStartRolling()
    {
        if (luck is { } key) PrefsStore.SetNumber(key, Undecided);
    }

    public override void OnPropState(string prop, PropState state)
    {
        if (prop != PropNames.PropPassiveShield || state != PropState.TriggerEnter) return;
        charmed = false;
        NativeUtils.Instance.ShakePhone();
        OnPowerUsed();
    }

    public override void OnDeath(DeathKind kind)
    {
        base.OnDeath(kind);
        charmed = false;
    }

    protected virtual void Arm(PropManager props) => props.AddProp<PropPassiveShield>(PowerSeconds);

    /// <summary>The power has just spared the ball.</summary>
    protected abstract void OnPowerUsed();

    bool RollCharm(PrefsKey key)
    {
        if (PrefsStore.GetNumber(info.row.TrialCountKey, 0) == 0) return true;
        int drawn = PrefsStore.GetNumber(key, Undecided);
        if (drawn != Undecided) return drawn == Lucky;
        // Not by the game's own lots: they fall the same way in every run.
        bool lucky = int.Parse(info.row.RoleParam2, System.Globalization.CultureInfo.InvariantCulture) >= Random.Shared.Next(101);
        PrefsStore.SetNumber(key, lucky ? Lucky : Unlucky);
        return lucky;
    }
}
