namespace Fivelane.Tests;

public class FocusTests : UiScene
{
    const float Frame = 0.01f;

    readonly List<string> clicked = [];

    protected override void CleanUp() => UiInput.SideArrows = SideArrows.MoveFocus;

    void AddButton(Component parent, string name, float y, bool isMain = false, bool leadsOn = false) =>
        AddTile(parent, y: y, name: name).Object.AddComponent<Button>(b => (b.IsMain, b.LeadsOn) = (isMain, leadsOn))
            .AddClick(() => clicked.Add(name));

    static void Pass(double seconds)
    {
        for (double end = Time.Real + seconds - Frame / 2; Time.Real < end;) FrameLoop.Step(Frame);
    }

    static void Press(Key key, double seconds = 0.05)
    {
        Input.PressKey(key);
        Pass(seconds);
        Input.ReleaseKey(key);
        Pass(0.05);
    }

    /// <summary>The page comes while somebody steers: an offer at its top, another main button, and the way on below.</summary>
    [Theory]
    [InlineData("held since before")]
    [InlineData("tapped at once")]
    [InlineData("tapped after a look")]
    [InlineData("held after a look")]
    public void An_arrow_begins_at_the_way_on_and_stays_there(string arrow)
    {
        foreach (var key in (Key[])[Key.Left, Key.Right, Key.Up, Key.Down])
        {
            if (arrow == "held since before") Input.PressKey(key);
            Pass(0.5);
            var page = AddPanel(0);
            AddButton(page, "offer", 200);
            AddButton(page, "unlock", 50, isMain: true);
            AddButton(page, "no, thanks", -200, isMain: true, leadsOn: true);
            if (arrow == "tapped at once") Press(key);
            Pass(1);
            if (arrow == "tapped after a look") Press(key);
            if (arrow == "held after a look") Press(key, 1);
            Press(Key.Enter);
            Input.ReleaseKey(key);
            SceneObject.Destroy(page.Object);
            Pass(0.1);
        }
        Assert.Equal(Enumerable.Repeat("no, thanks", 4), clicked);
    }

    [Fact]
    public void Where_arrows_steer_only_tab_leads_to_what_is_not_the_main_button()
    {
        UiInput.SideArrows = SideArrows.Steer;
        AddButton(AddPanel(0), "end", 200);
        Pass(1);
        foreach (var key in (Key[])[Key.Up, Key.Enter, Key.Left, Key.Enter]) Press(key);
        Assert.Empty(clicked);
        Press(Key.Tab);
        Press(Key.Enter);
        Assert.Equal(["end"], clicked);
    }

    /// <summary>Its lower rows lie below the bar, which stands below all that is seen of it.</summary>
    [Fact]
    public void From_beside_a_list_an_arrow_leads_to_what_is_seen_of_it()
    {
        var page = AddPanel(0);
        var list = AddPanel(1, page.Object);
        (list.Clip, list.BaseClipRegion) = (ClipMode.SoftClip, new ClipRegion(0, 130, 400, 300));
        list.Object.AddComponent<ScrollView>();
        for (int row = 0; row < 6; row++) AddButton(list, $"row {row}", 190 - 120 * row);
        AddButton(page, "bar", -150, isMain: true);
        Pass(1);
        foreach (var key in (Key[])[Key.Down, Key.Down, Key.Enter, Key.Up, Key.Enter]) Press(key);
        Assert.Equal(["bar", "row 1"], clicked);
    }
}
