namespace Fivelane.Game;

/// <summary>Whoever comes back after a week finds something to roll with.</summary>
public static class WelcomeBack
{
    /// <summary>In the table of gifts.</summary>
    const int Gift = 2;

    static readonly Period away = new("LAST_START", TimeSpan.FromDays(7));

    /// <summary>Hands the gift over if it is due; empty on all other starts.</summary>
    public static IReadOnlyList<ItemGrant> Take()
    {
        bool isDue = away.Start is not null && !away.IsRunning;
        away.Begin();
        return isDue ? IAPManager.addGiftPropNum(Gift) : [];
    }
}
