namespace Fivelane.Tests.Engine;

public class ScrollTests : UiScene
{
    readonly ScrollView view;
    readonly GridLayout grid;
    readonly List<string> heard = [];

    /// <summary>Ten tiles in a column, of which the panel shows three.</summary>
    public ScrollTests()
    {
        var panel = AddPanel(0);
        (panel.Clip, panel.BaseClipRegion) = (ClipMode.SoftClip, new ClipRegion(0, 0, 100, 300));
        view = panel.Object.AddComponent<ScrollView>();
        view.DragStarted = () => heard.Add("start");
        view.StoppedMoving = () => heard.Add("stop");
        grid = new SceneObject("grid", panel.Object).AddComponent<GridLayout>(g => (g.Arrangement, g.CellHeight, g.PlacesNewChildren) = (GridArrangement.Vertical, 100, true));
        for (int i = 0; i < 10; i++)
        {
            var tile = AddTile(Root, name: $"{i}");
            tile.Transform.SetParent(grid.Transform);
        }
        AddTile(panel, 10000, 0, name: "spare"); // waits far off to the side
        view.ResetPosition();
    }

    float Scrolled => view.Transform.LocalPosition.Y;

    static void Run(double seconds)
    {
        for (double t = 0; t < seconds; t += 0.02) FrameLoop.Step(0.02);
    }

    [Fact]
    public void Content_follows_the_finger_and_returns_into_its_range()
    {
        Assert.Equal(100, Scrolled, 2); // the first tile's upper edge lies at the panel's
        Assert.Equal(-100, view.Panel.ClipOffset.Y, 2);
        Down(0, 100);
        Move(0, 60);
        Assert.True(Scrolled < 100);
        Up(0, 60);
        Run(3);
        Assert.Equal(100, Scrolled, 1);
        Assert.Equal(["start", "stop"], heard);
        Assert.Equal(0, view.Panel.WorldCorners.Centre.Y, 3); // the visible part never moved
    }

    [Fact]
    public void A_centring_view_rests_with_a_child_in_its_middle_and_names_it_at_once()
    {
        var centring = grid.Object.AddComponent<CentreOnChild>(c => c.Centred = o => heard.Add(o.Name));
        Assert.Equal(["1"], heard);
        heard.Clear();
        centring.CentreOn(grid.Transform.GetChild(4));
        Assert.Equal(["4"], heard);
        Run(3);
        Assert.Equal(400, Scrolled, 0);
        Down(0, 0);
        Move(0, 130);
        FrameLoop.Step(0.5);
        Up(0, 130);
        Run(3);
        Assert.Equal(0, Scrolled % 100, 0);
        Assert.Equal(centring.CentredObject!.Name, heard[^2]);
        Assert.Equal("stop", heard[^1]);
    }

    [Fact]
    public void A_grid_skips_what_is_inactive_or_destroyed_and_sorts_by_height()
    {
        grid.Transform.GetChild(0).Object.SetActive(false);
        SceneObject.Destroy(grid.Transform.GetChild(2).Object);
        grid.Transform.GetChild(9).LocalPosition = new Vector3(0, 5000, 0);
        grid.Sorting = GridSorting.ByY;
        grid.Reposition();
        Assert.Equal(0, grid.Transform.GetChild(9).LocalPosition.Y);
        Assert.Equal(-100, grid.Transform.GetChild(1).LocalPosition.Y);
        Assert.Equal(-200, grid.Transform.GetChild(3).LocalPosition.Y);
    }
}
