namespace Fivelane.Game;

/// <summary>A planet light as its feather. With luck it hovers over the first gap that it misses.</summary>
public sealed class FloatBallRole(RoleSetUp setUp)
    : CharmedRole(setUp, PrefsKey.KEY_FLOATBALL_PROBABILITY, new("level40_shengjiachong", "FloatBall01", "FloatBall03", "FloatBall06", ""))
{
    const string Floats = "FloatBall02", Remains = "lv40_glow_02_1";

    RoleSkins? skins;
    ParticleSystem? mist;
    bool hasGreeted;

    /// <summary>Testers want to see it as often as they like.</summary>
    static bool IsEndless => DebugSettings.ChangeRole;

    public override bool HasPassiveFloating => charmed;
    public override bool HasPassiveShield => charmed && IsEndless;

    public override void Init()
    {
        rollEnabled = false;
        base.Init();
        charmed |= IsEndless;
        whole.Show(Remains, false);
        mist = body.Get<ParticleSystem>("lv40_smoke_04");
        skins = new(body.Get<Renderer>("shengjiaqiu08"), (58, "Base/Role/shengjiachong01"), (59, "Base/Role/shengjiachong02"));
        skins.Follow(LevelDesigner.CurrentWorldThemeNumber);
    }

    public override void OnWaitingUpdate()
    {
        if (hasGreeted) return;
        hasGreeted = true;
        if (charmed) figure.Hold(Floats);
        body.Play(charmed ? "lv40_glow_05" : "lv40_glow_14");
        body.Say(charmed ? "xing_Sound" : "Fail_Sound");
    }

    public override void OnStartRolling()
    {
        base.OnStartRolling();
        figure.Release();
    }

    public override void OnUpdate(Vector3 position, BallState state, Tile? tile)
    {
        base.OnUpdate(position, state, tile);
        if (state is BallState.Rolling or BallState.SecondFloorRolling && mist is { IsPlaying: false }) mist.Play();
        skins!.Follow(LevelDesigner.CurrentWorldThemeNumber);
    }

    public override void OnJump(Tile? tile, bool superJump)
    {
        base.OnJump(tile, superJump);
        mist?.Stop();
    }

    public override void OnPropState(string prop, PropState state)
    {
        bool isFall = prop == PropNames.PropPassiveFloating;
        if (state == PropState.TriggerEnter && (isFall || IsEndless))
        {
            charmed = IsEndless;
            if (IsEndless) GameManager.sGUIShowText = isFall ? GameManager.FallText : GameManager.CrashText;
            if (isFall) OnPowerUsed();
        }
        else if (state == PropState.TriggerExit)
        {
            GameManager.sGUIShowText = 0;
            if (isFall) figure.Release();
        }
    }

    public override void OnDeath(DeathKind kind)
    {
        base.OnDeath(kind);
        if (kind == DeathKind.COLLIDE) Burst(Remains);
    }

    public override void Dispose()
    {
        skins?.Release();
        base.Dispose();
    }

    protected override void Arm(PropManager props)
    {
        props.AddProp<PropPassiveFloating>(PowerSeconds);
        if (IsEndless) props.AddProp<PropPassiveShield>(PowerSeconds);
    }

    protected override void OnPowerUsed()
    {
        figure.Hold(Floats);
        body.Say("Broken_Sound");
    }
}
