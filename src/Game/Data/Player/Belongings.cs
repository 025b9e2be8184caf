namespace Fivelane.Game;

/// <summary>
/// All that is the player's besides his results, as the server keeps it. A game only says what there is; the server adds up what changed, and says
/// what a game lacks that has lost its memory or comes after another one.
/// </summary>
public static class Belongings
{
    /// <summary>The name of this game's memory, by which the server knows what it has heard.</summary>
    const string LifeKey = "GameLife";

    /// <summary>That memory began with what the server kept: should the server have forgotten it, it must not count as a newcomer's.</summary>
    const string HeirKey = "GameLifeIsHeir";

    /// <summary>
    /// How often this game has told, which is stored with all else: if it has lost its last moments, the number is one that the server knows.
    /// </summary>
    const string TellsKey = "GameTells";

    /// <summary>Orders that are told at once; there are hardly ever more than one.</summary>
    const int MostOrders = 100;

    /// <summary>
    /// What one has more or less of is called by digits alone, and counts from what a new player has: nobody brings that along twice. Everything
    /// else is so or isn't.
    /// </summary>
    readonly record struct Thing(string Name, Func<int> Count, Action<int> Set);

    static readonly Lazy<Thing[]> things = new(static () => [.. Items(), .. Privileges(), .. Worlds(), .. Tower(), .. Presents()]);

    static string Life { get => PrefsGate.GetString(LifeKey); set => PrefsGate.SetString(LifeKey, value); }

    /// <summary>Long before anything is told: had the disk not got the name by then, the same things would be told under two.</summary>
    public static void Begin()
    {
        if (Life.Length == 0) Life = NewLife();
    }

    public static string NewLife() => Guid.NewGuid().ToString("N");

    public static Json Things() => Json.NewObject([.. things.Value.Select(static t => (t.Name, (Json)t.Count()))]);

    /// <param name="next">the memory's name once it has taken over what the server says; empty if it won't</param>
    public static Json ToJson(string next = "")
    {
        int tell = PrefsGate.GetInt(TellsKey) + 1;
        PrefsGate.SetInt(TellsKey, tell);
        return Json.NewObject(
            ("life", Life), ("next", next), ("heir", PrefsGate.GetInt(HeirKey)), ("tell", tell), ("at", SteadyClock.Now.Ticks),
            ("things", Things()), ("orders", Ids(OrderBook.Untold.Words)), ("lacking", Ids(OrderBook.Lacking.Select(static o => o.orderId))));
    }

    static Json Ids(IEnumerable<string> orders) => Json.NewList(orders.Take(MostOrders).Select(static id => (Json)id));

    /// <summary>The server has heard this.</summary>
    public static void CountAsTold(Json belongings) => OrderBook.Untold.Remove(belongings["orders"].Items.Select(static id => id.Text));

    /// <summary>Adds what this game lacks. Its new name and all of that reach the disk together, so it is added once.</summary>
    public static void Take(Json told, string next)
    {
        foreach (var thing in things.Value)
            if (told["things"][thing.Name].Whole is { } more) thing.Set(thing.Count() + more);
        foreach (var order in told["orders"].Items) OrderBook.Add(order.Text);
        foreach (var product in told["doubled"].Items) IAPManager.TakeBackDoubled(product.Text);
        Life = next;
        PrefsGate.SetInt(HeirKey, 1);
    }

    static IEnumerable<Thing> Items()
    {
        yield return PiecesOfHeroes();
        foreach (int id in Singleton<TableRegistry>.Instance.GetPropTable().GetAll().Select(static row => row.id))
            if (PropUtil.IsForGood(id)) yield return new("i" + id, () => PropUtil.Has(id) ? 1 : 0, has => Give(id, has > 0));
            else if (id != PropUtil.ID_ROLE_FRAG && !PropUtil.IsForATime(id))
                yield return new($"{id}", () => PropUtil.getPropCount(id) - PropUtil.FirstOf(id),
                    won => PropUtil.addProp(id, Math.Max(0, PropUtil.FirstOf(id) + won) - PropUtil.getPropCount(id)));
    }

    /// <summary>With those that a run has earned and a result has yet to hand over.</summary>
    static Thing PiecesOfHeroes() =>
        new($"{PropUtil.ID_ROLE_FRAG}", static () => Heroes.FragmentCount + Heroes.PendingFragments - FirstPieces, static won =>
        {
            Heroes.ReceiveFragments();
            Heroes.SetFragmentCount(Math.Max(0, FirstPieces + won));
        });

