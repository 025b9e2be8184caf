/*
 * Clicks and wheel turns are played beside the screen in a window much wider than it, and the
 * names that Listen notes or the list's movement are compared. The constructor widens the window
 * and CleanUp sets a size again, since Screen is static and would carry the wide one into the next
 * tests.
 */
namespace Fivelane.Tests;

/// <summary>Touches in a window of 16:9, whose left and right edges lie 1138 canvas units from the middle.</summary>
public class WideWindowTests : UiScene
{
    /// <summary>
    /// Past 360, half the width of a 540 by 960 screen in canvas units, yet inside the window's
    /// 1138.
    /// </summary>
    const float Beside = 700;

    readonly List<string> heard = [];

    public WideWindowTests() => Screen.FitInto(1920, 1080);

    protected override void CleanUp() => Screen.SetSize(540, 960);

    void Listen(Component c) => EventSlots.Get(c.Object).Click = o => heard.Add(o.Name);

    [Fact]
    public void Beside_the_screen_a_veil_catches_clicks_and_a_page_that_waits_there_hears_none()
    {
        var pages = AddPanel(0);
        Listen(AddTile(pages, Beside, name: "button of the next page"));
        Tap(Beside);
        Assert.Empty(heard);
        var veil = AddTile(AddPanel(1), name: "veil");
        veil.GetComponent<BoxCollider>()!.Size = new Vector3(4000, 4000, 0);
        Listen(veil);
        Tap(Beside);
        Tap(-Beside);
        Assert.Equal(["veil", "veil"], heard);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(Beside)]
    [InlineData(-Beside)]
    public void The_wheel_scrolls_the_page_wherever_the_mouse_is(float pointer)
    {
        var panel = AddPanel(0);
        (panel.Clip, panel.BaseClipRegion) = (ClipMode.SoftClip, new ClipRegion(0, 0, 100, 300));
        var list = panel.Object.AddComponent<ScrollView>();
        for (int i = 0; i < 10; i++) AddTile(panel, 0, 100 - i * 100);
        list.ResetPosition();
        float before = list.Transform.LocalPosition.Y;
        Move(pointer);
        Input.TurnWheel(-1);
        // One second of frames, in which the notch's movement can play out.
        for (int i = 0; i < 50; i++) FrameLoop.Step(0.02);
        Assert.InRange(list.Transform.LocalPosition.Y - before, 50, 250);
    }
}
