namespace Fivelane.Game;

public sealed record GDPRPopUp : Widgets;

/// <summary>Asks once whether adverts may use the player's data. Both answers are equally easy to give.</summary>
public sealed class ConsentView() : View<GDPRPopUp>(ViewNames.GDPRPopUp)
{
    [Click("yes")]
    void YesButtonPressed() => Answer(true);

    [Click("no")]
    void NoButtonPressed() => Answer(false);

    [Click("privacy")]
    void PPButtonPressed() => Browser.Open(ServerUrls.Privacy);

    void Answer(bool accept)
    {
        Advertisements.SetUserConsent(accept);
        Close();
    }
}
