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

    /// <summary>A frame of 100 x 50 for a picture that is twice as high as wide, so that a quarter of it shows.</summary>
    [Theory]
    [InlineData(0.5f, 0.375f)]
    [InlineData(0.3f, 0.175f)]
    [InlineData(0, 0)]
    [InlineData(1, 0.75f)]
    public void A_layout_says_which_height_of_a_picture_shows(float middle, float from)
    {
        var widget = new SceneObject("picture").AddComponent<TextureWidget>(w => (w.Width, w.Height) = (100, 50));
        var picture = widget.Object.AddComponent<WorldPicture>(p => p.Middle = middle);
        for (int i = 0; i < 2; i++) picture.Show(new Texture(50, 100, new byte[50 * 100 * 4])); // another one takes the same place
        Assert.Equal(from, widget.DrawRegion.Y, 0.001f);
        Assert.Equal(from + 0.25f, widget.DrawRegion.W, 0.001f);
        Assert.Equal(-25, widget.Transform.LocalPosition.Y + (from - 0.5f) * widget.Height, 0.01f); // its foot, where the layout has it
        SceneObject.Destroy(widget.Object);
    }

    /// <summary>As on the way into a world, which would never end if the picture could not follow.</summary>
    [Fact]
    public void A_picture_follows_its_frame_through_all_sizes()
    {
        var widget = new SceneObject("picture").AddComponent<TextureWidget>(w => (w.Width, w.Height) = (100, 50));
        var picture = widget.Object.AddComponent<WorldPicture>();
        picture.Show(new Texture(50, 100, new byte[50 * 100 * 4]));
        for (float height = 50; height < 210; height += 0.3f)
        {
            picture.Frame = new Vector2(100, height);
            Assert.InRange(widget.DrawRegion.Y, 0, 0.5f);
        }
        SceneObject.Destroy(widget.Object);
    }

    [Fact]
    public void The_menus_find_a_picture_of_every_world() => Device.Once(static game =>
    {
        var manager = MaterialManager.m_materialManager;
        Assert.Equal(WorldNumbers.Last, manager.WorldShowTextures.Count(p => p is { Width: > 100, Height: > 100 }));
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
        manager.strWorldShowTextures = [.. Enumerable.Repeat("whole.png|4|4", WorldNumbers.Last)];
        manager.strWorldThumbnailTextures = [.. Enumerable.Repeat("part.png|4|4", WorldNumbers.Last)];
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
