/*
 * Checks when a press on a button counts: only after a wait if the button was uncovered, reworded
 * or renewed, but at once if it scrolled, counted down or blinked away. Hit presses at the middle
 * of the screen, Pass lets time go by in frames, and clicks tells how many presses got through.
 * The last two tests turn to what can't be touched and to the order in which Tab visits buttons.
 */
namespace Fivelane.Tests;

public class SteadinessTests : UiScene
{
    int clicks;

    Button AddButton(Panel panel) => AddTile(panel).Object.AddComponent<Button>(b => b.AddClick(() => clicks++));

    static void Pass(double seconds)
    {
        // Stopping half a frame early keeps rounding from adding a frame: Pass(0.03) aims at 0.025
        // and makes three steps.
        for (double end = Time.Real + seconds - 0.005; Time.Real < end;) FrameLoop.Step(0.01);
    }

    /// <summary>A press that nobody looked before.</summary>
    static void Hit()
    {
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        Input.PressPointer(middle);
        Input.ReleasePointer(middle);
        Pass(0.03);
    }

    [Fact]
    public void What_comes_back_from_under_a_cover_or_says_something_new_waits_for_a_look()
    {
        var panel = AddPanel(0);
        var words = new SceneObject("words", AddButton(panel).Object).AddComponent<Label>(l => l.Text = "Take");
        var cover = AddTile(AddPanel(1)).Object;
        // The cover has to go first, since it would catch the presses meant for the other two
        // changes.
        foreach (var change in (Action[])[() => cover.SetActive(false), () => words.Text = "Watch", () => UiInput.Renew(panel.Object)])
        {
            Pass(1.3);
            change();
            Hit();
            Pass(0.2);
            // About 0.23 s after the change is still too early, while the third press, at about
            // 0.46 s, is accepted.
            Hit();
            Assert.Equal(0, clicks);
            Pass(0.2);
            Hit();
            Assert.Equal(1, clicks);
            clicks = 0;
        }
    }

    [Fact]
    public void What_counts_goes_with_its_list_or_is_away_for_a_blink_answers_at_once()
    {
        var list = AddPanel(0);
        list.Object.AddComponent<ScrollView>();
        var button = AddButton(list);
        var count = new SceneObject("count", button.Object).AddComponent<Label>();
        AddTile(list, y: -120).Object.AddComponent<Button>(b => b.AddClick(() => clicks++));
        for (int seconds = 9; seconds > 6; seconds--, Pass(1)) count.Text = $"0:0{seconds}";
        count.Text = "0:06";
        Hit();
        Assert.Equal(1, clicks);

        // Brings the second button, at -120, under the pointer; it moved together with its list,
        // so it needs no wait.
        list.Transform.LocalPosition += new Vector3(0, 120, 0);
        Hit();
        Assert.Equal(2, clicks);

        list.Object.SetActive(false);
        Pass(0.3);
        list.Object.SetActive(true);
        Hit();
        Assert.Equal(3, clicks);
    }

    [Fact]
    public void Nothing_outside_the_picture_or_in_something_faded_is_touched()
    {
        var panel = AddPanel(0);
        AddTile(panel, x: 500).Object.AddComponent<Button>(b => b.AddClick(() => clicks++));
        // At 0.75 pixels to a unit, a screen 540 wide ends 360 units from the middle, so this
        // button, from 450 to 550, lies outside.
        Tap(500);
        var faded = AddTile(panel);
        faded.Alpha = 0;
        var inside = AddTile(faded).Object.AddComponent<Button>(b => b.AddClick(() => clicks++));
        faded.GetComponent<BoxCollider>()!.Enabled = false;
        Tap();
        Input.PressKey(Key.Tab);
        FrameLoop.Step(0.01);
        Input.ReleaseKey(Key.Tab);
        Assert.Equal((0, null), (clicks, inside.Object.Child("focus")));
        faded.Alpha = 1;
        Tap();
        Assert.Equal(1, clicks);
        foreach (var key in (Key[])[Key.Tab, Key.Enter]) // however fast
        {
            Input.PressKey(key);
            FrameLoop.Step(0.01);
            Input.ReleaseKey(key);
        }
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void Keys_go_through_a_scrolled_list_after_the_pages_head()
    {
        var page = AddPanel(0);
        var list = AddPanel(1, page.Object);
        (list.Clip, list.BaseClipRegion) = (ClipMode.SoftClip, new ClipRegion(0, 0, 400, 300));
        list.Object.AddComponent<ScrollView>();
        AddTile(page, y: 300, name: "head").Object.AddComponent<Button>();
        AddTile(list, name: "ground").GetComponent<BoxCollider>()!.Size = new Vector3(400, 2000, 0);
        for (int row = 0; row < 6; row++) AddTile(list, y: 100 - 120 * row, name: $"row {row}").Object.AddComponent<Button>();
        // Three rows of 120 go out at the top, which puts row 0 at 460, above the head at 300. Tab
        // must still begin at the head and visit the hidden rows too.
        list.GetComponent<ScrollView>()!.MoveBy(new Vector3(0, 360 * UiRoot.Unit, 0));
        var seen = new List<string>();
        for (int i = 0; i < 7; i++)
        {
            Input.PressKey(Key.Tab);
            FrameLoop.Step(0.01);
            Input.ReleaseKey(Key.Tab);
            FrameLoop.Step(0.01);
            // The mark is a sprite named "focus" below the focused button. Single also proves that
            // there is just one, once sprites nested inside the mark are left out.
            seen.Add(Root.Object.GetComponentsBelow<Sprite>().Single(s => s.Name == "focus"
                && s.Transform.Parent!.Object.Name != "focus").Transform.Parent!.Object.Name);
        }
        Assert.Equal(["head", "row 0", "row 1", "row 2", "row 3", "row 4", "row 5"], seen);
    }
}
