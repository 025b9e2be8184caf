/*
 * Exercises the lists, pairs, averages and smart collections that keep themselves in Prefs. Tests
 * write through one object and often read through a second one with the same key, so that only
 * what was stored can answer. A list keeps its count under the bare key and its items under the
 * key with a suffix.
 */
namespace Fivelane.Tests;

public sealed class PersistantCollectionTests : IDisposable
{
    readonly LoggedLines log = new();
    /// <summary>
    /// xUnit makes a new object of this class for each test, so the Guid keeps the entries of one
    /// test out of the next.
    /// </summary>
    readonly string key = "test " + Guid.NewGuid();

    public void Dispose() => log.Dispose();

    [Fact]
    public void A_list_with_a_largest_size_keeps_the_newest()
    {
        var list = new IntList(key, maximumSize: 10);
        for (int i = 1; i <= 11; i++) list.Add(i);
        Assert.Equal("2, 3, 4, 5, 6, 7, 8, 9, 10, 11", new IntList(key).ToString());
        // Negative indexes count from the end: with 10 items -10 is the first, and both 10 and -11
        // are outside and give -1.
        Assert.Equal((11, 2, -1, -1), (list.GetLast(), list[-10], list[10], list[-11]));
        // 2 to 11 add up to 65, and 65 / 10 is 6.5, of which the whole number is 6.
        Assert.Equal((6.5f, 6, 65), (list.Average(), list.AverageAsInt(), list.Total()));
    }

    [Fact]
    public void Nothing_stored_differs_from_nothing_in_it()
    {
        var list = new IntList(key);
        list.SetAll([]);
        // IsEmpty tells that nothing is stored, not that there are no items: after a forced empty
        // list it is false. Average gives 0 here instead of dividing by zero.
        Assert.Equal((true, "Null", -1, 0), (list.IsEmpty, list.ToString(), list.GetLast(), list.Average()));
        list.SetAll([], force: true);
        Assert.Equal((false, "Empty"), (list.IsEmpty, list.ToString()));
        list.Add(7);
        Assert.False(list.TryAddUnique(7));
        // The result says whether the item was there; the index is -1 when it had to be added. The
        // tuple is evaluated from left to right, so the second call finds the 8 that the first one
        // added.
        Assert.Equal((false, -1, true, 1), (list.FindOrAdd(8, out int added), added, list.FindOrAdd(8, out int found), found));
        list.Clear();
        Assert.Equal((false, false), (Prefs.Has(key), Prefs.Has(key + "[0]")));
    }

    [Fact]
    public void An_item_is_counted_up_in_place_and_a_missing_one_costs_a_line()
    {
        var list = new IntList(key, autoSorted: true);
        list.SetAll([3, 1, 2]);
        // Sorted, index 0 holds the 1, which becomes 5 and moves to the end. The reading list
        // isn't sorted itself, so the order shown is the stored one.
        Assert.Equal((5, "2, 3, 5"), (list.Increment(0, 4), new IntList(key).ToString()));
        Assert.False(list.TryIncrement(5, 1, out int none));
        Assert.Equal(-1, none);
        Assert.Equal(["!4: 5"], log.Take());
        list.Sort(ascending: false);
        Assert.Equal("5, 3, 2", new IntList(key).ToString());
    }

    [Fact]
    public void An_edited_count_does_not_invent_items()
    {
        new IntList(key).SetAll([1, 2]);
        // The count claims two billion items, but reading must end with the two that exist.
        Prefs.SetInt(key, 2_000_000_000);
        Assert.Equal("1, 2", new IntList(key).ToString());
    }

    [Fact]
    public void Sorted_pairs_are_still_pairs_after_a_restart()
    {
        var pairs = new IntDict(key, autoSorted: true);
        // 3 comes twice and gets 30 + 30 = 60; the call without an amount adds 1 to the 50 of key
        // 5.
        foreach (int k in (int[])[7, 3, 5, 3]) pairs.Increment(k, k * 10);
        pairs.Increment(5);
        Assert.Equal("3:60, 5:51, 7:70", pairs.ToString());
        Assert.Equal("3:60, 5:51, 7:70", new IntDict(key).ToString());
    }

    [Fact]
    public void A_known_key_is_changed_by_Set_and_refused_by_Add()
    {
        var pairs = new IntDict(key, "Deaths", otherwise: 4);
        pairs.Set(5, 2);
        pairs.Add(5, 9);
        Assert.Equal(
            $"PSID: ERROR: Attempted to add duplicate key of 5 to Persistant.IntDict Deaths\nCurrent values are: 5:2", Assert.Single(log.Take()));
        pairs[5] = 9;
        // The indexer overwrites like Set, and the unknown key 42 gives the "otherwise" value.
        Assert.Equal((9, 4), (pairs[5], pairs[42]));
        pairs.Clear();
        Assert.Equal("Empty", new IntDict(key).ToString());
    }

    [Fact]
    public void A_running_average_survives_and_tells_when_it_can_not_be_right()
    {
        var value = new RunningValue(key, initialSum: 10, initialCount: 2);
        Assert.Equal(5, value.GetAverage());
        value.AddSample(1);
        // (10 + 1) / 3 is 3.67, and AverageAsInt cuts it to 3.
        Assert.Equal((3.6666667f, 3), (new RunningValue(key).GetAverage(), value.AverageAsInt()));
        value.Clear();
        // Clear goes back to the initial sum and count, not to zero; they are stored, since the
        // new objects aren't given them.
        Assert.Equal((10, 2), (new RunningValue(key).GetSum(), new RunningValue(key).GetSampleCount()));
        Prefs.SetInt(key + "Count", 0);
        Assert.Equal((float.MaxValue, int.MaxValue), (new RunningValue(key).GetAverage(), new RunningValue(key).AverageAsInt()));
        Assert.StartsWith("PSRV: ERROR", log.Take()[0]);
    }

    [Fact]
    public void Smart_collections_come_back_as_they_were_left()
    {
        var list = new PersistantSmartList<int>(key, 1, 2, 3);
        list.Add(4);
        list.Remove(2);
        list[0] = 9;
        Assert.Equal("9, 3, 4", Items(new PersistantSmartList<int>(key)));
        var last = new PersistantSmartBuffer<int>(key + "last", 3);
        for (int i = 1; i <= 5; i++) last.Add(i);
        last = new PersistantSmartBuffer<int>(key + "last", 3);
        last.Add(6);
        // After five items the buffer holds 3, 4, 5. The 6 must push out the 3, so the place for
        // the next item has to survive as well.
        Assert.Equal("4, 5, 6", Items(last));
        var places = new PersistantSmartArray<string>(key + "places", ["a", "b"]) { [1] = "c" };
        // Stored elements win over the new defaults; the third was never stored and comes from
        // them.
        Assert.Equal("a, c, d", Items(new PersistantSmartArray<string>(key + "places", ["x", "x", "d"])));
        places.Clear();
        Assert.False(Prefs.Has(key + "places00"));
    }

    /// <summary>
    /// Items can be longer than what is in use, so only the first Count are shown.
    /// </summary>
    static string Items<T>(SmartCollectionBase<T> collection) => string.Join(", ", collection.Items!.Take(collection.Count));
}
