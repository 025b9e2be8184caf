namespace Fivelane.Game;

/// <summary>What a result may offer; rows of its layout have these names.</summary>
public enum ResultOfferKind
{
    ShieldAd, ReviveAd, Role, Level = 4, RoleTry = 8, RecommendLevel,

    /// <summary>Advertises a world that waits for its finish.</summary>
    NativeAd,
    ReceiveRoleFrag, ClimbTower, SaleLevels,

    /// <summary>The special world that pieces open next.</summary>
    LevelPieces,
}
