namespace Fivelane.Game;

public sealed record BuyDiamondSuccessUI(Label surplus) : Widgets;

/// <summary>Says that something was paid for and what is left, and leads on to what was bought.</summary>
public sealed class BuyDiamondSuccessViewModule() : View<BuyDiamondSuccessUI>(ViewNames.BuyDiamondSuccessViewModule)
{
    static BuyDiamondDataModule Payment => Modules.Get<BuyDiamondDataModule>();

    public override void OnShow()
    {
        EventCenter.Send(LocalMessageType.CC_CHANGE_LEVEL_BUYOFF);
        ui.surplus.Say(Texts.YourDiamonds, LabelTexts.Brief(PropUtil.Get_Diamond));
    }

    /// <summary>Who closes it in another way stays where he is.</summary>
    public override void OnHide()
    {
        Payment.onSuccessClosed = null;
        base.OnHide();
    }

    [Click("btn_confirm")]
    void OnConfirm()
    {
        var next = Payment.onSuccessClosed;
        Close();
        next?.Invoke();
    }
}
