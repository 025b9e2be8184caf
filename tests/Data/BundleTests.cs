/*
 * Checks that loading a bundle also brings in the common bundle of its folder, and that unloading
 * the folder lets both go. Put writes packed bundles to the local resources, which has to happen
 * before Load asks for them. Load fetches the card directly or in the background, so both ways
 * pass through the same checks.
 */
using System.Text;

namespace Fivelane.Tests;

/// <summary>Bundles that lie in one folder may share one.</summary>
public class BundleTests
{
    const string Folder = "Pack/World/Level23/", Shared = Folder + "Level23_Common", Card = Folder + "Card", Paint = Folder + "Paint";

    static void Put(string bundle, params (string Path, string Text)[] files)
    {
        string file = RepositoryPaths.LocalResourcesPath + bundle + Bundle.Ending;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, Bundle.Pack([.. files.Select(static f => (f.Path, Encoding.UTF8.GetBytes(f.Text)))]));
    }

    static SceneObject? Load(TestGame game, bool inBackground)
    {
        if (!inBackground) return BundleLoader.Load(Card);
        (bool isDone, SceneObject? card) = (false, null);
        // The wait is for isDone and not for the card, because a failed load also calls back, with
        // null.
        BundleLoader.LoadAsync<SceneObject>(Card, (_, asset) => (isDone, card) = (true, (SceneObject?)asset), null, key: 1);
        game.RunUntil(() => isDone);
        return card;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_shared_comes_with_the_first_that_needs_it_and_goes_when_the_folder_is_let_go(bool inBackground) =>
        Device.Once(inBackground, static (game, inBackground) =>
    {
        // The card only names its paint; the material itself lies in the shared bundle, so finding
        // it proves that this was loaded as well.
        Put(Card, (Card + ".tree", $"Object \"Card\"\n  Renderer SharedMaterial={Paint}\n"));
        Put(Shared, (Paint + ".material", "shader Enemy"));
        Assert.Equal(Paint, Assets.PathOf(Load(game, inBackground)!.GetComponent<Renderer>()!.SharedMaterial!));
        Assert.NotNull(Assets.Load<Material>(Paint));
        BundleLoader.Unload("Level23");
        Assert.Null(Assets.Load<Material>(Paint));

        game.Expect("can't be opened");
        // The card's own bundle is still whole. Only the shared one is spoilt, and that alone must
        // make the load return null.
        File.WriteAllText(RepositoryPaths.LocalResourcesPath + Shared + Bundle.Ending, "damaged");
        Assert.Null(Load(game, inBackground)); // it would lack its paint
    });
}
