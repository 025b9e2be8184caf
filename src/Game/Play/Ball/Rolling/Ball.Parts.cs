namespace Fivelane.Game;

// What the ball carries: the nodes and sounds of its template, and the body that the worn role brings.
public sealed partial class Ball
{
    // Set by the template.
    public Transform?
        DisplayGroup, OffsetGroup, PowerupsGroup,
        SuperJumpPowerupGroup, ShootBallJumpPowerupGroup, BallFlyGroup, CollapsingForceGroup, SuccessiveJumpGroup,
        XunYunGroup, ReviveGroup, InvincibleGroup, ShieldQuad;
    public ParticleSystem? ShockWave;
    public AudioSource?
        ExplodeSound, PickupSound, ShieldSound, CrownSound, BoxSound,
        SuccessiveJumperSound, AccelerateSound, DecelerationSound, TeleportingSound, SuperJumpSound;

    FrameAnim.Frame powerups, superJump, shootBall, successiveJump, collapsingForce, ballFly;
    bool hasParts;

    /// <summary>The body in its three qualities; one is seen.</summary>
    FrameAnim.Sequence? body;
    DeviceQuality qualityLevel;

    ParticleSystem? reviveSparks;
    GroundContact? ground;
    AnimationCurveForBall? breath;
    Material? invincibleGlow;

    // Set by the role, out of its model.
    public Transform? GeoGroup { get; set; }
    public Transform? GeoQuad { get; set; }
    public Transform? GeoLowPoly { get; set; }
    public Transform? GeoHighPoly { get; set; }
    public Transform? QuadGroup { get; set; }
    public Transform? FragmentsGroup { get; set; }

    /// <summary>Pieces that the role's body breaks into.</summary>
    public List<Renderer> fragments { get; } = [];

    /// <summary>Shows the body that the device's quality asks for; the player may have changed it.</summary>
    public void ResetByQuality()
    {
        ReadQuality();
        body?.Show((int)qualityLevel);
    }

    /// <summary>Behind a portal the ball is not seen yet. Only the plain ball fits through unseen.</summary>
    public void Hide()
    {
        if (m_ballBase is DefaultBallRole) body?.Hide();
    }

    void ReadQuality() => qualityLevel = DeviceQualityChecker.GetDeviceQuality();

    void FindParts()
    {
        if (hasParts) return;
        hasParts = true;
        ground = Object.GetComponentBelow<GroundContact>();
        (powerups, superJump, shootBall) = (new(PowerupsGroup), new(SuperJumpPowerupGroup), new(ShootBallJumpPowerupGroup));
        (successiveJump, collapsingForce, ballFly) = (new(SuccessiveJumpGroup), new(CollapsingForceGroup), new(BallFlyGroup));
        reviveSparks = ReviveGroup.OrNull()?.Find("effect/path_01")?.GetComponent<ParticleSystem>();
        breath = InvincibleGroup.OrNull()?.GetComponent<AnimationCurveForBall>();
        invincibleGlow = InvincibleGroup.OrNull()?.GetComponent<Renderer>()?.Material;
    }

    /// <summary>As a run begins: the body and nothing else.</summary>
    void ResetParts()
    {
        if (OffsetGroup != null) OffsetGroup.LocalPosition = Vector3.Zero;
        body?.Show((int)qualityLevel);
        powerups.Show();
        ShowWings(false);
        shootBall.Hide();
        ballFly.Hide();
        successiveJump.Hide();
        collapsingForce.Hide();
        SetActive(XunYunGroup, false);
        SetActive(ReviveGroup, false);
        SetActive(InvincibleGroup, false);
        HideShield();
        ScaleBody(Vector3.One);
    }

    void ScaleBody(Vector3 scale)
    {
        if (GeoGroup != null) GeoGroup.LocalScale = scale;
    }

    static void SetActive(Transform? part, bool active) => part.OrNull()?.Object.SetActive(active);
}
