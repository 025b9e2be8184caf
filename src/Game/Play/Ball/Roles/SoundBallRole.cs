namespace Fivelane.Game;

/// <summary>A singing loudspeaker, coloured by the worlds made for it. Its shield is a wave of sound.</summary>
public sealed class SoundBallRole(RoleSetUp setUp)
    : CharmedRole(setUp, PrefsKey.KEY_ECHOBALL_PROBABILITY, new("level_37_juseqiu", "SoundBall01", "SoundBall04", "SoundBall03", "SoundBall02"))
{
    const string Shield = "hudun", Wave = "dun_1", Appears = "hudun_in", StaysAway = "hudun_out", Beats = "hudun_idle", Breaks = "hudun_dead";
    const int FirstSkin = 57;

    static readonly Dictionary<int, Color> lights = new()
    {
        [55] = Color.Bytes(167, 255, 0, 170), [56] = Color.Bytes(255, 32, 230, 170), [57] = Color.Bytes(248, 86, 165, 170),
    };

    RoleSkins? skins;
    bool hasGreeted;

    protected override float PowerSeconds => 0.7f;

    public override void Init()
    {
        rollEnabled = false;
        base.Init();
        skins = new(body.Get<Renderer>("jueseqiu3702"),
            (55, "Base/Role/jueseqiu_yinxiang"), (56, "Base/Role/jueseqiu_yinxiang1"), (57, "Base/Role/jueseqiu_yinxiang2"));
        Colour(FirstSkin);
    }

    public override void OnWaitingUpdate()
    {
        if (hasGreeted) return;
        hasGreeted = true;
        Ripple(charmed ? Appears : StaysAway);
        whole.Say(charmed ? "Success_Sound" : "Failer_Sound");
    }

    public override void OnStartRolling()
    {
        base.OnStartRolling();
        if (charmed) Ripple(Beats, PlayStyle.Loop);
        figure.Play("SoundBall01", PlayStyle.Loop);
        body.Play("L");
        body.Play("R");
    }

    public override void OnUpdate(Vector3 position, BallState state, Tile? tile)
    {
        base.OnUpdate(position, state, tile);
        Colour(LevelDesigner.CurrentWorldThemeNumber);
    }

    public override void OnDeath(DeathKind kind)
    {
        if (charmed) Ripple(Breaks);
        base.OnDeath(kind);
    }

    public override void OnPause() => figure.Stop();
    public override void OnUnpause() => figure.Roll();

    public override void OnCloneShown(SceneObject clone)
    {
        base.OnCloneShown(clone);
        (clone.Transform.LocalScale, clone.Transform.LocalAngles) = (new Vector3(0.75f), turned);
        twin!.Show(Shield, charmed);
        if (charmed) Ripple(Beats, PlayStyle.Loop);
    }

    public override void Dispose()
    {
        skins?.Release();
        base.Dispose();
    }

    protected override void OnPowerUsed()
    {
        whole.Say("Broken_Sound");
        Ripple(Breaks);
        twin?.Show(Shield, false);
    }

    void Ripple(string clip, PlayStyle style = PlayStyle.Once)
    {
        foreach (var parts in (ReadOnlySpan<RoleParts?>)[body, twin])
        {
            if (parts?.Get<ClipPlayer>(Wave) is not { } wave) continue;
            wave.Stop();
            wave.Style = style;
            wave.Play(clip);
        }
    }

    void Colour(int theme)
    {
        if (!skins!.Follow(theme)) return;
        foreach (string side in (ReadOnlySpan<string>)["L", "R"])
            if (body.Get<ParticleSystem>(side) is { } waves) (waves.StartColor, waves.EndColor) = (lights[theme], lights[theme].WithAlpha(0));
    }
}
