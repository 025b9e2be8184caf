namespace Fivelane.Game;

/// <summary>Which featured roles have had their run: by role number, "1" for those that have.</summary>
public sealed class RoleStringMap
{
    public Dictionary<string, string> values = [];
}

// The role that the ball wears in a run.
public sealed partial class BallDataModule
{
    /// <summary>How each role behaves in a run; the others behave like the plain ball.</summary>
    static readonly Dictionary<RoleKind, Func<RoleSetUp, BallBase>> behaviours = new()
    {
        [RoleKind.DefaultBall] = static s => new DefaultBallRole(s),
    };

    static Dictionary<int, RoleKind>? featuredRoles;
    static RoleStringMap? roleTags;

    /// <summary>The role that a world features, by world number.</summary>
    public static IReadOnlyDictionary<int, RoleKind> GetFeaturedRoles()
    {
        if (featuredRoles is not null) return featuredRoles;
        featuredRoles = [];
        foreach (var row in GetRoleList())
            foreach (string world in row.GiftWorlds.Split(','))
                if (int.TryParse(world, out int number) && number > 0) featuredRoles.TryAdd(number, (RoleKind)row.id);
        return featuredRoles;
    }

    public static RoleStringMap LoadRoleTags()
    {
        if (roleTags is not null) return roleTags;
        string text = PrefsStore.GetSecuredValue(PrefsKey.KEY_BALL_TAG, "");
        try { roleTags = text == "" ? new() : JsonRecords.Read<RoleStringMap>(text); }
        catch (FormatException e)
        {
            Log.Warning($"The stored role tags can't be read: {e.Message}");
            roleTags = new();
        }
        return roleTags;
    }

    public static void SaveRoleTags() => PrefsStore.SetSecuredValue(PrefsKey.KEY_BALL_TAG, JsonRecords.Write(LoadRoleTags()));

    /// <summary>
    /// The behaviour for the run that is being set up. The first run in a world that features a role is played with it, whoever owns it;
    /// the tower knows only the plain ball.
    /// </summary>
    public static BallBase? CreateRunRole(DeviceQuality quality, Ball ball)
    {
        RunRole = WornRole;
        if (GetFeaturedRoles().TryGetValue(GameManager.WorldNum, out var featured) && IsFirstRunOf(featured))
        {
            RunRole = featured;
            if (GetOwnership(featured) is RoleOwnership.OWN or RoleOwnership.CAN_TEST) WornRole = featured;
        }
        if (ClimbingTowerDataModule.InTowerMode) RunRole = RoleKind.DefaultBall;
        return CreateRoleBehaviour(RunRole, quality, ball);
    }

    /// <summary>A behaviour with its model; the ball initialises it. None for a number that is no role.</summary>
    public static BallBase? CreateRoleBehaviour(RoleKind role, DeviceQuality quality, Ball ball)
    {
        if (!Enum.IsDefined(role)) return null;
        if (!behaviours.TryGetValue(role, out var make))
        {
            Log.Message($"The role {role} is played as {RoleKind.DefaultBall}: it has no behaviour yet");
            role = RoleKind.DefaultBall;
            make = behaviours[role];
        }
        var row = RowOf(role)!;
        var model = ResourceLoader.Load<SceneObject>(row.ModelPath) is { } template ? SceneObject.Instantiate(template, ball.DisplayGroup) : MissingModel(row, ball);
        model.Transform.LocalPosition = Vector3.Zero;
        model.Transform.Rotation = Quaternion.Identity;
        return make(new RoleSetUp(new BallRoleInfo(role, row), ball, quality, model));
    }

    static bool IsFirstRunOf(RoleKind role)
    {
        var tags = LoadRoleTags().values;
        string key = Text((int)role);
        if (tags.TryGetValue(key, out string? tag) && tag != "0") return false;
        tags[key] = "1";
        SaveRoleTags();
        return true;
    }

    static SceneObject MissingModel(BallRow row, Ball ball)
    {
        EngineLog.Warning($"There is no model \"{row.ModelPath}\"");
        return new SceneObject(row.ModelPath, ball.DisplayGroup.OrNull()?.Object ?? ball.Object);
    }
}
