namespace Fivelane.Game;

/// <summary>Takes a payment and calls back, before it returns, whether the diamonds sufficed.</summary>
public delegate void Payment(PayCallback paid, PayCallback tooFew);

/// <summary>
/// A button that sells something for diamonds (style "price-button"). One offer is paid for once, however fast one clicks. Who has too few
/// is shown how to get more.
/// </summary>
public sealed class DiamondPrice : Component
{
    Payment? pay;
    Action? bought;

    /// <param name="pay">One of the payments of <see cref="LevelUnlimitedService"/>.</param>
    /// <param name="bought">Hands over what was paid for; it must not wait, so that nothing can come between.</param>
    public void Sell(int price, Payment pay, Action bought)
    {
        (this.pay, this.bought) = (pay, bought);
        Object.GetComponentsBelow<Label>(includeInactive: true).First().Write("× " + price);
    }

    protected override void OnCreate() => GetComponent<Button>()!.AddClick(Press);

    void Press() => pay?.Invoke(_ => Deliver(), static _ => Singleton<ViewManager>.Instance.Open(ViewNames.BuyDiamondViewModule));

    void Deliver()
    {
        pay = null;
        bought?.Invoke();
    }
}
