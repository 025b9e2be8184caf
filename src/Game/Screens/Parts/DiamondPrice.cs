namespace Fivelane.Game;

/// <summary>Takes a payment and calls back, before it returns, whether the diamonds sufficed.</summary>
public delegate void Payment(int price, PayCallback paid, PayCallback tooFew);

/// <summary>
/// A button that sells something for diamonds (style "price-button"). One offer is paid for once, however fast one clicks. Who has too few
/// is shown how to get more.
/// </summary>
public sealed class DiamondPrice : Component
{
    Func<int> price = static () => 0;
    int shown;
    Payment? pay;
    Action? bought;

    /// <param name="price">
    /// What the player lacks costs at the moment. It is asked again at the press: the goods may have come in another way since, and then lead on for
    /// nothing.
    /// </param>
    /// <param name="pay">One of the payments of <see cref="LevelUnlimitedService"/>.</param>
    /// <param name="bought">Hands over what was paid for; it must not wait, so that nothing can come between.</param>
    public void Sell(Func<int> price, Payment pay, Action bought)
    {
        (this.price, shown, this.pay, this.bought) = (price, price(), pay, bought);
        Object.GetComponentsBelow<Label>(includeInactive: true).First().Write("× " + shown);
    }

    /// <summary>Sells a locked world for good; it is open when <paramref name="bought"/> is called.</summary>
    public void SellWorld(int level, Action bought)
    {
        var payments = Singleton<LevelUnlimitedService>.Instance;
        int Price() => UnlockDataModule.PriceOf(level);
        if (Array.Find(LevelSetDataModule.Nights, n => n.levelNum == level) is { } night)
            Sell(Price, (_, paid, tooFew) => payments.PayProduct(night.productID, paid, tooFew), bought);
        else if (UnlockDataModule.GetUnlockRow(level) is { } world)
            Sell(Price, (price, paid, tooFew) => payments.PayDiamonds(world.RewardItemId, price, paid, tooFew), () =>
            {
                UnlockDataModule.SetLockState(level, LockState.UNLOCK);
                bought();
            });
    }

    protected override void OnCreate() => GetComponent<Button>()!.AddClick(Press);

    /// <summary>
    /// What is paid for is what was offered at the press: the payment is told to everybody, and a screen may put its next offer here. It never
    /// costs more than the button says.
    /// </summary>
    void Press()
    {
        if (pay is not { } offer) return;
        var (due, handOver, isPaid) = (Math.Min(price(), shown), bought, false);
        pay = null;
        if (due == 0) HandOver(0);
        else offer(due, HandOver, static _ => Views.Open(ViewNames.BuyDiamondViewModule));
        if (!isPaid) pay ??= offer;

        void HandOver(int id)
        {
            isPaid = true;
            handOver?.Invoke();
        }
    }
}
