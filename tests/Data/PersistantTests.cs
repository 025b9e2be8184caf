/*
 * Exercises single values kept in Prefs: plain ones, and secured ones whose companion entry gives
 * away an edit. Tests play the editor by writing to Prefs directly and then open a new object with
 * the same key, since an object that has already read its value goes on from what it remembers.
 * LoggedLines collects what is logged, and Take empties it, so a later Take shows new lines only.
 */
namespace Fivelane.Tests;

public sealed class PersistantTests : IDisposable
{
    readonly LoggedLines log = new();
    readonly string key = "test " + Guid.NewGuid();

    public void Dispose() => log.Dispose();

    [Fact]
    public void Reading_a_missing_value_stores_its_default()
    {
        var value = new PersistantInt(key);
        Assert.False(Prefs.Has(key));
        // Making the object stores nothing; Get, evaluated first, writes the default -1. IsStored
        // still answers false for this object and true for the next one.
        Assert.Equal((-1, -1, false), (value.Get(), Prefs.GetInt(key), value.IsStored));
        Assert.True(new PersistantInt(key).IsStored);
    }

    [Theory]
    [InlineData(-1, -1)]
    [InlineData(7, 7)]
    public void The_first_write_is_compared_with_what_is_stored(int set, int stored)
    {
        Prefs.SetInt(key, 7);
        // -1 is also the default, so an unread object must look at the stored 7 before it takes
        // Set(-1) for no change.
        new PersistantInt(key).Set(set);
        Assert.Equal(stored, Prefs.GetInt(key));
        // Both are stored one after the other: from 7 to 8, then 8 - 3 = 5, which is 7 - 2.
        Assert.Equal((stored + 1, stored - 2), (new PersistantInt(key).Increment(), new PersistantInt(key).Decrement(3)));
    }

    [Fact]
    public void Flags_texts_and_reals_keep_their_own_idea_of_a_change()
    {
        Prefs.SetInt(key, 2);
        // A stored 2 counts as false.
        Assert.False(new PersistantBool(key).Get());
        var text = new PersistantString(key + "text");
        Assert.Null(text.Get());
        Prefs.SetText(key + "text", "untouched");
        // To the object, the empty text is no change from the null it has read, so nothing is
        // written and "untouched" stays.
        text.Set("");
        var real = new PersistantFloat(key + "real", initial: 1);
        real.Get();
        Prefs.SetFloat(key + "real", 5);
        // 1.0000001f is another float than 1, but close enough to count as unchanged, so the 5
        // written in between stays.
        real.Set(1.0000001f);
        Assert.Equal(("untouched", 5), (Prefs.GetText(key + "text"), Prefs.GetFloat(key + "real")));
    }

    [Fact]
    public void A_moment_is_kept_to_the_second_and_an_unreadable_one_is_the_first_of_all()
    {
        var moment = new DateTime(2024, 3, 5, 14, 7, 9, DateTimeKind.Utc);
        new PersistantDate(key).Set(moment.AddMilliseconds(750));
        // The 750 milliseconds are dropped on writing; had they been kept, only a quarter of a
        // second would have passed.
        Assert.Equal(TimeSpan.FromSeconds(1), new PersistantDate(key).TimeSince(moment.AddSeconds(1)));
        Prefs.SetText(key, "soon");
        Assert.Equal((default, false), (new PersistantDate(key).Get(), new PersistantDate(key).IsStored));
    }

    /// <summary>
    /// The key stands in for an empty name, and an owner is put before either.
    /// </summary>
    [Theory]
    [InlineData("Game", "", "", "Game")]
    [InlineData("Game", "Last Death", "Player", "Player's Last Death")]
    [InlineData("Game", "", "Player", "Player's Game")]
    public void Names_tell_the_owner(string valueKey, string name, string owner, string shown) =>
        Assert.Equal(shown, new PersistantInt(valueKey, name, owner).DisplayName);

