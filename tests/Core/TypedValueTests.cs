/*
 * Checks the generic helpers that treat values by their type: PrefsValue stores them,
 * NumericInterface calculates with them and TypeUtils converts them. Stored values are compared
 * with the raw entries in Prefs, which fixes the key names and formats. Prefs outlives a single
 * call, so the first two tests remove their keys as they go.
 */
namespace Fivelane.Tests;

public class TypedValueTests
{
    [Fact]
    public void Each_kind_of_value_has_its_own_place_in_the_preferences()
    {
        var pair = new PrefsValue<TileCoord>("test.Pos", new(7, 7));
        pair.Write(new(3, -5));
        Assert.Equal((3, -5, false), (Prefs.GetInt("test.Pos.x"), Prefs.GetInt("test.Pos.y"), Prefs.Has("test.Pos")));
        Assert.Equal(new TileCoord(3, -5), pair.Read());
        Prefs.Delete("test.Pos.y");
        // With one half missing the whole default is returned, not a mix such as (3, 7).
        Assert.Equal(new TileCoord(7, 7), pair.Read());

        var flag = new PrefsValue<bool>("test.Flag");
        flag.Write(true);
        Assert.Equal((1, true), (Prefs.GetInt("test.Flag"), flag.Read()));
        Prefs.SetInt("test.Flag", 2);
        // A stored 2 counts as present, so TryRead succeeds, but it reads as false.
        Assert.True(flag.TryRead(out bool value) && !value);
        flag.Remove();
        Prefs.Delete("test.Pos.x");
    }

    [Fact]
    public void Stored_items_come_before_given_ones()
    {
        var texts = new PrefsValue<string>("test.Score", "-");
        texts.Write("stored", 1);
        Assert.Equal("stored", Prefs.GetText("test.Score01"));
        // Slot 0 has no stored text and takes "a", slot 1 prefers "stored" over "b", and the rest
        // fall back to the default.
        Assert.Equal(["a", "stored", "-", "-"], texts.ReadInto(new string[4], ["a", "b"]));
        texts.Write("late", 4);
        // The last 2 of 5 are indexes 3 and 4, so the item at 1 survives until RemoveFirst(2).
        texts.RemoveLast(2, 5);
        Assert.True(texts.Exists(1) && !texts.Exists(4));
        texts.RemoveFirst(2);
        Assert.False(texts.Exists(1));
    }

    [Fact]
    public void Arithmetic_follows_the_kind()
    {
        var ints = new NumericInterface<int>();
        // Division by zero gives 0, and int.MinValue / -1, which plain C# division rejects, gives
        // int.MinValue.
        Assert.Equal((-3, 0, int.MinValue), (ints.Divide(-7, 2), ints.Divide(7, 0), ints.Divide(int.MinValue, -1)));
        // Dividing by a count rounds halves to the even number: 2.5 becomes 2 and 3.5 becomes 4.
        Assert.Equal((2, 4, -2), (ints.DivideByCount(5, 2), ints.DivideByCount(7, 2), ints.DivideByCount(-5, 2)));

        var pairs = new NumericInterface<TileCoord>();
        Assert.Equal((new TileCoord(3, 0), 1.5f, new TileCoord(2, 4)),
            (pairs.Divide(new(7, 9), new(2, 0)), pairs.DivideToFloat(new(1, 2), 2), pairs.DivideByCount(new(5, 7), 2)));
        Assert.True(pairs.IsLess(new(-3, 0), new(1, 1)) && !pairs.IsSmaller(new(-3, 0), new(1, 1)));

        var texts = new NumericInterface<string>();
        Assert.Equal(("x", ""), (texts.Add(null!, "x"), texts.Add(null!, null!)));
        // "zz" is less than "aaa", which fits a comparison by length and rules out alphabetical
        // order.
        Assert.True(texts.IsLess("zz", "aaa") && !new NumericInterface<bool>().IsLess(false, true));

        using var log = new LoggedLines();
        // long isn't a supported kind, so the sum is the default 0 and one line is logged.
        Assert.Equal(0, new NumericInterface<long>().Add(1, 2));
        Assert.Single(log.Take());
    }

    [Fact]
    public void Values_convert_to_the_nearest_or_not_at_all()
    {
        Assert.Equal((2, 4, -2), (TypeUtils.Cast<float, int>(2.5f), TypeUtils.Cast<float, int>(3.5f), TypeUtils.Cast<float, int>(-2.5f)));
        Assert.Equal(("0.3333333", true, 1f),
            (TypeUtils.Cast<float, string>(1 / 3f), TypeUtils.Cast<string, bool>(" true "), TypeUtils.Cast<bool, float>(true)));
        // 3e9 exceeds the largest int, 2,147,483,647, and throws instead of being clamped.
        Assert.Throws<OverflowException>(() => TypeUtils.Cast<float, int>(3e9f));
        Assert.Throws<InvalidCastException>(() => TypeUtils.Cast<float, TileCoord>(1));
        Assert.Throws<InvalidCastException>(() => TypeUtils.Cast<string?, int>(null));
        Assert.Equal(("3, -12", "null"), (TypeUtils.ToText(new TileCoord(3, -12)), TypeUtils.ToText<Component>(null!)));
    }
}
