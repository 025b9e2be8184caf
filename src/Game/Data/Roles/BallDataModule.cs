using System.Globalization;

namespace Fivelane.Game;

/// <summary>Knows the roles that the ball can wear: which are the player's, which may still be tried, and which one is worn.</summary>
public sealed partial class BallDataModule()
    : DataModule(DataModuleNames.BallDataModule, LocalMessageType.CC_CHANGE_BALL, LocalMessageType.CC_RECORD_TEST_BALL)
{
    /// <summary>Roles that can be merged from fragments.</summary>
    const int FromFragments = 3;

    /// <summary>Where the shop shows balls.</summary>
    const int ShopOffset = 1156;

    /// <summary>The role of his own that the player wore last, while he tries another.</summary>
    const string OwnRoleKey = "OWN_ROLE";

    static List<BallRow>? roleList;
    static List<BallMessageRow>? rolesByCost;

    /// <summary>The role that the player chose; without a choice the first that he owns. A ball that rolls already keeps its role.</summary>
    public static RoleKind WornRole
    {
        get => (RoleKind)PrefsStore.GetNumber(PrefsKey.KEY_CURRENT_USER_BALL, (int)FirstOwnedRole());
        set
        {
            var before = WornRole;
            if (GetOwnership(before) == RoleOwnership.OWN) PrefsGate.SetInt(OwnRoleKey, (int)before);
            PrefsStore.SetNumber(PrefsKey.KEY_CURRENT_USER_BALL, (int)value);
        }
    }

    public override void HandleEvent(UiEvent e)
    {
        if (e.Payload is null) return;
        var role = (RoleKind)Convert.ToInt32(e.Payload, CultureInfo.InvariantCulture);
        if (e.Id == LocalMessageType.CC_CHANGE_BALL) WornRole = role;
        else if (e.Id == LocalMessageType.CC_RECORD_TEST_BALL) RecordTrial(role);
    }

    /// <summary>The roles that can be had, in the order in which they are shown. The plain ball, which everybody has, is left out.</summary>
    public static IReadOnlyList<BallRow> GetRoleList() =>
        roleList ??= [.. Singleton<TableRegistry>.Instance.GetBallTable().GetAll().OrderBy(r => r.SortOrder).SkipLast(1)];

    /// <summary>The roles that pieces bring, the cheapest first.</summary>
    public static IReadOnlyList<BallMessageRow> GetRolesByFragmentCost() =>
        rolesByCost ??= [.. Singleton<TableRegistry>.Instance.GetBallMessageTable().GetAll().OrderBy(r => r.RequiredFragments).Skip(1)];

    public static RoleKind FirstOwnedRole()
    {
        foreach (var row in GetRoleList())
            if (PropUtil.HasBall(row.ItemId)) return (RoleKind)row.id;
        return RoleKind.DefaultBall;
    }

    public static RoleOwnership GetOwnership(RoleKind role)
    {
        var row = RowOf(role);
        if (role == RoleKind.DefaultBall || row is null || PropUtil.HasBall(row.ItemId)) return RoleOwnership.OWN;
        if (TrialsOf(row) <= row.TrialLimit) return RoleOwnership.CAN_TEST;
        return row.UnlockKind == FromFragments ? RoleOwnership.NOT_TEST_MERGE : RoleOwnership.NOT_TEST;
    }

    /// <summary>The item that makes a role the player's own.</summary>
    public static int ItemOf(RoleKind role) => RowOf(role)?.ItemId ?? -1;

    /// <summary>The role that an item makes the player's own; null for other things.</summary>
    public static RoleKind? RoleOf(int item) => GetRoleList().FirstOrDefault(r => r.ItemId == item) is { } row ? (RoleKind)row.id : null;

    /// <summary>Runs in which a role may still be tried.</summary>
    public static int TrialsLeft(RoleKind role) => RowOf(role) is { } row ? Math.Max(0, row.TrialLimit - TrialsOf(row)) : 0;

    /// <summary>A tap on a role: it is put on, or the way to it is shown.</summary>
    public static void SelectRole(RoleKind role)
    {
        var events = Singleton<EventCenter>.Instance;
        switch (GetOwnership(role))
        {
            case RoleOwnership.OWN or RoleOwnership.CAN_TEST:
                events.Dispatch(LocalMessageType.CC_CHANGE_BALL, role);
                break;
            case RoleOwnership.NOT_TEST:
                OpenShop();
                events.Dispatch(LocalMessageType.CC_SHOP_LOCATE, ShopOffset);
                break;
            case RoleOwnership.NOT_TEST_MERGE:
                UITools.ShowDialog(
                    LanguageManager.GetText(Texts.HeroNotOwned), LanguageManager.GetText(Texts.Watch), LanguageManager.GetText(Texts.ToTheShop),
                    () => WatchForTrial(role), OpenShop, showClose: true, tall: false, video: true);
                break;
        }
    }

    /// <summary>One more run with a role that was tried before. It is worn at once.</summary>
    static void WatchForTrial(RoleKind role)
    {
        AdRewards.Set(AD_SENCE.SCENCE_MAIN_GIFT, _ =>
        {
            if (RowOf(role) is not { } row || GetOwnership(role) == RoleOwnership.OWN) return;
            PrefsStore.SetNumber(row.TrialCountKey, row.TrialLimit - 1);
            EventCenter.Send(LocalMessageType.CC_CHANGE_BALL, role);
        });
        ADUtils.showAd(AD_SENCE.SCENCE_MAIN_GIFT, AD_TYPE.TYPE_AD_VIDEO);
    }

    /// <summary>A run with the role is over. After the last trial the player is back in the role of his own that he had chosen.</summary>
    public static void RecordTrial(RoleKind role)
    {
        if (RowOf(role) is not { } row) return;
        int trials = TrialsOf(row) + 1;
        bool usedUp = trials >= row.TrialLimit;
        PrefsStore.SetNumber(row.TrialCountKey, usedUp ? row.TrialLimit + 1 : trials);
        if (!usedUp || PropUtil.HasBall(row.ItemId)) return;
        var own = (RoleKind)PrefsGate.GetInt(OwnRoleKey, (int)FirstOwnedRole());
        WornRole = GetOwnership(own) == RoleOwnership.OWN ? own : FirstOwnedRole();
    }

    /// <summary>A role to offer for a trial after a run; none while one is being tried.</summary>
    public static (bool Found, RoleKind Role) FindTrialRole()
    {
        var worn = WornRole;
        if (worn != RoleKind.DefaultBall && !(RowOf(worn) is { } wornRow && PropUtil.HasBall(wornRow.ItemId))) return (false, RoleKind.DefaultBall);
        foreach (var row in GetRoleList())
            if (row.id != (int)worn && !PropUtil.HasBall(row.ItemId) && TrialsOf(row) <= row.TrialLimit) return (true, (RoleKind)row.id);
        return (false, RoleKind.DefaultBall);
    }

    static BallRow? RowOf(RoleKind role) => Singleton<TableRegistry>.Instance.GetBallTable().GetById((int)role);

    static int TrialsOf(BallRow row) => PrefsStore.GetNumber(row.TrialCountKey, 0);

    static void OpenShop() => Views.Open(ViewNames.ShoppingViewModule);
}
