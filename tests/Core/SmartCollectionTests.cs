/*
 * Checks the array-backed collections: what they store, when their array is allocated or grown,
 * and which hooks and log lines a change causes. Diary is a collection of strings that records its
 * hooks in Seen, so a test can compare the contents with the exact order of calls. Tests call Take
 * after the setup to drop the hooks of construction, then again after the step under test.
 * SmartArray, SmartList and SmartDict are checked through their public results and through
 * LoggedLines.
 */
namespace Fivelane.Tests;

public class SmartCollectionTests
{
    /// <summary>Writes down every hook that changes of the items call.</summary>
    sealed class Diary : ResizableCollection<string>
    {
        public readonly List<string> Seen = [];

        /// <summary>
        /// An empty params array is passed on as null, so `new Diary(1)` starts without a source
        /// rather than with one of no items.
        /// </summary>
        public Diary(int size, params string[] source) => Initialise(size, source.Length > 0 ? source : null, false, "DIRY", "Diary");

        public void Unwrap(params string[] source) => Initialise(source, true, "DIRY", "Diary");

        protected override void OnAllocated(string[]? source) => Seen.Add($"allocated {StoredCount} of {ArrayLength}");
        protected override void OnClearing(bool hard) => Seen.Add($"clearing {hard}");
        protected override void OnCleared(bool hard) => Seen.Add($"cleared {hard}");
        /// <summary>
        /// Reading this[index] inside the hook shows the stored item at that moment: the old one in
        /// OnSetting, the new one in OnSet.
        /// </summary>
        protected override void OnSetting(int index, string value) => Seen.Add($"setting {index} {this[index]}");
        protected override void OnSet(int index, string value) => Seen.Add($"set {index} {this[index]}");
        protected override void OnAdded(int index, bool appended) => Seen.Add($"added {index} {appended}");
        /// <summary>
        /// A null position leaves the text empty, which is why an append that grows the array reads
        /// "grown " with nothing after it.
        /// </summary>
        protected override void OnGrown(int? position) => Seen.Add($"grown {position}");
        protected override void OnRemoved(int start, int count) => Seen.Add($"removed {start} {count}");

        public string Take()
        {
            string text = string.Join(", ", Seen);
            Seen.Clear();
            return text;
        }
    }

    [Fact]
    public void A_bad_index_reads_as_the_default_and_costs_one_line()
    {
        using var log = new LoggedLines();
        var array = new SmartArray<int>(3);
        Assert.Equal((3, true, 0), (array.Count, array.IsFull, array[2]));
        Assert.Equal(0, array[3]);
        Assert.Equal(["ARAY: attempt to get value from Array using the invalid index: 3 (outside of current index range 0 to 3 (3)"], log.Take());
        // The refused write costs one line and leaves the three zeros as they were.
        array[-1] = 5;
        Assert.Equal(
            ["ARAY: attempt to set value of 5 for Array using the invalid index: -1 (outside of current index range 0 to 3 (3).  "
                + "Returning default Int32 value of 0"],
            log.Take());
        Assert.Equal("0, 0, 0", array.ToString());
    }

    [Fact]
    public void Items_move_up_for_an_inserted_one_and_the_end_is_refused()
    {
        using var log = new LoggedLines();
        var full = new Diary(1, "a", "b", "c");
        full.Take();
        // The array is full with three items, so it grows to 4 first, and the hook gets the index
        // where the gap opens.
        full.Insert(1, "x");
        Assert.Equal(("a, x, b, c", 4, "grown 1, added 1 False"), (full.ToString(), full.Items!.Length, full.Take()));
        // 4 equals the count, so it is one past the last item; Insert refuses it, and appending is
        // left to Add.
        full.Insert(4, "y");
        Assert.Equal(
            ["DIRY: attempt to insert new value of y into Diary using the invalid index: 4 (outside of current index range 0 to 4 (4)"], log.Take());

        var roomy = new Diary(5, "a", "b", "c");
        roomy.Take();
        roomy.Insert(1, "x");
        // With two free places the items only shift, so the length stays 5 and no growth is
        // reported.
        Assert.Equal(("a, x, b, c", 5, "added 1 False"), (roomy.ToString(), roomy.Items!.Length, roomy.Take()));
    }

    [Fact]
    public void A_list_takes_the_size_it_was_promised_and_then_grows_by_one()
    {
        var list = new SmartList<int>(4);
        Assert.Null(list.Items);
        // The first Add allocates the promised 4 places, which last for four items; the fifth
        // finds the array full and extends it to 5.
        int[] lengths = [.. Enumerable.Range(0, 5).Select(i => { Assert.Equal(i, list.Add(i)); return list.Items!.Length; })];
        Assert.Equal([4, 4, 4, 4, 5], lengths);
        list.AddIfAbsent(3);
        Assert.Equal(5, list.Count);
    }

