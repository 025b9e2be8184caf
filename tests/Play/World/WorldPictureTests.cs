namespace Fivelane.Tests;

public class WorldPictureTests
{
    [Theory]
    [InlineData("a/b.png|256|128", "a/b.png", 256, 128)]
    [InlineData("a/b.png| 256 |-1|more", "a/b.png", 256, -1)]
    [InlineData("|2|3", "", 2, 3)]
    [InlineData("", null, 0, 0)]
    public void A_picture_file_is_named_with_its_size(string text, string? path, int width, int height)
    {
        var file = new CmrPathData(text);
        Assert.Equal((path, width, height), (file.m_savePath, file.m_width, file.m_height));
        Assert.False(ThumbnailTextureCache.FileExists(file));
    }

    [Theory]
    [InlineData("a|256")]
    [InlineData("a|wide|3")]
    public void One_that_can_not_be_read_names_nothing(string text) => Assert.ThrowsAny<Exception>(() => new CmrPathData(text));

    [Fact]
    public void The_menus_find_a_picture_of_every_world() => Device.Once(static game =>
    {
        var manager = MaterialManager.m_materialManager;
        Assert.Equal(53, manager.WorldShowTextures.Count(p => p is { Width: > 100, Height: > 100 }));
        Assert.Same(manager.WorldThumbnailTextures[35], ThumbnailMaterials.GetWorldTexture(0, "Base/Texture/halloween_world"));
    });

    [Fact]
    public void Downloaded_pictures_are_read_once_and_packed_ones_stand_in_for_them() => Device.Once(static game =>
    {
        game.Expect("can't be read");
        Singleton<UiRegistrar>.Instance.Init();
        Directory.CreateDirectory(RepositoryPaths.LocalRoot);
        File.WriteAllBytes(RepositoryPaths.LocalRoot + "whole.png", Pictures.EncodePng(new Texture(1, 1, [7, 0, 0, 255])));
        var manager = MaterialManager.m_materialManager;
        manager.WorldShowTextures[0] = null;
        manager.strWorldShowTextures = [.. Enumerable.Repeat("whole.png|4|4", 53)];
        manager.strWorldThumbnailTextures = [.. Enumerable.Repeat("part.png|4|4", 53)];
        MaterialManager.isSetup = false;
        MaterialManager.TrySetup();
        var complete = Modules.Get<LoginDataModule>();

        complete.SetLevelPerfect(7, false);
        Assert.Same(ResourceLoader.Load<Texture>("Base/Texture/default_world"),
            ThumbnailMaterials.GetWorldTexture(7, "Base/Texture/halloween_world"));
        complete.SetLevelPerfect(7, true);
        var whole = ThumbnailMaterials.GetWorldTexture(7, "")!;
        Assert.Equal(7, whole.Pixels[0]);
        Assert.Same(whole, ThumbnailTextureCache.GetTexture(new CmrPathData("whole.png|9|9")));
        ThumbnailMaterials.ReleaseWorldTextures(7);
        Assert.NotSame(whole, ThumbnailMaterials.GetWorldTexture(7, ""));

        File.Delete(RepositoryPaths.LocalRoot + "whole.png");
        Assert.Same(ResourceLoader.Load<Texture>("Base/Texture/halloween_world"),
            ThumbnailMaterials.GetWorldTexture(7, "Base/Texture/halloween_world"));
        Assert.Equal(
            (3, 2),
            (ThumbnailTextureCache.GetTexture(new CmrPathData("lost.png|3|2")).Width,
                ThumbnailTextureCache.GetTexture(new CmrPathData("lost.png|3|2")).Height));
    });
}
