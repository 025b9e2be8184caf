/*
 * Widgets, panels, labels, buttons and text inputs are checked one behaviour at a time: a test
 * builds a small scene with the helpers of UiScene, sends input or steps frames where it needs
 * them, and reads the resulting state. Label builds texts directly under Root. Localization and
 * EngineLog are static and outlast a test, so tests that change the language end in English, and
 * those that read the log clear it first.
 */
using System.Text;

namespace Fivelane.Tests;

public class WidgetTests : UiScene
{
    [Fact]
    public void Another_pivot_moves_the_rectangle_and_not_the_object()
    {
        var tile = AddTile(AddPanel(0), 50, 60);
        tile.Pivot = Pivot.TopLeft;
        Assert.Equal(new Vector3(50, 60, 0), tile.Transform.LocalPosition);
        // The tile is 100 by 100, so with its upper left corner at (50, 60) it covers 50 to 150
        // across and has its top at 60.
        var corners = tile.WorldCorners.ToLocal(Root.Transform);
        Assert.Equal(50, corners.BottomLeft.X, 3);
        Assert.Equal(60, corners.TopRight.Y, 3);
        Assert.Equal(150, corners.TopRight.X, 3);
    }

    [Fact]
    public void A_panel_keeps_the_depth_it_was_authored_with()
    {
        var panel = AddPanel(3);
        Assert.Equal(3, panel.OriginalDepth);
        panel.Depth = 10004;
        Assert.Equal(3, panel.OriginalDepth);
    }

    /// <summary>Screens ask whether a tap, at depth 0, lies inside what a panel draws.</summary>
    [Fact]
    public void What_the_front_screen_draws_lies_at_distance_0_from_the_camera()
    {
        var panel = AddPanel(0);
        AddTile(panel, 100, 0).SpriteName = "plate";
        AddTile(panel, 200, 0).SpriteName = "plate";
        // The tiles, 100 wide around 100 and 200, cover 50 to 250 units, which at 0.75 pixels each
        // is 37.5 to 187.5 right of the middle.
        var box = panel.DrawnBounds!.Value;
        Vector3 low = UiCamera.Main!.Camera.WorldToScreen(box.Min), high = UiCamera.Main.Camera.WorldToScreen(box.Max);
        Assert.Equal((0, 0), (low.Z, high.Z));
        Assert.Equal(Screen.Width / 2f + 50 * 0.75f, low.X, 2);
        Assert.Equal(Screen.Width / 2f + 250 * 0.75f, high.X, 2);
    }

    sealed class Broken : Widget
    {
        internal override void Paint(WidgetPicture picture) => throw new InvalidOperationException("no paint");
    }

    [Fact]
    public void What_is_wrong_with_one_screen_costs_a_log_line_and_not_the_game()
    {
        var panel = AddPanel(0);
        // Its Paint throws, yet five frames must leave one error line, not five. The same goes for
        // the scroll view, dragged without a panel of its own.
        new SceneObject("broken", panel.Object).AddComponent<Broken>();
        new SceneObject("list", panel.Object).AddComponent<ScrollView>();
        AddTile(panel.Object.Child("list")!.GetComponent<ScrollView>()!);
        EngineLog.Clear();
        for (int i = 0; i < 5; i++) FrameLoop.Step(0.01);
        Down();
        Move(0, 50);
        Up(0, 50);
        var errors = EngineLog.Lines.Where(l => l.Level == LogLevel.Error).Select(l => l.Text.Split(':')[0]).ToArray();
        Assert.Equal(["Broken on \"broken\"", "The scroll view \"list\" has no panel on its object to cut its content off"], errors);
    }

    /// <summary>
    /// A width or height of 0 sets no limit, so such a label shows the natural size of its text.
    /// </summary>
    Label Label(string text, int width = 0, int height = 0) => new SceneObject("label", Root.Object).AddComponent<Label>(l =>
    {
        l.Text = text;
        l.FontSize = 30;
        (l.Width, l.Height) = (width, height);
    });

    [Fact]
    public void A_text_wraps_in_its_width_and_shrinks_to_stay_in_its_height()
    {
        var free = Label("Watch a short video");
        Assert.Equal(30, free.TextSize.Y);
        var wrapped = Label("Watch a short video", width: (int)free.TextSize.X - 20);
        // The second line adds 1.3 times the font size: 30 + 39 = 69. The next label has a height
        // of only 36, so its text has to get smaller.
        Assert.Equal(30 * 2.3f, wrapped.TextSize.Y, 2);
        var squeezed = Label("Watch a short video", width: (int)free.TextSize.X - 20, height: 36);
        Assert.True(squeezed.TextSize.Y <= 30 && squeezed.TextSize.X <= squeezed.Width);
        Assert.Equal(30 * 2.3f, Label("一二三四五六七八九十", width: 170).TextSize.Y, 2); // no blanks to wrap at
        Assert.Equal(30 * 2.3f, Label("one\ntwo").TextSize.Y, 2);
        Assert.InRange(Label(@"C:\Users\maximilian.mustermann\OneDrive\Pictures\Fivelane", width: 500).TextSize.X, 300, 500); // nor here
    }

    /// <summary>Names that players type: Latin, without a blank, in two lines, and running to the left.</summary>
    [Theory]
    [InlineData("Maximiliana the Magnificent", 1)]
    [InlineData("Wwwwwwwwwwwwwwwwwwwwwwwwwwwwwwww", 2)]
    [InlineData("First\nSecond", 1)]
    [InlineData("ماكسيميليان العظيم من الجبال البعيدة", 1)]
    public void What_players_type_is_cut_off_where_it_does_not_fit(string name, int lines)
    {
        var label = Label(name, width: 200);
        label.MostLines = lines;
        Assert.InRange(label.TextSize.X, 60, 200);
        Assert.True(label.TextSize.Y <= 30 + (lines - 1) * 39);
        // A label that was cut before must measure the same as one that never was, so nothing of
        // the cut may stay behind.
        var whole = Label("Max", width: 200).TextSize;
        label.Text = "Max";
        Assert.Equal(whole, label.TextSize);
    }

