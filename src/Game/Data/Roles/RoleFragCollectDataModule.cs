using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// Role fragments, of which new balls are made: what was earned, what may be claimed today, and what the role page is about. All that
/// lasts is stored at once and read anew each time.
/// </summary>
public sealed class RoleFragCollectDataModule()
    : DataModule(DataModuleNames.RoleFragCollectDataModule,
        LocalMessageType.CC_LAST_MAX_ROLE_FRAG, LocalMessageType.CC_ON_RESULT_RESTART, LocalMessageType.CC_ON_GAMEPLAY_START,
        LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE, LocalMessageType.CC_ENTER_LEVEL)
{
    const int ClaimsByVideo = 2, StartsOfNewUser = 15;

    /// <summary>All milestones of a level are still to be earned.</summary>
    const int AllMilestones = 7;

    readonly Period
        freeClaims = new(PrefsKey.KEY_LAST_FREE_ROLE_FRAG_TIME, TimeSpan.FromDays(1)),
        claimsByVideo = new(PrefsKey.KEY_LAST_REFRESH_AD_ROLE_FRAG_TIME, TimeSpan.FromDays(1));

    /// <summary>The sale of fragments; see <see cref="IsSaleCountdownActive"/>.</summary>
    public Period Sale { get; } = new(PrefsKey.KEY_SPRING_SALE_START_TIME, TimeSpan.FromHours(1));

    /// <summary>What a level pays, once, for getting so far; each has a bit of the level's stored state.</summary>
    public static IReadOnlyList<(int Percent, int Bit, int Fragments)> Milestones { get; } = [(40, 1, 4), (70, 2, 6), (100, 4, 10)];

    public readonly IReadOnlyDictionary<RoleKind, RoleFragRecord> roleRecords = Singleton<TableRegistry>.Instance.GetBallMessageTable().GetAll()
        .ToDictionary(r => (RoleKind)r.BallId,
            r => new RoleFragRecord(r.NameTextId, r.DescriptionTextId, r.IconSprite, r.IconX, r.RequiredFragments));

    /// <summary>By the text stored for the tier.</summary>
    public readonly IReadOnlyDictionary<string, SaleTier> saleTiers = new Dictionary<string, SaleTier>
    {
        ["1"] = new(120), ["2"] = new(120), ["3"] = new(80), ["4"] = new(80), ["5"] = new(40), ["6"] = new(40),
    };

    public RoleFragOpenSource openSource;

    /// <summary>The count that the player has seen; the page counts up from there.</summary>
    public int baselineFragments;

    int gameplayStarts = 1;

    /// <summary>Earned by the present run, while no result has told of it.</summary>
    int untold;

    /// <summary>The role that the page was asked for.</summary>
    public RoleKind RequestedRole { get; private set; }

    /// <summary>The role that the page shows.</summary>
    public RoleKind CurrentRole { get; private set; }
    public void SetCurrentRole(RoleKind role) => CurrentRole = role;

    public RoleKind CurrentUserBall => BallDataModule.WornRole;
    public bool IsCurrentRoleWorn => CurrentRole == CurrentUserBall;

    /// <summary>Size of the icon in the middle of the row.</summary>
    public Vector3 FocusScale { get; } = new(1.6f);
    public Vector3 NormalScale { get; } = Vector3.One;

    public int FragmentCount => PropUtil.Role_Fragment;
    public void SetFragmentCount(int count) => PropUtil.Role_Fragment = count;
    public bool HasEnoughFragments(RoleKind role) => FragmentCount >= roleRecords[role].requiredFragments;

    /// <summary>Earned, but not yet handed to the player.</summary>
    public int PendingFragments => PrefsStore.GetNumber(PrefsKey.KEY_NOT_RECEIVED_ROLE_FRAG_NUM, 0);
    public void SetPendingFragments(int count) => PrefsStore.SetNumber(PrefsKey.KEY_NOT_RECEIVED_ROLE_FRAG_NUM, count);

    /// <summary>Hands over what was earned.</summary>
    public void ReceiveFragments()
    {
        SetFragmentCount(FragmentCount + PendingFragments);
        SetPendingFragments(0);
    }

    /// <summary>The free fragment of the day is still to be had.</summary>
    public bool IsFreeFragmentAvailable => PrefsStore.GetNumber(PrefsKey.KEY_GET_ROLE_FRAG_BY_FREE, 0) == 0;
    public bool CanGetFragmentByAd => VideosLeft > 0;

    /// <summary>Videos that may still bring fragments today.</summary>
    public int VideosLeft => ClaimsByVideo - PrefsStore.GetNumber(PrefsKey.KEY_GET_ROLE_FRAG_BY_AD_COUNT, 0);
    public void CountVideo() => PrefsStore.SetNumber(PrefsKey.KEY_GET_ROLE_FRAG_BY_AD_COUNT, ClaimsByVideo - VideosLeft + 1);

    /// <summary>A new player isn't bothered with roles until he has played a while.</summary>
    public bool IsPastNewUserGrace => !PlayerProfiler.m_Is_New_User || gameplayStarts > StartsOfNewUser;

    /// <summary>The sale runs, and is for this player.</summary>
    public bool IsSaleCountdownActive => Sale.IsRunning && CanSell;

    /// <summary>He still lacks pieces for a hero, and has bought none in a sale yet.</summary>
    public bool CanSell => !HasBoughtInSale && MissingFragments > 0;

    static bool HasBoughtInSale => PrefsStore.GetFlag(PrefsKey.KEY_PAYED_SPRING_SALE);

    /// <summary>There is a hero that the player doesn't have, whatever brings it.</summary>
    public bool LacksAny => roleRecords.Keys.Any(static r => BallDataModule.GetOwnership(r) != RoleOwnership.OWN);

    /// <summary>There is a hero left to be made of pieces.</summary>
    public bool NeedsFragments => HeroesLeft.Any();

    /// <summary>For all heroes that he doesn't have.</summary>
    public int MissingFragments => HeroesLeft.Sum(static r => r.RequiredFragments) - FragmentCount - PendingFragments;

    static IEnumerable<BallMessageRow> HeroesLeft =>
        BallDataModule.GetRolesByFragmentCost().Where(static r => BallDataModule.GetOwnership((RoleKind)r.BallId) != RoleOwnership.OWN);

    /// <summary>Begins the sale of fragments; not for whoever has bought some in one.</summary>
    public bool BeginSale(int tier)
    {
        if (HasBoughtInSale) return false;
        PrefsStore.SetNumber(PrefsKey.KEY_SPRING_SALE_CURRENT_NUM, tier);
        Sale.Begin();
        return true;
    }

    public override void HandleEvent(UiEvent e)
    {
        switch (e.Id, e.Payload)
        {
            case (LocalMessageType.CC_LAST_MAX_ROLE_FRAG, _): baselineFragments = FragmentCount; break;
            case (LocalMessageType.CC_ON_GAMEPLAY_START, _): gameplayStarts++; break;
            case (LocalMessageType.CC_ENTER_LEVEL, _): untold = 0; break;
            case (LocalMessageType.CC_ON_RESULT_RESTART, { } role):
                RequestedRole = (RoleKind)Convert.ToInt32(role, CultureInfo.InvariantCulture);
                break;
            case (LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE, RoleFragOpenRequest request):
                (openSource, RequestedRole) = (request.source, request.role);
                break;
        }
    }

    /// <summary>For the result of a run: pays what it has reached, and tells of all that it has earned.</summary>
    public void AwardLevelMilestones(int level, int percent)
    {
        if (ClimbingTowerDataModule.InTowerMode) return;
        PayMilestones(level, percent);
        EventCenter.Send(LocalMessageType.CC_LEVEL_ADD_FRAG_NUM_CURRENT, untold);
        untold = 0;
    }

    /// <summary>Pays the milestones that are reached for the first time. The tower pays in its own way.</summary>
    public void PayMilestones(int level, int percent)
    {
        if (ClimbingTowerDataModule.InTowerMode) return;
        string key = PrefsKey.KEY_LEVEL_FRAG_STATE.For(level);
        int open = PrefsStore.GetNumber(key, AllMilestones), earned = 0;
        foreach (var (reached, bit, fragments) in Milestones)
            if (percent >= reached && (open & bit) != 0)
            {
                open -= bit;
                earned += fragments;
            }
        if (earned > 0) SetPendingFragments(PendingFragments + earned);
        PrefsStore.SetNumber(key, open);
        untold += earned;
    }

    /// <summary>What was reached on another machine was paid there.</summary>
    public static void CountAsPaid(int level, int percent)
    {
        string key = PrefsKey.KEY_LEVEL_FRAG_STATE.For(level);
        int reached = Milestones.Where(m => percent >= m.Percent).Sum(static m => m.Bit);
        if (reached > 0) PrefsStore.SetNumber(key, PrefsStore.GetNumber(key, AllMilestones) & ~reached);
    }

    /// <summary>A day after the last free claims began, new ones begin.</summary>
    public void RefreshFreeFragmentDay() => RefreshClaims(freeClaims, PrefsKey.KEY_GET_ROLE_FRAG_BY_FREE);

    /// <summary>A day after the last claims by video began, new ones begin.</summary>
    public void RefreshAdFragmentDay() => RefreshClaims(claimsByVideo, PrefsKey.KEY_GET_ROLE_FRAG_BY_AD_COUNT);

    static void RefreshClaims(Period day, PrefsKey claims)
    {
        if (day.Left > TimeSpan.Zero) return;
        day.Begin();
        PrefsStore.SetNumber(claims, 0);
    }
}
