namespace Fivelane.Tests;

public class MidgroundTests
{
    /// <summary>Places of the pieces in sight, the nearest first.</summary>
    static Vector3[] Shown =>
        [.. Scene.Roots.SelectMany(r => r.GetComponentsBelow<Renderer>()).Select(r => r.Transform.Position)
            .Where(p => p is { X: > -900, Y: > -900 }).OrderBy(p => p.Y)];

    static void Prepare(bool withLandmarks = false)
    {
        App.MemoryMegabytes = 8000;
        var templates = Enum.GetValues<GeoType>().Where(g => g.ToString() is var n
            && (n.StartsWith("Block") || n.StartsWith("midground"))).Distinct().ToDictionary(g => g, _ => SceneObject.Template("piece"));
        foreach (var template in templates.Values)
        {
            template.AddComponent<Renderer>();
            if (withLandmarks) template.AddComponent<Variety>();
        }
        BufferManager.Prefabs[PrefabType.Midground] = templates;
        foreach (var kind in templates.Keys)
            if (BufferManager.GeoBuffers.ContainsKey(kind)) BufferManager.FillBuffer(kind);
        RandomUtils.SetSeed(7);
    }

    [Theory]
    [InlineData(0, 0.37f, -9.5f, 14.5f)]
    [InlineData(2, 1, -6.5f, 11.5f)]
    [InlineData(3, 0.149f, -7.5f, 12.5f)]
    public void Each_theme_has_its_share_of_scenery_in_its_own_range(int theme, float share, float left, float right) =>
        Device.Once((theme, share, left, right), static (game, expected) =>
    {
        Prepare();
        MidgroundManager.Initialize(expected.theme);
        int pieces = 0;
        const int rows = 2000;
        for (int row = 1; row <= rows; row++)
        {
            MidgroundManager.UpdateMidground(row);
            if (Shown.LastOrDefault(p => p.Y == row + 27) is not { Z: > 0 } newest) continue;
            pieces++;
            Assert.InRange(newest.X, expected.left, expected.right);
        }
        Assert.InRange(pieces / (float)rows, expected.share - 0.04f, expected.share + 0.04f);
    });

    /// <summary>Some worlds draw the camera back again and again, and each time that it comes forward the ring goes on.</summary>
    [Fact]
    public void Landmarks_stay_until_the_camera_is_well_past_them_however_it_swings() => Device.Once(static _ =>
    {
        Prepare(withLandmarks: true);
        MidgroundManager.Initialize(2);
        const int end = 40, wide = 9;
        for (int row = 0; row <= end; row++)
        {
            MidgroundManager.UpdateMidground(row);
            if (row % 4 != 0) continue;
            MidgroundManager.UpdateMidground(row - 0.5f);
            MidgroundManager.UpdateMidground(row);
        }
        var rows = Shown.Select(static p => (int)p.Y).ToHashSet();
        Assert.All(Enumerable.Range(end - wide, wide * 2), row => Assert.Contains(row, rows));
        Assert.DoesNotContain(end - 2 * wide, rows);
    });

    [Fact]
    public void One_row_comes_a_frame_however_far_the_camera_goes() => Device.Once(static game =>
    {
        Prepare();
        MidgroundManager.Initialize(2, 10.5f);
        Assert.Equal((7.5f, 37.5f), Ends(0));
        Assert.Equal((8.5f, 38.5f), Ends(3.4f));
        Assert.Equal((8.5f, 38.5f), Ends(3.9f));
        Assert.Equal((8.5f, 38.5f), Ends(1));
        Assert.Equal((9.5f, 39.5f), Ends(2));
        MidgroundManager.TryClear();
        MidgroundManager.UpdateMidground(3);
        Assert.Empty(Shown);

        static (float, float) Ends(float camera)
        {
            MidgroundManager.UpdateMidground(camera);
            return (Shown[0].Y, Shown[^1].Y);
        }
    });

    [Fact]
    public void Scenery_rises_with_the_camera_and_sinks_when_the_theme_changes() => Device.Once(static game =>
    {
        const float start = 34.5f, rise = 27, row = 12;
        Prepare();
        MidgroundManager.Initialize(2);
        Assert.Equal(start - rise * 0.75f, At(row).Z, 1); // halfway through the ring
        MidgroundManager.StartGeneratingFor(0);
        MidgroundManager.StartGeneratingFor(2);
        for (int i = 0; i < 60; i++) Go();
        Assert.Equal(start - 0.5625f * rise + 3.75f, At(row - 2.5f).Z, 0.5f);
        for (int i = 0; i < 80; i++) Go();
        Assert.Equal(start + 15, At(row - 10).Z, 1);

        static Vector3 At(float y)
        {
            MidgroundManager.UpdateMidground(0.5f);
            return Shown.MinBy(p => MathF.Abs(p.Y - y));
        }
        static void Go()
        {
            FrameLoop.Step(1 / 60d);
            MidgroundManager.UpdateMidground(0.5f);
        }
    });

    /// <summary>In a wide window a world's page would stand before bare land for as long as somebody looks at it.</summary>
    [Fact]
    public void Behind_the_menu_the_scenery_of_the_next_world_is_there_within_a_second_or_so() => Device.Once(static game =>
    {
        const float camera = 20.5f, halfwayUp = 34.5f - 27 * 0.75f;
        Prepare();
        MidgroundManager.Initialize(0);
        for (int row = 1; row <= camera; row++) MidgroundManager.UpdateMidground(row);
        MidgroundManager.ReplaceBy(2); // which has a piece in every row
        for (int i = 0; i < 70; i++)
        {
            FrameLoop.Step(1 / 60d);
            MidgroundManager.UpdateMidground(camera);
        }
        Assert.Equal(31, Shown.Length);
        Assert.Equal(halfwayUp, Shown[15].Z, 1f);
    });

    [Fact]
    public void Poor_devices_have_no_scenery() => Device.Once(static game =>
    {
        Prepare();
        DeviceQualityUtil.SetDefaultQuality(DeviceQuality.Pour);
        MidgroundManager.Initialize(2);
        MidgroundManager.UpdateMidground(1);
        Assert.Empty(Shown);
    });

    /// <summary>The third theme has one of two kinds in every row.</summary>
    [Fact]
    public void A_world_that_lacks_a_kind_of_scenery_leaves_its_rows_empty() => Device.Once(static game =>
    {
        Prepare();
        Assert.Equal((31, true), (PiecesWithout(GeoType.Block1), PiecesWithout(GeoType.Block3L) is > 0 and < 20));
        Assert.Equal(0, PiecesWithout(GeoType.Block3R));

        static int PiecesWithout(GeoType kind)
        {
            BufferManager.GeoBuffers.Remove(kind);
            MidgroundManager.Initialize(2);
            for (int row = 1; row < 40; row++) MidgroundManager.UpdateMidground(row);
            int pieces = Shown.Length;
            MidgroundManager.TryClear();
            return pieces;
        }
    });
}
