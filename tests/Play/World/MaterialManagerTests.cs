namespace Fivelane.Tests;

public class MaterialManagerTests
{
    static Color Fog => SceneSettings.FogColor;

    static Camera Begin(int world, DeviceQuality quality = DeviceQuality.High)
    {
        DeviceQualityUtil.SetDefaultQuality(quality);
        GameManager.SetWorldNum(world, fadeIn: false);
        LevelDesigner.Reset();
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.MakeMain();
        MaterialManager.Initialize(LevelDesigner.GetStartingThemeNumberFor(world));
        return camera;
    }

    [Fact]
    public void The_world_changes_its_theme_in_the_frame_of_the_row() => Device.Once(static game =>
    {
        var camera = Begin(1);
        var path = MaterialManager.Materials[MaterialKind.General].MainTexture;
        Assert.Equal((Color.Bytes(18, 217, 224), Color.Bytes(231, 124, 114), 25), (camera.ClearColor, Fog, SceneSettings.FogEnd));
        Assert.False(LevelDesigner.ShouldRecolorWorld(109));
        Assert.True(LevelDesigner.ShouldRecolorWorld(110));
        MaterialManager.StartRecolorTo(LevelDesigner.CurrentWorldThemeIndex);
        MaterialManager.EndRecolor(false);
        Assert.Equal((Color.Bytes(65, 0, 120), Color.Bytes(215, 114, 239)), (camera.ClearColor, Fog));
        Assert.NotSame(path, MaterialManager.Materials[MaterialKind.General].MainTexture);
        Assert.Equal(Color.Bytes(4, 16, 255), MaterialManager.GetCurrentBallColor());

        // Back to the first theme: nothing is made anew, and what was lent out is repainted.
        MaterialManager.StartRecolorTo(0);
        MaterialManager.EndRecolor(false);
        Assert.Same(path, MaterialManager.Materials[MaterialKind.General].MainTexture);
        var before = GC.GetAllocatedBytesForCurrentThread();
        MaterialManager.StartRecolorTo(1);
        MaterialManager.EndRecolor(false);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    });

    [Fact]
    public void The_menu_blends_from_world_to_world() => Device.Once(static game =>
    {
        var camera = Begin(1);
        var land = MaterialManager.Materials[MaterialKind.Background];
        MaterialManager.StartSmartRecolor(0, 15); // worlds 1 and 16, whose first theme is the 29th
        MaterialManager.StartSmartLerping(0, 15, false);
        MaterialManager.UpdateLerping(0.5f);
        MaterialManager.Recolor(0.5f);
        Assert.Equal(Color.Lerp(Color.Bytes(18, 217, 224), Color.White, 0.5f), camera.ClearColor);
        Assert.Equal(((5 + 5) / 2, (25 + 45) / 2), ((int)SceneSettings.FogStart, (int)SceneSettings.FogEnd));
        Assert.Equal(("Backdrop Blend", 0.5f), (land.Shader, land.GetFloat("_Ammount")));
        Assert.NotSame(land.MainTexture, land.GetTexture("_AltTex"));
        Assert.Equal(16, WorldFaces.Current!.World);
        MaterialManager.Recolor(0.25f, true);
        Assert.Equal(Color.Lerp(Color.Bytes(18, 217, 224), Color.White, 0.75f), camera.ClearColor);

        // Another way begins where the last one led to.
        Assert.Equal(1, MaterialManager.StartRecolorTo(1));
        MaterialManager.Recolor(0);
        Assert.Equal(Color.White, camera.ClearColor);
        MaterialManager.MenuEndRecolor();
        Assert.Equal(Color.Bytes(65, 0, 120), camera.ClearColor);
        MaterialManager.EndLerping(16);
        Assert.Equal("Backdrop", land.Shader);
        Assert.Same(MaterialManager.GetTextureByLevelNumber(16, MaterialKind.Background), land.MainTexture);
    });

    [Theory]
    [InlineData(DeviceQuality.Pour, "Unlit", "Unlit", "Ball Inner", "Ball Quad")]
    [InlineData(DeviceQuality.Low, "Enemy", "Pickup", "Ball Inner", "Ball Quad")]
    [InlineData(DeviceQuality.High, "Enemy", "Pickup Full", "Ball Inner Full", "Ball Quad")]
    public void Shaders_follow_the_quality(DeviceQuality quality, params string[] shaders) =>
        Device.Once(((int)quality, shaders), static (game, given) =>
    {
        Begin(1, (DeviceQuality)given.Item1);
        var materials = MaterialManager.Materials;
        MaterialKind[] kinds = [MaterialKind.Enemy, MaterialKind.Pickup, MaterialKind.BallInner, MaterialKind.BallQuad];
        Assert.Equal(given.shaders, kinds.Select(k => materials[k].Shader));
        DeviceQualityUtil.SetDefaultQuality(DeviceQuality.Pour);
        MaterialManager.ResetByQuality();
        Assert.Equal("Unlit", materials[MaterialKind.Finish].Shader);
    });

    [Fact]
    public void There_is_one_manager_and_it_outlives_scenes() => Device.Once(static game =>
    {
        game.Open();
        game.RunUntil(static () => Scene.Find("MenuScene") is not null);
        var first = MaterialManager.m_materialManager;
        var second = new SceneObject("second").AddComponent<MaterialManager>();
        game.Step();
        Assert.Same(first, MaterialManager.m_materialManager);
        Assert.True(second == null);
        Assert.False(first.IsReadCmr);
    });

    [Fact]
    public void Sheets_may_come_as_files_and_the_first_theme_stands_in_for_a_missing_one() => Device.Once(static game =>
    {
        game.Expect("is missing");
        Directory.CreateDirectory(RepositoryPaths.LocalRoot);
        foreach (string theme in (string[])["first", "second"])
            File.WriteAllBytes(RepositoryPaths.LocalRoot + theme + ".png",
                Pictures.EncodePng(new Texture(1, 1, [theme == "first" ? (byte)10 : (byte)20, 0, 0, 255])));
        Begin(1);
        var manager = MaterialManager.m_materialManager;
        string[] files = [.. Enumerable.Repeat("lost.png|4|2", 75)];
        (files[0], files[1]) = ("first.png|4|2", "second.png|4|2");
        manager.WorldSheetFiles = [.. Enumerable.Repeat(files, 8)];
        MaterialManager.isSetup = false;
        MaterialManager.TrySetup();
        Assert.True(MaterialManager.bWorkInSpecTexture);
        MaterialManager.Initialize(1);
        Assert.Equal(10, Shown());
        MaterialManager.StartRecolorTo(1); // was read ahead
        MaterialManager.EndRecolor(false);
        Assert.Equal(20, Shown());
        MaterialManager.Initialize(40);
        Assert.Equal(10, Shown());

        static int Shown() => MaterialManager.Materials[MaterialKind.Laser].MainTexture!.Pixels[0];
    });
}
