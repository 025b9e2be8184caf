/*
 * Covers two kinds of lookup: enum members by number, order or text, and assets by path. The enum
 * tests use small enums whose gaps and starting values decide the results. The asset tests put
 * text into MemoryAssets, load it in the background and run the game until the callbacks have
 * come, then check which callbacks ran and that later loads get the cached object.
 */
namespace Fivelane.Tests;

public class LookupTests
{
    /// <summary>
    /// The gap at 2 ends the count, so the highest counted member is 1 and the total is 2, although
    /// Done is 3.
    /// </summary>
    enum Phases { Reading, Loading, Done = 3 }

    enum Sides { Left = -1, Middle, Right }

    /// <summary>
    /// Without a member at 0 the count ends at once, and the maximum is -1. In Sides, the -1 member
    /// is passed over and Right gives 1.
    /// </summary>
    enum Floors { First = 1, Second }

    [Fact]
    public void Members_count_from_0_to_the_first_gap()
    {
        Assert.Equal((1, 2), (EnumUtils<Phases>.MaxEnumAsInt(), EnumUtils<Phases>.TotalEnums()));
        Assert.Equal((1, -1), (EnumUtils<Sides>.MaxEnumAsInt(), EnumUtils<Floors>.MaxEnumAsInt()));
        Assert.Equal(3, EnumUtils<Phases>.ToInt(Phases.Done));
    }

    [Fact]
    public void Members_follow_each_other_and_begin_again()
    {
        Assert.Equal((Phases.Loading, false), (EnumUtils<Phases>.NextEnum(Phases.Reading, out bool wrapped), wrapped));
        // Loading is the last member before the gap, so the next one is Reading and Done is not
        // visited.
        Assert.Equal((Phases.Reading, true), (EnumUtils<Phases>.NextEnum(Phases.Loading, out wrapped), wrapped));
        Assert.Equal("Level Set In 2", EnumUtils<Names>.ToString(Names.LevelSetIn2, spaced: true));
    }

    enum Names { LevelSetIn2 }

    /// <summary>
    /// Case does not matter, as "done" shows. A failed read leaves the member with value 0,
    /// Reading. The last flag is set for "3", which names a member, but not for "2".
    /// </summary>
    [Theory]
    [InlineData("done", false, true, Phases.Done, false)]
    [InlineData("3", true, true, Phases.Done, true)]
    [InlineData("2", true, true, (Phases)2, false)] // no member's number, but taken as it stands
    [InlineData("over", true, false, Phases.Reading, false)]
    [InlineData("", true, false, Phases.Reading, false)]
    public void Members_are_read_from_names_and_numbers(string text, bool allowNumber, bool ok, object member, bool wasNumber) =>
        Assert.Equal((ok, (Phases)member, wasNumber),
            (EnumUtils<Phases>.CanParseToEnum(text, out var read, allowNumber, out bool number), read, number));

    [Fact]
    public void A_cancelled_load_is_never_told() => Device.Once(static game =>
    {
        MemoryAssets.Set("Base/Note", "hello");
        string told = "";
        ResourceLoader.LoadAsync<DataAsset>("Base/Note", (_, _) => told += "first ", 17);
        ResourceLoader.LoadAsync<DataAsset>("Base/Note", (_, _) => told += "second ", 18);
        // The number given with a load identifies it here, so 17 drops the first callback while
        // 18, waiting for the same path, is still served.
        ResourceLoader.CancelLoad(17);
        game.RunUntil(() => ResourceLoader.Load<DataAsset>("Base/Note") is not null && told.Length > 0);
        // The asset is loaded by now, so this callback runs before the call returns, and the
        // cancelled number 17 can be used again.
        ResourceLoader.LoadAsync<DataAsset>("Base/Note", (_, _) => told += "third", 17);
        Assert.Equal("second third", told);
    });

    [Fact]
    public void Loads_in_the_background_fill_the_same_cache() => Device.Once(static game =>
    {
        MemoryAssets.Set("Base/Note", "hello");
        var loaded = new List<EngineObject?>();
        var host = new SceneObject("host").AddComponent<Renderer>();
        foreach (string path in (string[])["Base/Note", "Base/Nothing"])
            host.StartTask(ResourceLoader.LoadAsyncRoutine<DataAsset>(path, (_, asset) => loaded.Add(asset)));
        Assert.Empty(loaded);
        // The missing path calls back too, with null, so the count reaches 2.
        game.RunUntil(() => loaded.Count == 2);
        Assert.Same(loaded[0], ResourceLoader.Load<DataAsset>("Base/Note"));
        Assert.Null(loaded[1]);
        // The background routine and the direct Load above together read the source once.
        Assert.Equal(1, MemoryAssets.Loads["Base/Note"]);
        Assert.Null(ResourceLoader.Load<Texture>("Base/Note")); // a path stays what it was first
    });
}
