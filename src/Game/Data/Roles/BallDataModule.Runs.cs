using System.Globalization;

namespace Fivelane.Game;

/// <summary>Which featured roles have had their run: by role number, "1" for those that have.</summary>
public sealed class RoleStringMap
{
    public Dictionary<string, string> values = [];
}

// The role of a run.
public sealed partial class BallDataModule
{
    static Dictionary<int, RoleKind>? featuredRoles;
    static RoleStringMap? roleTags;

    /// <summary>The role of the present run, or of the last one. A ball that is revived keeps it.</summary>
    public static RoleKind RunRole { get; private set; } = RoleKind.DefaultBall;

    /// <summary>
    /// Decides on the role for a run that begins. The first run in a world that features a role is played with it, whoever owns it; the
    /// tower knows only the plain ball.
    /// </summary>
    public static void ChooseRunRole(int world)
    {
        RunRole = WornRole;
        if (GetFeaturedRoles().TryGetValue(world, out var featured) && IsFirstRunOf(featured))
        {
            RunRole = featured;
            if (GetOwnership(featured) is RoleOwnership.OWN or RoleOwnership.CAN_TEST) WornRole = featured;
        }
        if (ClimbingTowerDataModule.InTowerMode) RunRole = RoleKind.DefaultBall;
    }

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

    static bool IsFirstRunOf(RoleKind role)
    {
        var tags = LoadRoleTags().values;
        string key = ((int)role).ToString(CultureInfo.InvariantCulture);
        if (tags.TryGetValue(key, out string? tag) && tag != "0") return false;
        tags[key] = "1";
        SaveRoleTags();
        return true;
    }
}
