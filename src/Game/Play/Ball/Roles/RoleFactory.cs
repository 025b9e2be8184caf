namespace Fivelane.Game;

/// <summary>Makes the behaviours of the roles, each with its model.</summary>
public static class RoleFactory
{
    static readonly Dictionary<RoleKind, Func<RoleSetUp, BallBase>> behaviours = new()
    {
        [RoleKind.DefaultBall] = static s => new DefaultBallRole(s),
        [RoleKind.ShieldBall] = static s => new ShieldBallRole(s),
        [RoleKind.Basketball] = static s => new BasketballRole(s),
        [RoleKind.MummyBall] = static s => new MummyBallRole(s),
        [RoleKind.EyeBall] = static s => new EyeBallRole(s),
        [RoleKind.MechanicsBall] = static s => new MechanicsBallRole(s),
        [RoleKind.SnowBall] = static s => new SnowBallRole(s),
        [RoleKind.SoundBall] = static s => new SoundBallRole(s),
        [RoleKind.FloatBall] = static s => new FloatBallRole(s),
        [RoleKind.ClownBall] = static s => new ClownBallRole(s),
        [RoleKind.FootBall] = static s => new FootBallRole(s),
        [RoleKind.SorrelBall] = static s => new SorrelBallRole(s),
        [RoleKind.NanguaBall] = static s => new NanguaBallRole(s),
    };

    /// <summary>The behaviour of the run's role, in the place of the last one.</summary>
    public static BallBase? CreateRunRole(DeviceQuality quality, Ball ball)
    {
        Singleton<PropManager>.Instance.RemoveProps(); // the last role's power may still be at work
        return CreateRoleBehaviour(BallDataModule.RunRole, quality, ball);
    }

    /// <summary>A behaviour whose model hangs below the ball; the ball initialises it. None for a number that is no role.</summary>
    static BallBase? CreateRoleBehaviour(RoleKind role, DeviceQuality quality, Ball ball)
    {
        if (!behaviours.TryGetValue(role, out var make)) return null;
        var row = Singleton<TableRegistry>.Instance.GetBallTable().GetById((int)role)!;
        var model = ResourceLoader.Load<SceneObject>(row.ModelPath) is { } template
            ? SceneObject.Instantiate(template, ball.DisplayGroup) : MissingModel(row, ball);
        model.Transform.LocalPosition = Vector3.Zero;
        model.Transform.Rotation = Quaternion.Identity;
        return make(new RoleSetUp(new BallRoleInfo(role, row), ball, quality, model));
    }

    static SceneObject MissingModel(BallRow row, Ball ball)
    {
        EngineLog.Warning($"There is no model \"{row.ModelPath}\"");
        return new SceneObject(row.ModelPath, ball.DisplayGroup.OrNull()?.Object ?? ball.Object);
    }
}
