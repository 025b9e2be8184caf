namespace Fivelane.Tests.Ui;

public class LookupTests
{
    enum Phases { Reading, Loading, Done = 3 }

    enum Sides { Left = -1, Middle, Right }

    enum Floors { First = 1, Second }

    [Fact]
    public void Members_count_from_0_to_the_first_gap()
    {
        Assert.Equal((1, 2), (EnumUtils<Phases>.MaxEnumAsInt(), EnumUtils<Phases>.TotalEnums()));
        Assert.Equal((1, -1), (EnumUtils<Sides>.MaxEnumAsInt(), EnumUtils<Floors>.MaxEnumAsInt()));
        Assert.Equal(3, EnumUtils<Phases>.ToInt(Phases.Done));
    }

    [Fact]
    public void Loads_in_the_background_fill_the_same_cache() => Device.Once(static game =>
    {
        MemoryAssets.Set("Base/Note", "hello");
        var loaded = new List<EngineObject?>();
        var host = new SceneObject("host").AddComponent<Renderer>();
        foreach (string path in (string[])["Base/Note", "Base/Nothing"])
            host.StartTask(ResourceLoader.LoadRoutine<DataAsset>(path, (_, asset) => loaded.Add(asset)));
        Assert.Empty(loaded);
        game.RunUntil(() => loaded.Count == 2);
        Assert.Same(loaded[0], ResourceLoader.Load<DataAsset>("Base/Note"));
        Assert.Null(loaded[1]);
        Assert.Equal(1, MemoryAssets.Loads["Base/Note"]);
        Assert.Null(ResourceLoader.Load<Texture>("Base/Note")); // a path stays what it was first
    });
}
