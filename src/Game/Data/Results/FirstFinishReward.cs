using System.Globalization;

namespace Fivelane.Game;

/// <summary>What the first finish of a world brings besides a key: balls or shields, by lot.</summary>
public readonly record struct FirstFinishReward(int Item, int Count)
{
    /// <summary>What may be drawn, as its share of the lots grows: see <see cref="CloudSettingKeys.RecommendWeights"/>.</summary>
    static readonly FirstFinishReward[] prizes =
        [new(PropUtil.ID_BALL, 10), new(PropUtil.ID_BALL, 20), new(PropUtil.ID_SHIELD, 1), new(PropUtil.ID_SHIELD, 2)];

    static FirstFinishReward Usual => prizes[2];

    /// <summary>It is the player's, and the key as well.</summary>
    public void Grant()
    {
        PropUtil.addProp(Item, Count);
        PropUtil.addProp(PropUtil.ID_KEY, 1);
    }

    /// <summary>Who has unlimited balls draws shields only; the fifth weight is how often there is just one.</summary>
    internal static FirstFinishReward Draw(int lot, string weights, bool wantsShields)
    {
        try
        {
            int[] shares = [.. weights.Split(',').Select(w => int.Parse(w, CultureInfo.InvariantCulture))];
            if (wantsShields) return lot > shares[4] ? prizes[3] : Usual;
            for (int i = 0, reached = 0; i < prizes.Length; i++)
                if (lot <= (reached += shares[i])) return prizes[i];
        }
        catch (Exception e) when (e is FormatException or OverflowException or IndexOutOfRangeException) { Log.Message(e.Message); }
        return Usual;
    }
}
