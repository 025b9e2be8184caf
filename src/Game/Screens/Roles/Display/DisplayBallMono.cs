namespace Fivelane.Game;

/// <summary>Shows one role at a time, on a screen's camera for models. The player can turn it.</summary>
public sealed class DisplayBallMono : Component
{
    /// <summary>How fast a ball that was let go turns back: a share of the way each second.</summary>
    const float Return = 4;

    static readonly Dictionary<RoleKind, Func<SceneObject, DeviceQuality, float, RoleDisplayHelper>> displays = new()
    {
        [RoleKind.DefaultBall] = static (root, quality, _) => new DefaultBallDisplay(root, quality),
        [RoleKind.ShieldBall] = static (root, quality, _) => new ShieldBallDisplay(root, quality),
        [RoleKind.Basketball] = static (root, quality, spin) => new BasketballDisplay(root, quality) { spinSpeed = spin },
        [RoleKind.MummyBall] = static (root, quality, _) => new MummyBallDisplay(root, quality),
        [RoleKind.EyeBall] = static (root, quality, _) => new EyeBallDisplay(root, quality),
        [RoleKind.MechanicsBall] = static (root, quality, _) => new MechanicsBallDisplay(root, quality),
        [RoleKind.SnowBall] = static (root, quality, _) => new SnowBallDisplay(root, quality),
        [RoleKind.SoundBall] = static (root, quality, _) => new SoundBallDisplay(root, quality),
        [RoleKind.FloatBall] = static (root, quality, _) => new FloatBallDisplay(root, quality),
        [RoleKind.ClownBall] = static (root, quality, _) => new ClownBallDisplay(root, quality),
        [RoleKind.FootBall] = static (root, quality, spin) => new FootBallDisplay(root, quality) { spinSpeed = spin },
        [RoleKind.SorrelBall] = static (root, quality, _) => new SorrelBallDisplay(root, quality),
        [RoleKind.NanguaBall] = static (root, quality, _) => new NanguaBallDisplay(root, quality),
    };

    /// <summary>Set by the layout: models hang below it.</summary>
    public Transform? mGroup;

    bool isHeld;
    float turn;

    public RoleDisplayHelper? mDisplayBall { get; private set; }

    /// <summary>Which of a model's bodies is shown.</summary>
    public static DeviceQuality BallGeoNumber => DeviceQualityChecker.GetDeviceQuality();

    /// <summary>Takes another role in the place of the present one.</summary>
    public void ChangeBall(RoleKind role)
    {
        mDisplayBall?.Release();
        mDisplayBall = CreateDisplayModel(role);
        mDisplayBall?.Show();
        turn = 0;
    }

    /// <summary>The player's finger turns the ball by so many degrees; let go, it looks at him again.</summary>
    public void Turn(float degrees)
    {
        isHeld = true;
        turn += degrees;
    }

    public void LetGo()
    {
        isHeld = false;
        turn -= 360 * MathF.Round(turn / 360);
    }

    protected override void OnUpdate()
    {
        mDisplayBall?.Tick();
        if (!isHeld) turn -= turn * MathF.Min(1, Return * Time.Delta);
        mDisplayBall?.Turn(-turn);
    }

    RoleDisplayHelper? CreateDisplayModel(RoleKind role)
    {
        if (!displays.TryGetValue(role, out var make)) return null;
        var row = Singleton<TableRegistry>.Instance.GetBallTable().GetById((int)role)!;
        if (ResourceLoader.Load<SceneObject>(row.ModelPath) is not { } template) return null;
        var model = SceneObject.Instantiate(template, mGroup);
        (model.Transform.LocalPosition, model.Transform.LocalScale, model.Transform.Rotation) = (Vector3.Zero, Vector3.One, Quaternion.Identity);
        return make(model, BallGeoNumber, row.RoleParam1);
    }
}
