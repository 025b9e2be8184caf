namespace Fivelane.Game;

/// <summary>Draws what the prize wheel wins. Whatever shows the wheel only learns where it has to stop.</summary>
public static class PrizeWheel
{
    const int Scene = 11;

    static readonly DayMark day = new(NativeUtils.lotteryDataKey);

    /// <summary>Its fields, clockwise from the top.</summary>
    public static PrizeRow[] Prizes => [.. Table.GetAll().Where(static row => row.Chance > 0)];

    /// <summary>How often it can still be turned today.</summary>
    public static int TurnsLeft => Table.GetById(0)!.Count - (day.IsToday ? PrefsGate.GetInt(NativeUtils.lotteryCountKey) : 0);

    static PrizeTable Table => Singleton<TableRegistry>.Instance.GetPrizeTable();

    /// <summary>Turns it once and gives the player what he wins, all in one frame. Null when it can't be turned any more today.</summary>
    /// <param name="lot">0 to 1</param>
    public static int? Turn(double lot)
    {
        if (TurnsLeft < 1) return null;
        PrefsGate.SetInt(NativeUtils.lotteryCountKey, day.IsToday ? PrefsGate.GetInt(NativeUtils.lotteryCountKey) + 1 : 1);
        day.SetToday();
        int place = PlaceOf(lot);
        var prize = Prizes[place];
        var won = new PropNumberData { scene = Scene, propDatas = [new PropNumberNodeData(prize.Item, prize.Count)] };
        NativeUtils.Instance.setAddPropNumberData(JsonRecords.Write(won));
        return place;
    }

    /// <summary>Where a lot falls if every field is as wide as its chance.</summary>
    internal static int PlaceOf(double lot)
    {
        var prizes = Prizes;
        double left = lot * prizes.Sum(static p => p.Chance);
        for (int i = 0; i < prizes.Length - 1; i++)
            if ((left -= prizes[i].Chance) < 0) return i;
        return prizes.Length - 1;
    }
}
