namespace Fivelane.Game;

/// <summary>A mummy. The cloth unwinds before the run, and shows whether somebody is awake in it.</summary>
public sealed class MummyBallRole(RoleSetUp setUp) : CharmedRole(setUp, PrefsKey.KEY_MUMMYBALL_PROBABILITY)
{
    const string
        Awake = "RoleLife", Asleep = "RoleDie",
        Dust = "tx_run", Hit = "tx_hit", Remains = "tx_dead",
        Wakes = "tx_start_success", SleepsOn = "tx_start_fail";
    const float UnwindSeconds = 1;

    Material? cloth;
    Curve? unwinding;
    float waited;
    bool isRevealed;

    public override void Init()
    {
        base.Init();
        rollFactor = info.row.RoleParam1;
        unwinding = whole.Get<AnimationCurveForBall>("AnimationCurveForOffset")?.mAnimationCurve;
        cloth = body.Get<Renderer>(charmed ? "tx_bengdai" : "tx_bengdai_fail")?.Material;
        whole.Show(Remains, false);
        foreach (string hidden in (ReadOnlySpan<string>)[Awake, Dust, Hit, Wakes, SleepsOn]) body.Show(hidden, false);
        body.Show(Asleep, true);
    }

    public override void OnWaitingUpdate()
    {
        if (isRevealed || LivesManager.OutOfLives) return;
        if (waited == 0) body.Play(charmed ? Wakes : SleepsOn);
        else if (waited > UnwindSeconds) ShowFigure();
        else if (cloth is not null && unwinding is not null) cloth.MainTextureOffset = new Vector2(unwinding.At(waited), 0);
        waited += Time.Delta;
    }

    public override void OnStartRolling()
    {
        base.OnStartRolling();
        body.Show(Wakes, false);
        body.Show(SleepsOn, false);
        ShowFigure();
        if (charmed && quality == DeviceQuality.High) body.Play(Dust);
    }

    public override void OnDeath(DeathKind kind)
    {
        base.OnDeath(kind);
        if (kind == DeathKind.COLLIDE) Burst(Remains);
    }

    public override void OnCloneShown(SceneObject clone)
    {
        base.OnCloneShown(clone);
        ShowFigure();
    }

    protected override void OnPowerUsed()
    {
        body.Play(Hit);
        body.Show(Dust, false);
        twin?.Show(Dust, false);
        ShowFigure();
    }

    void ShowFigure()
    {
        isRevealed = true;
        foreach (var parts in (ReadOnlySpan<RoleParts?>)[body, twin])
        {
            parts?.Show(Awake, charmed);
            parts?.Show(Asleep, !charmed);
        }
    }
}
