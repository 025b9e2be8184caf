namespace Fivelane.Game;

/// <summary>The plain ball in a diver's helmet.</summary>
public sealed class ShieldBallRole(RoleSetUp setUp)
    : ShellRole(setUp, PrefsKey.KEY_SHIELDBALL_PROBABILITY, new("juese001_qiche", "Shieldball01", "Shieldball04", "Shieldball03", "Shieldball02"))
{
    public override void OnStartRolling()
    {
        base.OnStartRolling();
        body.Play("tx_weiqi");
    }
}

/// <summary>A sea as small as a ball. It takes off as it leaps.</summary>
public sealed class SorrelBallRole(RoleSetUp setUp)
    : ShellRole(setUp, PrefsKey.KEY_LANTERNBALL_PROBABILITY, new("level_47_juese", "Tidesballd1", "Tidesballd4", "Tidesballd3", "Tidesballd2"))
{
    public override void OnCloneShown(SceneObject clone)
    {
        base.OnCloneShown(clone);
        clone.Transform.LocalAngles = turned;
    }
}

/// <summary>A figure in a shell of light. The shell closes around it before the run, or falls apart again; the first hit breaks it.</summary>
public abstract class ShellRole(RoleSetUp setUp, PrefsKey luck, FigureMoves moves) : CharmedRole(setUp, luck, moves)
{
    const string Shell = "HuDunBall", Stars = "tx_xing";
    const float AppearSeconds = 1, BreakSeconds = 0.5f, Growth = 4, FullLight = 2;

    SceneObject? shell;
    Renderer? light;
    Curve? alpha, scale, decay, collision;
    float appearing, breaking;
    bool hasAppeared, isBreaking;

    public override void Init()
    {
        rollEnabled = false;
        base.Init();
        (shell, light) = (body.Find(Shell), body.Get<Renderer>(Shell));
        (alpha, scale, decay, collision) = (Find("Alpha"), Find("Scale"), Find("Broken"), Find("Collision"));
        figure.Roll();

        Curve? Find(string name) => body.Get<AnimationCurveForBall>("AnimationCurveFor" + name)?.mAnimationCurve;
    }

    public override void OnWaitingUpdate()
    {
        if (LivesManager.OutOfLives)
        {
            shell?.SetActive(false);
            return;
        }
        if (appearing <= AppearSeconds)
        {
            appearing += Time.Delta;
            Light(alpha, scale, appearing);
            return;
        }
        if (!hasAppeared)
        {
            hasAppeared = true;
            if (charmed) body.Play(Stars);
            body.Say(charmed ? Stars : Shell);
        }
        if (charmed || breaking > AppearSeconds) return;
        breaking += Time.Delta;
        Light(decay, decay, breaking);
    }

    public override void OnStartRolling()
    {
        base.OnStartRolling();
        shell?.SetActive(charmed);
        if (shell != null) shell!.Transform.LocalScale = Vector3.One;
        light?.SetFloat("_AllPower", FullLight);
        body.Show(Stars, false);
    }

    public override void OnUpdate(Vector3 position, BallState state, Tile? tile)
    {
        base.OnUpdate(position, state, tile);
        if (!isBreaking) return;
        breaking += Time.Delta;
        isBreaking = breaking <= BreakSeconds;
        float gone = collision?.At(breaking) ?? 1;
        light?.SetFloat("_AllPower", FullLight * (1 - gone));
        if (shell != null) shell!.Transform.LocalScale = new Vector3(1 + Growth * gone);
        shell?.SetActive(isBreaking);
    }

    public override void OnCloneShown(SceneObject clone)
    {
        base.OnCloneShown(clone);
        twin!.Show(Shell, charmed);
    }

    protected override void OnPowerUsed()
    {
        (isBreaking, breaking) = (true, 0);
        whole.Say("Broken_Sound");
        twin?.Show(Shell, false);
    }

    void Light(Curve? power, Curve? size, float seconds)
    {
        light?.SetFloat("_AllPower", FullLight * (power?.At(seconds) ?? 1));
        if (shell != null) shell.Transform.LocalScale = new Vector3(size?.At(seconds) ?? 1);
    }
}
