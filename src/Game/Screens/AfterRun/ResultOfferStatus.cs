namespace Fivelane.Game;

/// <summary>How an offer of the result stands. What begins with "Ok" shows; everything else says why it doesn't.</summary>
public enum ResultOfferStatus
{
    Ok_App, Ok_Shield, Ok_Revive, Ok_Level,

    /// <summary>There is nothing of the kind at the moment.</summary>
    NotConfig,

    /// <summary>The first finish of a world has a reward of its own.</summary>
    FirstWin,
    NoInternet, NewPlayerLessFive, NotCompareTails, NoJsonData, JsonParseFail, ImageCannotFind,

    /// <summary>The videos of this day are watched.</summary>
    ShowOutADs,
    NoADs, Clicked, Ok_RoleFrag, Ok_ClimbTower, Ok_SaleLevels,
}
