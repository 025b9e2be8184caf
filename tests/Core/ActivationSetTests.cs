/*
 * Checks the bookkeeping of sets whose items are active, inactive or paused, and of a list with a
 * fixed capacity. The calls build on each other, so the order within a test matters.
 */
namespace Fivelane.Tests;

public class ActivationSetTests
{
    [Fact]
    public void Items_stand_in_the_order_in_which_they_were_switched()
    {
        // The last index comes first and the start second, so this set holds 0 to 5.
        var set = new IntRangePausableSet(5, 0);
        // Activating again, or activating 9 outside the range, must return false.
        Assert.True(set.AllInactive && set.Activate(2) && set.Activate(5) && !set.Activate(5) && !set.Activate(9));
        Assert.True(set.Pause(5) && set.Deactivate(2));
        // Item 2 was switched off last and so stands behind 4 instead of in its old place.
        Assert.Equal("Inactive: 0, 1, 3, 4, 2, Paused: 5", set.ToString());
        Assert.Equal((0, 5, 1), (set.ActiveCount, set.InactiveCount, set.PausedCount));
        Assert.Equal("Inactive: 0, 1, 3, 4, 2, Paused: 5\n  False, False, False, False, False, True", set.ToString(true));
    }

    [Fact]
    public void A_paused_item_goes_back_to_where_it_belongs_by_then()
    {
        var set = new IntRangePausableSet(2, 0);
        set.Pause(1);
        // Activating a paused item succeeds but shows only once it is unpaused.
        Assert.True(set.Activate(1) && set.NoneActive);
        Assert.True(set.Unpause(1) && !set.Unpause(1));
        Assert.Equal("Active: 1, Inactive: 0, 2", set.ToString());
    }

    [Fact]
    public void Clearing_makes_all_inactive_or_lets_go_of_them()
    {
        var set = new IntRangePausableSet(2, 0);
        set.Activate(0);
        set.Pause(2);
        set.ClearItems();
        Assert.Equal("Inactive: 0, 1, 2", set.ToString());
        set.Clear();
        Assert.Equal(("Null", false, false), (set.ToString(), set.Activate(0), set.HasIndex(0)));

        // A range from 3 to 2 is empty, and then neither "all" property holds.
        var none = new IntRangeActivationSet(2, 3);
        Assert.True(none.NoneActive && none.NoneInactive && !none.AllActive && !none.AllInactive && !none.Activate(3));
    }

    [Fact]
    public void A_bounded_list_refuses_what_does_not_fit_and_keeps_its_copies()
    {
        var list = new BoundedList<int>(2, [1, 2, 3]);
        Assert.Equal(("1, 2", true, false), (list.ToString(), list.IsFull, list.Add(4)));
        var copy = list.ToArray();
        Assert.False(list.Remove(9));
        // The array is kept until the list changes; a failed Remove does not count as a change.
        Assert.Same(copy, list.ToArray());
        Assert.True(list.Remove(1) && list.Add(5));
        Assert.Equal([1, 2], copy!);
        Assert.Equal([2, 5], list.ToArray()!);
        // Without a given capacity the starting items set it, here 0.
        Assert.False(new BoundedList<int>([]).Add(1));
        Assert.Equal("b", new BoundedList<string>(["", "b"]).ToString());
    }
}
