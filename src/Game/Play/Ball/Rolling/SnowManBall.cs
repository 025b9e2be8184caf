namespace Fivelane.Game;

public enum SnowMode { DefultMode, SnowManMode }

/// <summary>In two winter worlds a present can dress the ball as a snowman, who takes one hit for it.</summary>
public sealed class SnowManBall
{
    const string ModelPath = "Prefab/Balls/SnowMan", Rolling = "SnowMan01", Jumping = "SnowMan02", SuperJumping = "SnowMan03";
    const float ShieldSeconds = 0.7f;

    BallBase? role;
    SceneObject? snowMan, figure;
    ClipPlayer? animation;
    ParticleSystem? change;

    /// <summary>The clip started last, so that rolling does not start its loop again and again.</summary>
    string clip = "";
    bool hiddenAtEnd;

    public SnowMode snowMode { get; private set; }

    /// <summary>Back to a plain ball, before the next run.</summary>
    public void ResetSnowMan()
    {
        snowMode = SnowMode.DefultMode;
        (clip, hiddenAtEnd) = ("", false);
        animation = null;
        if (snowMan == null) return;
        ResourceLoader.UnloadPaths(ModelPath);
        SceneObject.Destroy(snowMan);
        snowMan = figure = null;
    }

    /// <summary>Brings the figure along, unseen, where it may be needed.</summary>
    public void SetUpSnowMan(Ball ball)
    {
        role = ball.m_ballBase;
        if (!LevelDesigner.CurrentRules.IsWinter) return;
        if (role?.GetBankPivot() is not { } pivot || ResourceLoader.Load<SceneObject>(ModelPath) is not { } template) return;
        snowMan = SceneObject.Instantiate(template, pivot.Transform);
        snowMan.Transform.LocalPosition = Vector3.Zero;
        figure = snowMan.Child("role/level_33_xueren");
        figure?.SetActive(false);
        change = snowMan.Child("Tx_BallChange")?.GetComponent<ParticleSystem>();
    }

    public void EnterSnowManMode()
    {
        snowMode = SnowMode.SnowManMode;
        Singleton<PropManager>.Instance.RemoveProp(PropNames.PropSnowManShield);
        Singleton<PropManager>.Instance.AddProp<PropSnowManShield>(ShieldSeconds);
        ShowSnowMan(true);
        animation = figure.OrNull()?.GetComponent<ClipPlayer>();
        Play(Rolling, PlayStyle.Loop);
    }

    /// <summary>The hit that would have killed the ball.</summary>
    public void LoseSnowMan()
    {
        snowMode = SnowMode.DefultMode;
        NativeUtils.Instance.ShakePhone();
        ShowSnowMan(false);
    }

    public void OnJumpKind(JumpState kind)
    {
        if (snowMode != SnowMode.SnowManMode) return;
        if (kind == JumpState.SuperJump) Play(SuperJumping, PlayStyle.Once);
        else if (kind == JumpState.Normal) Play(Jumping, PlayStyle.Once);
    }

    public void OnBallState(BallState state)
    {
        if (state == BallState.Ended && snowMan != null && !hiddenAtEnd)
        {
            snowMan!.SetActive(false);
            hiddenAtEnd = true;
        }
        if (state == BallState.Rolling && clip != Rolling) Play(Rolling, PlayStyle.Loop);
    }

    /// <summary>Either the snowman is seen or the ball.</summary>
    void ShowSnowMan(bool show)
    {
        change.OrNull()?.Play();
        if (figure == null) return;
        figure.SetActive(show);
        role?.GetGeometry()?.SetActive(!show);
    }

    void Play(string name, PlayStyle style)
    {
        if (animation == null) return;
        animation.Stop();
        animation.Style = style;
        animation.Play(name);
        clip = name;
    }
}