    static int FirstPieces => PropUtil.FirstOf(PropUtil.ID_ROLE_FRAG);

    /// <summary>They count by when they began, so that nobody gets their time anew.</summary>
    static IEnumerable<Thing> Privileges()
    {
        yield return new("day", static () => Minutes(Modules.Find<PlayPackageDataModule>()?.BoughtAt), static since =>
        {
            if (since > 0) IAPManager.PaySuccessData(IAPManager.Product_ID_PALY_PACKAGE);
            if (since > 0) PlayPackageDataModule.Begin(Moment(since));
            else PlayPackageDataModule.End();
        });
        yield return Privilege("hours", PropUtil.ID_UNLIMITED_REVIVE_FOR_TWO_HOURS, ShopDataModule.UnlimitedRevives,
            static () => ShopDataModule.HasUnlimitedRevives);
        yield return Privilege("weeks", PropUtil.ID_REVIVE_PRIVILEGE_FOR_14_DAYS, RevivePrivilegeDataModule.Privilege,
            RevivePrivilegeDataModule.IsPrivilegeActive);
    }

    static Thing Privilege(string name, int item, Period time, Func<bool> isActive) =>
        new(name, () => isActive() ? Minutes(time.Start) : 0, since =>
    {
        Give(item, since > 0);
        if (since > 0) time.Begin(Moment(since));
    });

    static IEnumerable<Thing> Worlds()
    {
        foreach (int world in Singleton<TableRegistry>.Instance.GetPropUnlockTable().GetAll().Select(static row => row.id))
            yield return new("w" + world, () => UnlockDataModule.IsOwned(world) ? 1 : 0,
                isOpen => UnlockDataModule.SetLockState(world, isOpen > 0 ? LockState.UNLOCK : LockState.LOCK));
        foreach (var night in LevelSetDataModule.Nights)
            yield return new("n" + night.levelNum, () => LevelSetDataModule.GetEntryState(night.levelNum) == LevelSetState.Enable ? 1 : 0,
                isOpen => LevelSetDataModule.SetEntryState(night.levelNum, isOpen > 0 ? LevelSetState.Enable : night.initialState));
        foreach (int world in Singleton<TableRegistry>.Instance.GetLevelUnlimitedTable().GetAll().Select(static row => row.levelNumber))
            yield return new("c" + world, () => Stats.IsBuyOff(world) ? 1 : 0, isBought => Stats.SetBuyOff(world, isBought > 0));
    }

    /// <summary>Floors that were climbed, and what they have paid: they do so once.</summary>
    static IEnumerable<Thing> Tower()
    {
        foreach (int floor in ClimbingTowerDataModule.Floors.Keys)
        {
            yield return new("t" + floor, () => ClimbingTowerDataModule.IsClimbed(floor) ? 1 : 0,
                isClimbed => ClimbingTowerDataModule.SetClimbed(floor, isClimbed > 0));
            foreach (int percent in (int[])[ClimbingTowerDataModule.Halfway, ClimbingTowerDataModule.Top])
                yield return new($"t{floor}.{percent}", () => ClimbingTowerDataModule.HasPaid(floor, percent) ? 1 : 0,
                    isPaid => ClimbingTowerDataModule.SetPaid(floor, percent, isPaid > 0));
        }
    }

    /// <summary>What is given once: for the first finish of a world, and for things collected.</summary>
    static IEnumerable<Thing> Presents()
    {
        foreach (int world in Enumerable.Range(1, WorldNumbers.Last))
            yield return new("f" + world, () => ResultDataModule.IsFinishRewarded(world) ? 1 : 0,
                isRewarded => ResultDataModule.SetFinishRewarded(world, isRewarded > 0));
        foreach (var present in PresentGift.All)
            yield return new($"p{(int)present.Kind}", () => present.IsReceived ? 1 : 0, isReceived => present.IsReceived = isReceived > 0);
    }

    static RoleFragCollectDataModule Heroes => Modules.Get<RoleFragCollectDataModule>();
    static UserStatsDataModule Stats => Modules.Get<UserStatsDataModule>();

    static void Give(int item, bool has)
    {
        if (!has) PropUtil.TakeBack(item, int.MaxValue);
        else if (!PropUtil.Has(item)) PropUtil.addProp(item, 1);
    }

    static int Minutes(DateTime? moment) => moment is { } m ? (int)(m - DateTime.UnixEpoch).TotalMinutes : 0;
    static DateTime Moment(int minutes) => DateTime.UnixEpoch.AddMinutes(minutes);
}
