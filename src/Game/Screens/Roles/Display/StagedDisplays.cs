namespace Fivelane.Game;

// Roles that make an entrance.

/// <summary>Rolls in, lights its shell for a second, and then looks about.</summary>
public sealed class ShieldBallDisplay(SceneObject root, DeviceQuality quality) : RoleDisplayHelper(root, quality)
{
    const string Figure = "juese001_qiche", Glow = "huzhao", Stars = "tx_xing", Shell = "HuDunBall", Bubbles = "tx_weiqi";
    const float GlowSeconds = 1;

    float glowed;
    bool hasEntered;

    public override void Show()
    {
        base.Show();
        Body.Show(Shell, false);
        Body.Show(Glow, false);
        if (Body.Find(Figure) is { } figure) Body.Find(Bubbles)?.Transform.SetParent(figure.Transform);
        Stand(new(0, -0.04f, 1.4f));
        Act(Figure, "Shieldball06");
    }

    public override void Tick()
    {
        if (IsActing) return;
        if (hasEntered)
        {
            Act(Figure, "Shieldball05", speed: 0.5f);
            return;
        }
        if (glowed == 0) Body.Play(Glow);
        glowed += Time.Delta;
        if (glowed < GlowSeconds) return;
        hasEntered = true;
        Body.Play(Stars);
        Body.Say(Stars);
    }
}

/// <summary>The cloth comes off, and somebody is awake in it.</summary>
public sealed class MummyBallDisplay(SceneObject root, DeviceQuality quality) : RoleDisplayHelper(root, quality)
{
    const string Awake = "RoleLife", Asleep = "RoleDie", Wakes = "tx_start_success", Dust = "tx_run";
    const float UnwindSeconds = 1;

    Material? cloth;
    Curve? unwinding;
    float unwound;
    bool isAwake;

    public override void Show()
    {
        base.Show();
        foreach (string hidden in (ReadOnlySpan<string>)[Awake, "RoleDieGuangzhao", "tx_hit", Dust, Wakes, "tx_start_fail"]) Body.Show(hidden, false);
        Body.Show(Asleep, true);
        cloth = Body.Get<Renderer>("tx_bengdai")?.Material;
        unwinding = Body.Get<AnimationCurveForBall>("AnimationCurveForOffset")?.mAnimationCurve;
        Stand(new(0, -0.04f, 1.3f), lean: new(90, 0, 0));
        Act(Asleep, "MummyBall01");
    }

    public override void Tick()
    {
        if (IsActing) return;
        if (isAwake)
        {
            Act(Awake, "MummyBall02");
            return;
        }
        if (unwound == 0) Body.Play(Wakes);
        if (cloth is not null && unwinding is not null) cloth.MainTextureOffset = new Vector2(unwinding.At(unwound), 0);
        unwound += Time.Delta;
        if (unwound <= UnwindSeconds) return;
        isAwake = true;
        Body.Show(Wakes, false);
        Body.Show(Asleep, false);
        Body.Show(Awake, true);
        Body.Play(Dust);
    }
}

/// <summary>Hops in, and then sways.</summary>
public sealed class NanguaBallDisplay(SceneObject root, DeviceQuality quality) : RoleDisplayHelper(root, quality)
{
    const string Figure = "level_52_juesegua01";

    public override void Show()
    {
        base.Show();
        Stand(new(0, -0.04f, 1.6f));
        Act(Figure, "NanguaBall_Show");
    }

    public override void Tick()
    {
        if (!IsActing) Act(Figure, "NanguaBall_Stand", PlayStyle.Loop);
    }
}

/// <summary>Hovers, and glitters each time that it begins anew.</summary>
public sealed class FloatBallDisplay(SceneObject root, DeviceQuality quality) : RoleDisplayHelper(root, quality)
{
    const string Glitter = "lv40_glow_05";
    const float GlitterDelay = 0.8f;

    public override void Show()
    {
        base.Show();
        Stand(new(0, -0.2f, 1.8f), new(15, 0, 0));
        if (Body.Find(Glitter) is not { } glitter) return;
        foreach (var part in glitter.GetComponentsBelow<ParticleSystem>(includeInactive: true)) part.StartDelay += GlitterDelay;
        glitter.Transform.LocalPosition = new Vector3(0, 0, -0.2f);
    }

    public override void Tick()
    {
        if (IsActing) return;
        Act("level40_shengjiachong", "FloatBall07");
        if (quality == DeviceQuality.High) Body.Play(Glitter);
    }
}
