namespace Fivelane.Game;

public sealed record GDPRPopUp : Widgets;

/// <summary>Asks once whether adverts may use the player's data. Both answers are equally easy to give.</summary>
public sealed class GDPRController() : View<GDPRPopUp>(ViewNames.GDPRPopUp), IBackKeyScreen
{
    PopupMotion popupMotion => ui.Root.GetComponent<PopupMotion>()!;

    [Click("yes")]
    void YesButtonPressed() => Answer(true);

    [Click("no")]
    void NoButtonPressed() => Answer(false);

    [Click("privacy")]
    void PPButtonPressed() => Views.Open(ViewNames.PrivacyPopUp);

    /// <summary>It wants an answer.</summary>
    public void OnBackKey() { }

    void Answer(bool accept)
    {
        Advertisements.SetUserConsent(accept);
        popupMotion.PlayHide(Close);
    }
}
