namespace Fivelane.Game;

/// <summary>Shows on its label how many of an item the player has (style "item-count"), and counts on whenever that changes.</summary>
public sealed class ItemCount : Component
{
    /// <summary>Listens for all counts together: they come and go with their screens, also while an event is on its way.</summary>
    sealed class Ear : IEventHandler
    {
        public readonly List<ItemCount> Counts = [];

        public Ear() => Singleton<EventCenter>.Instance.AddListener(LocalMessageType.CC_PROP_REFRESH, this);

        public void HandleEvent(UiEvent e)
        {
            for (int i = Counts.Count - 1; i >= 0; i--)
                if (e.Payload is int item && Counts[i].Item == item) Counts[i].CountOn();
        }
    }

    const float Seconds = 0.6f;

    /// <summary>Id of the item; see <see cref="PropUtil"/>.</summary>
    public int Item;

    /// <summary>The player's already, but still on its way to here.</summary>
    public int OnItsWay;

    static readonly Ear ear = new();

    int from, to, shown;
    float elapsed = Seconds;

    /// <summary>For a change that nobody was told of.</summary>
    public void CountOn() => (from, to, elapsed) = (shown, Shown, 0);

    /// <summary>What was on its way counts now.</summary>
    public void Arrive()
    {
        OnItsWay = 0;
        CountOn();
    }

    /// <summary>Counts another item from now on.</summary>
    public void Show(int item)
    {
        Item = item;
        Write(Shown);
    }

    protected override void OnEnable()
    {
        ear.Counts.Add(this);
        elapsed = Seconds;
        Write(Shown);
    }

    protected override void OnDisable() => ear.Counts.Remove(this);

    protected override void OnUpdate()
    {
        if (elapsed >= Seconds) return;
        elapsed += Time.UnscaledDelta;
        int now = from + (int)MathF.Round((to - from) * Curve.EaseOut.At(MathF.Min(1, elapsed / Seconds)));
        if (now != shown) Write(now);
    }

    int Shown => PropUtil.getPropCount(Item) - OnItsWay;

    void Write(int count)
    {
        shown = count;
        bool isEndless = Item == PropUtil.ID_BALL && PlayerProfiler.HavePurchasedPremium;
        GetComponent<Label>()!.Write(isEndless ? "∞" : LabelTexts.Brief(count));
    }
}