    [Fact]
    public void A_run_past_the_end_takes_only_what_is_there()
    {
        var list = new Diary(1, "a", "b", "c");
        list.Take();
        // Two items are asked for from index 2 of three, so one is removed, and the hook reports
        // that real count.
        list.RemoveAt(2, 2);
        Assert.Equal(("a, b", "removed 2 1"), (list.ToString(), list.Take()));
    }

    [Fact]
    public void Equal_items_go_one_by_one_from_the_back_and_the_array_goes_with_the_last()
    {
        var list = new Diary(1, "x", "a", "x", "b");
        list.Take();
        // Going from the back keeps the lower indexes valid: removing index 2 doesn't move the "x"
        // at index 0.
        list.RemoveMatches("x");
        Assert.Equal(("a, b", "removed 2 1, removed 0 1"), (list.ToString(), list.Take()));
        list.RemoveAt(0, 2);
        // Removing the last items drops the array through a hard clear, so those hooks come before
        // OnRemoved and the text is "Null".
        Assert.Equal(("Null", "clearing True, cleared True, removed 0 2"), (list.ToString(), list.Take()));
        list.Add("c");
        // The next Add allocates again at the former length of 4, not at the size of 1 given to
        // the constructor.
        Assert.Equal("allocated 0 of 4, added 0 True", list.Take());
    }

    [Fact]
    public void A_fixed_collection_still_grows_after_it_was_cleared()
    {
        var list = new Diary(1);
        list.Unwrap("a", "b");
        list.Clear();
        list.Take();
        // Clearing leaves both places counted as stored but empty, so "c" lands at index 2 and the
        // array has to grow from 2 to 3.
        Assert.Equal(2, list.Add("c"));
        Assert.Equal((", , c", true, "allocated 2 of 2, grown , added 2 True"), (list.ToString(), list.IsFull, list.Take()));
    }

    [Fact]
    public void A_write_is_announced_before_and_after()
    {
        var list = new Diary(1, "a");
        list.Take();
        list[0] = "b";
        Assert.Equal("setting 0 a, set 0 b", list.Take());
    }

    [Fact]
    public void Only_stored_items_are_found()
    {
        // Six places hold four items, and the unused ones contain 0; Lacks(0) proves that the
        // search stops at the stored count.
        var list = new SmartList<int>(6);
        foreach (int i in (int[])[5, 7, 5, 9]) list.Add(i);
        Assert.True(list.Contains(5, out int first) && first == 0);
        // This overload reports the last match and the number of matches, unlike the one above,
        // which gives the first.
        Assert.True(list.Contains(5, out int last, out int count) && (last, count) == (2, 2));
        Assert.True(list.Lacks(0) && list.ContainsAll([9, 5, 5]) && list.MissesAny([5, 8]) && list.ContainsAny([8, 9]) && list.ContainsNone([8, 6]));
        Assert.True(!list.ContainsAll([]) && !list.ContainsAny(null) && list.HasIndex(-1) && list.LacksIndex(4));
        // NaN == NaN is false, so finding it needs an Equals-style comparison; the next check does
        // the same for a null item.
        Assert.Equal(0, new SmartList<float>([float.NaN, 1]).IndexOf(float.NaN));
        Assert.Equal(1, new SmartList<bool?>([true, null]).IndexOf(null));
    }

    [Fact]
    public void A_dictionary_keeps_the_first_value_of_a_key_and_closes_gaps()
    {
        using var log = new LoggedLines();
        var map = new SmartDict<string, int>(false);
        Assert.Equal((0, 1, 2), (map.Add("a", 1), map.Add("b", 2), map.Add("c", 3)));
        // A duplicate key returns the index it already has, 1, and keeps the old value 2 instead
        // of 7.
        Assert.Equal((1, 2), (map.Add("b", 7), map.Get("b")));
        Assert.Equal(["SMDT: attempt to add a new value of '7' to a SmartDict using the duplicate key: 'b'"], log.Take());

        map.Remove("b");
        // Removing "b" closes its gap, so "c" moves from index 2 to 1 in both keys and values.
        Assert.Equal((1, 1, 1, "a=1, c=3"), (map.IndexOfKey("c"), map.IndexOfValue(3), map.LastIndex, map.ToString(", ", "=")));

        Assert.Equal(0, map.Get("z"));
        // Set only changes existing keys: "z" is logged and not added, so the count below stays 2.
        map.Set("z", 9);
        Assert.Equal(
            ["SMDT: attempt to get value from a SmartDict using the invalid key: 'z'",
             "SMDT: attempt to set value of '9' for a SmartDict using the invalid key: 'z'.  Returning Int32 value of 0"], log.Take());
        Assert.Equal(2, map.Count);

        Assert.False(map.TryGetValueAt(-1, out _) || map.TrySetKeyAt(2, "z"));
        Assert.Equal(
            "SMDT: attempt to get value from a SmartDict using the invalid index: -1 (outside of current index range of 0 to 1)", log.Take()[0]);
    }
}
