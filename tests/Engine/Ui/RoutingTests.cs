namespace Fivelane.Tests;

public class RoutingTests : UiScene
{
    readonly List<string> heard = [];

    sealed class Listener : Component
    {
        public List<string> Heard = [];
        public void OnClick() => Heard.Add("message");
    }

    void Listen(Component c) => EventSlots.Get(c.Object).Click = o => heard.Add(o.Name);

    [Fact]
    public void A_tap_goes_to_the_topmost_by_panel_then_widget_then_tree_and_no_further()
    {
        Panel low = AddPanel(1), high = AddPanel(5);
        // In this order each next one covers all before it.
        Listen(AddTile(low, depth: 9, name: "deep in a low panel"));
        Tap();
        Listen(AddTile(high, depth: 0, name: "high panel"));
        Tap();
        Listen(AddTile(high, depth: 1, name: "greater depth"));
        Tap();
        Listen(AddTile(high, depth: 1, name: "later in the tree"));
        Tap();
        high.Transform.LocalPosition = new Vector3(0, 0, 3000); // pushed back, yet still above
        Tap();
        low.Depth = 6;
        Tap();
        Assert.Equal(["deep in a low panel", "high panel", "greater depth", "later in the tree", "later in the tree", "deep in a low panel"], heard);
    }

    [Fact]
    public void A_panels_large_collider_loses_to_its_own_buttons()
    {
        var panel = AddPanel(1);
        panel.Object.AddComponent<BoxCollider>(c => c.Size = new Vector3(2000, 2000, 0));
        Listen(panel);
        AddTile(panel, name: "background").GetComponent<BoxCollider>()!.Enabled = false;
        Listen(AddTile(panel, name: "button"));
        Tap();
        Tap(200);
        Assert.Equal(["button", "panel"], heard);
    }

    [Fact]
    public void A_click_reaches_button_slot_and_message_in_this_order()
    {
        var tile = AddTile(AddPanel(0));
        tile.Object.AddComponent<Listener>(l => l.Heard = heard);
        Listen(tile);
        var button = tile.Object.AddComponent<Button>();
        button.AddClick(() => heard.Add("button"));
        button.AddClick(() => throw new InvalidOperationException("on purpose"));
        button.AddClick(() => heard.Add("button"));
        Tap();
        Assert.Equal(["button", "button", "tile", "message"], heard);

        heard.Clear();
        button.Enabled = false; // takes the tap and silences all others
        Listen(AddTile(AddPanel(-1), name: "behind"));
        Tap();
        Assert.Empty(heard);

        tile.GetComponent<BoxCollider>()!.Enabled = false; // lets it through
        Tap();
        Assert.Equal(["behind"], heard);
    }

    [Fact]
    public void A_button_that_was_made_switched_off_takes_the_tap_too()
    {
        var panel = AddPanel(0);
        Listen(AddTile(panel, name: "behind"));
        var face = new SceneObject("button", panel.Object).AddComponent<Sprite>(s => s.Depth = 1);
        var button = face.Object.AddComponent<Button>(b => b.Enabled = false);
        Listen(button);
        Tap();
        Assert.Empty(heard);
        Assert.Equal(button.DisabledColor, face.Color);
        button.Enabled = true;
        Tap();
        Assert.Equal(["button"], heard);
    }

    [Fact]
    public void A_drag_begins_after_ten_units_tells_its_whole_way_and_never_clicks()
    {
        var tile = AddTile(AddPanel(0));
        Listen(tile);
        var slots = EventSlots.Get(tile.Object);
        slots.Press = (_, down) => heard.Add(down ? "press" : "release");
        slots.Drag = (_, way) => heard.Add($"drag {MathF.Round(way.X)}");
        slots.DragEnd = _ => heard.Add("end");
        Down();
        Move(8);
        Assert.Equal(["press"], heard);
        Move(16);
        Move(300); // far outside it still belongs to the tile
        Move(0);
        Up();
        Assert.Equal(["press", "drag 16", "drag 284", "drag -300", "release", "end"], heard);
    }

    [Fact]
    public void What_the_clip_region_cuts_off_cannot_be_touched()
    {
        var panel = AddPanel(0);
        (panel.Clip, panel.BaseClipRegion) = (ClipMode.SoftClip, new ClipRegion(0, 0, 400, 60));
        Listen(AddTile(AddPanel(0, panel.Object))); // clipped by the panel above too
        Tap(0, 40);
        Assert.Empty(heard);
        panel.ClipOffset = new Vector2(0, 30);
        Tap(0, 40);
        Assert.Equal(["tile"], heard);
    }

    [Fact]
    public void Only_a_touch_that_began_on_a_widget_is_over_one_and_stays_so_until_it_ends()
    {
        var tile = AddTile(AddPanel(0));
        Move(0);
        Assert.False(UiInput.IsOverWidget); // a resting mouse
        Down(200);
        Move(0);
        Assert.Null(UiInput.Hovered);
        Up();
        Down();
        Move(200);
        Assert.Same(tile.Object, UiInput.Hovered);
        Up(200);
        FrameLoop.Step(0.01);
        Assert.Null(UiInput.Hovered);

        Listen(tile);
        UiInput.Enabled = false;
        Tap();
        UiInput.Enabled = true;
        UiCamera.Main!.Object.SetActive(false);
        Tap();
        Assert.Empty(heard);
    }

    [Fact]
    public void Steering_keys_never_touch_a_widget()
    {
        var tile = AddTile(AddPanel(0)); // in the middle, where their touch begins
        Listen(tile);
        Input.PressKey(Key.Space);
        FrameLoop.Step(0.01);
        Assert.Equal(1, Input.TouchCount);
        Assert.Same(tile.Object, UiInput.Hovered); // so that the touch doesn't mean what lies below
        Input.ReleaseKey(Key.Space);
        for (int i = 0; i < 10; i++) FrameLoop.Step(0.05);
        Assert.Empty(heard);
    }
}
