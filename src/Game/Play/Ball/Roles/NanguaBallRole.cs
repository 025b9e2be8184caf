namespace Fivelane.Game;

/// <summary>A pumpkin with a candle in it, which takes the first hit of every run.</summary>
public sealed class NanguaBallRole(RoleSetUp setUp) : CharmedRole(setUp, null, new("level_52_juesegua01", "", "", "", ""))
{
    const string Embers = "tx_run", Smoke = "tx_hit", Remains = "tx_dead", GoesOut = "NanguaBall_Death";

    public override void Init()
    {
        base.Init();
        rollFactor = 1.5f;
        whole.Show(Remains, false);
        if (quality == DeviceQuality.High) body.Play(Embers);
    }

    public override void OnDeath(DeathKind kind)
    {
        base.OnDeath(kind);
        if (kind == DeathKind.COLLIDE) Burst(Remains);
    }

    public override void OnCloneShown(SceneObject clone)
    {
        base.OnCloneShown(clone);
        clone.Transform.LocalAngles = turned;
        if (!charmed) figure.Play(GoesOut);
    }

    protected override void OnPowerUsed()
    {
        foreach (var parts in (ReadOnlySpan<RoleParts?>)[body, twin])
        {
            parts?.Play(Smoke);
            parts?.Show(Embers, false);
        }
        figure.Play(GoesOut);
    }
}
