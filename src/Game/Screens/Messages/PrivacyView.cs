namespace Fivelane.Game;

public sealed record PrivacyPopUp(SceneObject alone, SceneObject server, Label also) : Widgets;

/// <summary>Says in plain words what leaves this device: nothing, or what the server gets. Its second page are the terms of play.</summary>
public sealed class PrivacyView() : View<PrivacyPopUp>(ViewNames.PrivacyPopUp)
{
    public override void OnShow()
    {
        ui.alone.SetActive(!UserServerClient.IsThere);
        ui.server.SetActive(UserServerClient.IsThere);
        ui.also.Say(IAPManager.IsThere ? Texts.RandomNumberAndPurchases : Texts.RandomNumber);
    }

    [Click("btn_ok")]
    void OnClickOk() => Close();
}
