/*
 * Drags, wheel turns and frames are played against a ScrollView over a grid of ten tiles, and its
 * resting place, its callbacks and the grid's order are checked. The constructor builds the same
 * scene for each test: row n lies at -100 * n and so comes to the middle when Scrolled is 100 * n.
 * Callbacks write into heard, which shows their order. Movement after a release needs frames, so
 * Run comes before the resting place is read.
 */
namespace Fivelane.Tests;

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
        grid = new SceneObject("grid", panel.Object).AddComponent<GridLayout>(g =>
            (g.Arrangement, g.CellHeight, g.PlacesNewChildren) = (GridArrangement.Vertical, 100, true));
        for (int i = 0; i < 10; i++)
        {
            var tile = AddTile(Root, name: $"{i}");
            // PlacesNewChildren makes the grid give the tile its row here, so the rows lie ready
            // when ResetPosition comes.
            tile.Transform.SetParent(grid.Transform);
        }
        AddTile(panel, 10000, 0, name: "spare"); // waits far off to the side
        view.ResetPosition();
    }

    /// <summary>
    /// Grows as the list goes on. At the top it is 100 and not 0: the first tile's edge at 50 has
    /// to reach the panel's at 150.
    /// </summary>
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
        // Centred is set inside the configuring call, so it already hears the first centring,
        // which picks row 1.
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
    public void A_drag_between_rows_scrolls_and_one_down_a_sideways_strip_moves_the_list_around_it()
    {
        grid.CellHeight = 150;
        grid.Reposition();
        view.ResetPosition();
        // With rows at 0 and -150 and the list moved up by 100, tiles cover 50 to 150 and -100 to
        // 0, which leaves 25 in the gap.
        Down(0, 25); // under the first row
        Move(0, 125);
        Assert.Equal(200, Scrolled, 0);
        Up(0, 125);
        heard.Clear();

        var strip = AddPanel(0, grid.Transform.GetChild(1).Object);
        (strip.Clip, strip.BaseClipRegion) = (ClipMode.SoftClip, new ClipRegion(0, 0, 100, 100));
        var sideways = strip.Object.AddComponent<ScrollView>(s => s.Movement = ScrollMovement.Horizontal);
        for (int i = 0; i < 5; i++) AddTile(strip, i * 100, 0);
        Run(1);
        float before = Scrolled;
        Down(0, 0);
        Move(20, 60);
        // The drag goes 60 up and 20 sideways, so the outer list takes its 60 and the strip
        // nothing.
        Assert.Equal((before + 60, 0), (MathF.Round(Scrolled), sideways.Transform.LocalPosition.X));
        Up(20, 60);
        Run(2);
        before = Scrolled;
        Down(0, 100);
        Move(-60, 120);
        Assert.Equal((before, -60), (Scrolled, MathF.Round(sideways.Transform.LocalPosition.X)));
        Up(-60, 120);
    }

    [Fact]
    public void A_notch_of_the_wheel_brings_the_next_child_to_the_middle()
    {
        var centring = grid.Object.AddComponent<CentreOnChild>();
        Input.TurnWheel(-1);
        Move(0, 0);
        // It has to count from row 2, which the view is heading for: 1, 2, 3.
        Input.TurnWheel(-1); // before the first has arrived
        Move(0, 0);
        Assert.Equal("3", centring.CentredObject!.Name);
        Run(3);
        Assert.Equal(300, Scrolled, 0);
    }

    [Fact]
    public void A_grid_skips_what_is_inactive_or_destroyed_and_sorts_by_height()
    {
        grid.Transform.GetChild(0).Object.SetActive(false);
        SceneObject.Destroy(grid.Transform.GetChild(2).Object);
        grid.Transform.GetChild(9).LocalPosition = new Vector3(0, 5000, 0);
        grid.Sorting = GridSorting.ByY;
        grid.Reposition();
        // GetChild still counts the destroyed tile, so the indices hold. Tile 9 is highest and
        // comes first, then 1 and 3, with no gaps for 0 and 2.
        Assert.Equal(0, grid.Transform.GetChild(9).LocalPosition.Y);
        Assert.Equal(-100, grid.Transform.GetChild(1).LocalPosition.Y);
        Assert.Equal(-200, grid.Transform.GetChild(3).LocalPosition.Y);
    }
}
