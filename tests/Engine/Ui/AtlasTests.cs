namespace Fivelane.Tests;

public class AtlasTests : UiScene
{
    [Fact]
    public void A_page_has_room_for_most_of_what_its_surface_holds_and_nothing_overlaps()
    {
        const int Size = 512;
        var room = new FreeRoom(Size);
        var taken = new bool[Size, Size];
        int filled = 0, seed = 1, refused = 0;
        while (refused < 20)
        {
            seed = seed * 1103515245 + 12345;
            int width = 4 + (seed >> 16 & 31), height = 4 + (seed >> 21 & 31);
            if (room.Take(width, height) is not var (left, top)) { refused++; continue; }
            for (int x = left; x < left + width; x++)
                for (int y = top; y < top + height; y++)
                {
                    Assert.False(taken[x, y]);
                    taken[x, y] = true;
                }
            filled += width * height;
        }
        Assert.InRange(filled, Size * Size * 85 / 100, Size * Size);
    }

    /// <summary>As when a window is dragged to another size for a while: each size brings new letters and drawings.</summary>
    [Fact]
    public void Old_sizes_make_room_and_what_is_shown_stays()
    {
        var label = new SceneObject("label", Root.Object).AddComponent<Label>(l => (l.Text, l.FontSize) = ("Settings", 300));
        try
        {
            Texture? first = null;
            for (int height = 700; height < 1500; height += 10)
            {
                Screen.SetSize(height * 9 / 16, height);
                FrameLoop.Step(0.01);
                first ??= label.Picture.Runs[0].Texture;
                Assert.All(label.Picture.Runs, r => Assert.True(r.Texture.Exists()));
            }
            Assert.False(first.Exists());
            Screen.SetSize(700 * 9 / 16, 700);
            FrameLoop.Step(0.01);
            Assert.All(label.Picture.Runs, r => Assert.True(r.Texture.Exists()));
        }
        finally { Screen.SetSize(540, 960); }
    }
}
