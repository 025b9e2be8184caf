namespace Fivelane.Game;

/// <summary>A clown's head. With luck it is whole and full of colour, and a hit only costs it that.</summary>
public sealed class ClownBallRole(RoleSetUp setUp)
    : CharmedRole(setUp, PrefsKey.KEY_CLOWNBALL_PROBABILITY, new("level_42_kulouqiu", "", "ClownBall_Jump", "ClownBall_BigJump", ""))
{
    const string Whole = "level_42_kulouqiu", Broken = "level_42_kulou02", Confetti = "death";
    const float RevealSeconds = 1;

    /// <summary>In which it looks at the player.</summary>
    static readonly Vector3 facing = new(60, 180, 0);

    float waited;
    bool isRevealed;

    string Greeting => charmed ? "kulou_start_success" : "kulou_start_fail";

    public override void Init()
    {
        base.Init();
        rollFactor = info.row.RoleParam1;
        rollReversed = true;
        GetGeometry()!.Transform.LocalAngles = facing;
        body.Show(Whole, false);
        body.Show(Broken, false);
    }

    public override void OnWaitingUpdate()
    {
        if (isRevealed) return;
        if (waited == 0) body.Play(Greeting);
        else if (waited >= RevealSeconds)
        {
            whole.Say(charmed ? "Success_Sound" : "Failer_Sound");
            ShowHead();
        }
        waited += Time.Delta;
    }

    public override void OnStartRolling()
    {
        base.OnStartRolling();
        body.Get<ParticleSystem>(Greeting)?.Stop();
        ShowHead();
    }

    public override void OnUpdate(Vector3 position, BallState state, Tile? tile)
    {
        base.OnUpdate(position, state, tile);
        if (state is BallState.Rolling or BallState.SecondFloorRolling) rollEnabled = true;
    }

    /// <summary>Whole, it turns to the player for its great leap and doesn't roll on until it is over.</summary>
    public override void OnJump(Tile? tile, bool superJump)
    {
        bool isGreat = superJump && charmed;
        base.OnJump(tile, isGreat);
        if (!isGreat) return;
        rollEnabled = false;
        GetGeometry()!.Transform.LocalAngles = facing;
        twin?.Root.Transform.LocalAngles = facing;
    }

    public override void OnDeath(DeathKind kind)
    {
        base.OnDeath(kind);
        if (kind == DeathKind.COLLIDE) Burst(Confetti);
    }

    public override void OnCloneShown(SceneObject clone)
    {
        base.OnCloneShown(clone);
        clone.Transform.LocalScale = new Vector3(0.75f);
        ShowHead();
    }

    protected override void OnPowerUsed()
    {
        whole.Play(Confetti);
        whole.Say("Broken_Sound");
        ShowHead();
    }

    void ShowHead()
    {
        isRevealed = true;
        foreach (var parts in (ReadOnlySpan<RoleParts?>)[body, twin])
        {
            parts?.Show(Whole, charmed);
            parts?.Show(Broken, !charmed);
        }
    }
}