    /// <summary>Where a reader looks for the beginning. A figure stays beside what it counts.</summary>
    [Theory]
    [InlineData("Arabic", "المتجر", true)]
    [InlineData("Arabic", "Mila", true)]
    [InlineData("Arabic", "/20", false)]
    [InlineData("English", "المتجر", false)]
    public void What_begins_at_the_left_does_so_at_the_right_where_the_language_runs_that_way(string language, string text, bool isAtRight)
    {
        Localization.Language = language;
        var label = Label("", width: 600);
        label.Pivot = Pivot.Left;
        label.Prepare(text);
        // Comes before the assertion, since a failure would otherwise leave Arabic to the tests
        // after it.
        Localization.Language = "English";
        Assert.Equal(isAtRight, label.Picture.Low.X > 0.5f * label.Width * label.Picture.Scale);
    }

    [Fact]
    public void A_label_with_a_key_follows_the_language()
    {
        // The English text is quoted, so its comma does not end the column, and a doubled quote
        // stands for one. The German one holds a backslash and an n, which come out as a line
        // break.
        Localization.Load(Encoding.UTF8.GetBytes("KEY,English,German\nhello,\"Hello, \"\"you\"\"\",Hallo\\ndu\n"));
        Localization.Language = "English";
        var label = Label("");
        label.Key = "hello";
        Assert.Equal("Hello, \"you\"", label.Text);
        // Inactive while the language changes, the label has to look its text up again when it
        // comes back.
        label.Object.SetActive(false);
        Localization.Language = "German";
        label.Object.SetActive(true);
        Assert.Equal("Hallo\ndu", label.Text);
        EngineLog.Clear();
        Assert.Equal("none", Localization.Get("none"));
        Assert.Contains(EngineLog.Lines, l => l.Level == LogLevel.Warning && l.Text.Contains("none"));
        Localization.Language = "English";
    }

    [Fact]
    public void A_button_shows_its_state_in_the_colour_it_was_given_last()
    {
        var tile = AddTile(AddPanel(0));
        tile.Color = new Color(1, 0.8f, 0.4f);
        var button = tile.Object.AddComponent<Button>();
        Down();
        Assert.Equal(new Color(0.75f, 0.6f, 0.3f), tile.Color);
        Up();
        Assert.Equal(new Color(1, 0.8f, 0.4f), tile.Color);
        // A colour given at rest replaces the one to return to, so enabling brings back blue and
        // not the first colour.
        tile.Color = new Color(0, 0, 1);
        button.DisabledColor = new Color(1, 0, 0);
        button.Enabled = false;
        Assert.Equal(new Color(1, 0, 0), tile.Color);
        button.Enabled = true;
        Assert.Equal(new Color(0, 0, 1), tile.Color);
        Move(0);
        Assert.Equal(0.18f, tile.Color.R, 3); // lit up by a mouse that rests there
        // Given while the button is lit up, this colour must still be the one it returns to,
        // without the light mixed in.
        tile.Color = new Color(0, 1, 0);
        Move(300);
        Assert.Equal(new Color(0, 1, 0), tile.Color);
    }

    [Fact]
    public void A_text_input_takes_the_keys_and_keeps_out_what_does_not_fit()
    {
        var field = AddTile(AddPanel(0)).Object.AddComponent<TextInput>(t => (t.Filter, t.Limit) = (InputFilter.Decimal, 5));
        Tap();
        // The x and the second point are refused, and after -1.23 the limit of five characters
        // keeps out 4567.
        foreach (char c in "-1x.2.34567") Input.Type(c);
        Input.PressKey(Key.Escape);
        FrameLoop.Step(0.01);
        Assert.Equal("-1.23", field.Value);
        Assert.False(Input.WentDown(Key.Escape)); // it only left the field
        Input.ReleaseKey(Key.Escape);
        FrameLoop.Step(0.01);
        Input.Type('9');
        Input.PressKey(Key.Escape);
        FrameLoop.Step(0.01);
        Assert.Equal("-1.23", field.Value);
        Assert.True(Input.WentDown(Key.Escape));
        Input.ReleaseKey(Key.Escape);

        Tap();
        Input.PressKey(Key.Backspace);
        FrameLoop.Step(0.01);
        Assert.Equal("-1.2", field.Value);
        // Holding the key for 8 * 0.06 = 0.48 s repeats it twice, which takes the 2 and the point.
        for (int i = 0; i < 8; i++) FrameLoop.Step(0.06); // held for half a second
        Assert.Equal("-1", field.Value);
        Input.ReleaseKey(Key.Backspace);

        // Escape leaves the field, then Tab and Enter bring the keys back to it, so the 7 goes
        // behind -1.
        foreach (var key in (Key[])[Key.Escape, Key.Tab, Key.Enter])
        {
            Input.PressKey(key);
            FrameLoop.Step(0.01);
            Input.ReleaseKey(key);
        }
        Input.Type('7');
        FrameLoop.Step(0.01);
        Assert.Equal("-17", field.Value);
        Input.PressKey(Key.Tab);
        FrameLoop.Step(0.01);
        Input.ReleaseKey(Key.Tab);
        Assert.Null(TextInput.Focused);
    }
}