    /// <summary>
    /// The stored value is 100. An edit to 40 is kept, as it only takes away; a larger or a
    /// negative one is put back to 100. int.MinValue is a case of its own because its absolute
    /// value doesn't fit into an int.
    /// </summary>
    [Theory]
    [InlineData(250, 100)]
    [InlineData(-500, 100)]
    [InlineData(-100, 100)]
    [InlineData(40, 40)]
    [InlineData(int.MinValue, 100)]
    public void An_edited_value_may_only_shrink(int edited, int kept)
    {
        new PersistantSecuredInt(key, "Gems", "Player", 0).Set(100);
        Prefs.SetInt(key, edited);
        var value = new PersistantSecuredInt(key, "Gems", "Player", 0);
        Assert.Equal((kept, kept), (value.Get(), Prefs.GetInt(key)));
        Assert.Equal(
            $"PRST: ERROR: Found unsecured persisted int value of {edited} for Player's Gems (expected 100). Reseting to {kept}", log.Take()[0]);
        // Mending also has to renew the companion: from 40 the next value is 41, read without a
        // new complaint.
        value.Increment();
        Assert.Equal(kept + 1, new PersistantSecuredInt(key).Get());
        Assert.Empty(log.Take());
    }

    [Fact]
    public void A_secured_value_writes_no_default_of_0_and_loses_no_first_write()
    {
        Assert.Equal(0, new PersistantSecuredInt(key, initial: 0).Get());
        Assert.False(Prefs.Has(key));
        Assert.True(new PersistantSecuredInt(key, initial: 0).Set(500));
        // 0 equals the default of this new object, yet 500 is stored, so the write must go
        // through.
        Assert.True(new PersistantSecuredInt(key, initial: 0).Set(0));
        Assert.Equal(0, new PersistantSecuredInt(key, initial: 0).Get());
        Assert.Empty(log.Take());
    }

    [Fact]
    public void Without_its_companion_a_value_falls_back_to_the_default()
    {
        // A fixed key, because the name of the companion entry has to be known here. Both entries
        // would outlast the test, so they are deleted.
        new PersistantSecuredInt("GFX", initial: 0).Set(250);
        Assert.True(Prefs.Has("SXFGK"));
        Prefs.Delete("SXFGK");
        Assert.Equal(0, new PersistantSecuredInt("GFX", initial: 0).Get());
        Prefs.Delete("GFX");
    }

    [Fact]
    public void Bounds_hold_for_defaults_and_writes()
    {
        // Unlike a default of 0, this 5 is written on the first read.
        Assert.Equal((5, 5), (new PersistantSecuredRangedInt(key, 0, 10, initial: 5).Get(), Prefs.GetInt(key)));
        var percent = new PersistantSecuredPercent(key + "%");
        percent.Set(150);
        Assert.Equal(100, percent.Get());
        percent.Set(-3);
        Assert.Equal(0, percent.Get());
        var share = new PersistantSecuredUnitFloat(key + "unit", initial: 0.5f);
        // Without an amount the step is 0.01.
        share.Increment();
        Assert.Equal(0.51f, share.Get(), 5);
    }

    [Theory]
    [InlineData(0, "@")]
    [InlineData(31, "_")]
    [InlineData(32, "@A")]
    [InlineData(-1, "?")]
    [InlineData(-32, "-@A")]
    public void Numerals_are_written_lowest_digit_first(int value, string numeral) => Assert.Equal(numeral, SecurityString.ToNumeral(value));

    [Fact]
    public void Every_number_comes_back_from_its_numeral()
    {
        // The range runs from -1100 to 1099, past 32 * 32 = 1024, where a third digit begins.
        // int.MinValue has no positive counterpart to be written from.
        foreach (int v in (int[])[.. Enumerable.Range(-1100, 2200), int.MaxValue, int.MinValue, -int.MaxValue])
            Assert.Equal(v, SecurityString.FromNumeral(SecurityString.ToNumeral(v)));
    }

    /// <summary>
    /// In these rows the last two digits tell where the point stands in the written number, a minus
    /// sign counted, and 00 means none: 12.5 is 125 and 02, -1.5 is -15 and 02.
    /// </summary>
    [Theory]
    [InlineData(12.5f, 9999.5f, "12502")]
    [InlineData(3, 9999.5f, "300")]
    [InlineData(-1.5f, 9999.5f, "-1502")]
    [InlineData(0.5f, 9999.5f, "501")]
    [InlineData(1e30f, 2e30f, "999999900")]
    public void An_edited_real_comes_back_from_its_digits(float real, float edited, string digits)
    {
        new PersistantSecuredFloat(key).Set(real);
        Prefs.SetFloat(key, edited);
        float mended = new PersistantSecuredFloat(key).Get();
        // 1e30 is too large for the digits, so that row only shows that reading it doesn't throw.
        if (real < 1e7f)
        {
            Assert.Equal(real, mended);
            Assert.Contains($"(expected {digits})", log.Take()[0]);
        }
    }
}
