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

    /// <summary>Sells a locked world for good; it is open when <paramref name="bought"/> is called.</summary>
    public void SellWorld(int level, Action bought)
    {
        var payments = Singleton<LevelUnlimitedService>.Instance;
        if (Array.Find(LevelSetDataModule.Nights, n => n.levelNum == level) is { } night)
            Sell(LevelSetDataModule.PriceOf(night), (paid, tooFew) => payments.PayProduct(night.productID, paid, tooFew), bought);
        else if (UnlockDataModule.GetUnlockRow(level) is { } world)
            Sell(world.DiamondCost, (paid, tooFew) => payments.PayDiamonds(world.RewardItemId, world.DiamondCost, paid, tooFew), () =>
            {
                UnlockDataModule.SetLockState(level, LockState.UNLOCK);
                bought();
            });
    }

    protected override void OnCreate() => GetComponent<Button>()!.AddClick(Press);

    /// <summary>
    /// What is paid for is what was offered at the press: the payment is told to everybody, and a screen may put its next offer here.
    /// </summary>
    void Press()
    {
        var (offer, handOver, isPaid) = (pay, bought, false);
        pay = null;
        offer?.Invoke(_ =>
        {
            isPaid = true;
            handOver?.Invoke();
        }, static _ => Views.Open(ViewNames.BuyDiamondViewModule));
        if (!isPaid) pay ??= offer;
    }
}
