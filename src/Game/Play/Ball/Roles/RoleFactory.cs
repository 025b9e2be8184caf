namespace Fivelane.Game;

/// <summary>Makes the behaviours of the roles, each with its model.</summary>
public static class RoleFactory
{
    /// <summary>How each role behaves in a run; the others behave like the plain ball.</summary>
    static readonly Dictionary<RoleKind, Func<RoleSetUp, BallBase>> behaviours = new()
    {
        [RoleKind.DefaultBall] = static s => new DefaultBallRole(s),
    };

    /// <summary>A behaviour whose model hangs below the ball; the ball initialises it. None for a number that is no role.</summary>
    public static BallBase? CreateRoleBehaviour(RoleKind role, DeviceQuality quality, Ball ball)
    {
        if (!Enum.IsDefined(role)) return null;
        if (!behaviours.TryGetValue(role, out var make))
        {
            Log.Message($"The role {role} is played as {RoleKind.DefaultBall}: it has no behaviour yet");
            role = RoleKind.DefaultBall;
            make = behaviours[role];
        }
        var row = Singleton<TableRegistry>.Instance.GetBallTable().GetById((int)role)!;
        var model = ResourceLoader.Load<SceneObject>(row.ModelPath) is { } template ? SceneObject.Instantiate(template, ball.DisplayGroup) : MissingModel(row, ball);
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
