namespace Fivelane.Game;

/// <summary>A wind-up toy: it opens when it leaps, and comes apart when it dies.</summary>
public sealed class MechanicsBallRole(RoleSetUp setUp)
    : CharacterRole(setUp, new("level_32_jixieqiu", "MechanicsBall01", "MechanicsBall04", "MechanicsBall03", "MechanicsBall02"))
{
    const string Sparks = "tx_weiqi 01";

    public override void Init()
    {
        rollEnabled = false;
        base.Init();
        figure.Roll();
    }

    public override void OnStartRolling() => body.Play(Sparks);

    public override void OnDeath(DeathKind kind)
    {
        base.OnDeath(kind);
        if (kind == DeathKind.COLLIDE) body.Show(Sparks, false);
    }
}
