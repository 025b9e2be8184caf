namespace Fivelane.Tests;

public class AnchorTests : UiScene
{
    [Fact]
    public void An_anchor_holds_its_side_of_the_screen_even_while_the_screen_is_parked()
    {
        var tree = AddPanel(0);
        tree.Transform.LocalPosition = new Vector3(100000, 0, 0);
        var tile = AddTile(tree);
        var anchor = tile.Object.AddComponent<ScreenAnchor>(a => (a.Side, a.PixelOffset) = (Pivot.TopRight, new Vector2(-60, -70)));
        tree.Transform.LocalPosition = Vector3.Zero;
        Assert.True(Vector3.Distance(new Vector3(300, 570, 0), tile.Transform.LocalPosition) < 0.1f);

        anchor.Side = Pivot.Top;
        anchor.BottomOffset = -370; // a header: its upper edge stays, its lower one moves
        var box = tile.WorldCorners.ToLocal(Root.Transform);
        Assert.Equal((620, 270), (MathF.Round(box.TopLeft.Y), MathF.Round(box.BottomLeft.Y)));
    }

    sealed class Aid : Component
    {
        public int Clicks;
        protected internal override void OnGui()
        {
            if (Gui.Button(new GuiArea(200, 0, 100, 100), "die")) Clicks++;
        }
    }

    [Fact]
    public void An_immediate_button_answers_once_in_the_frame_of_the_release()
    {
        var aid = new SceneObject("aid").AddComponent<Aid>();
        FrameLoop.Step(0.01);
        var inside = new Vector2(250, Screen.Height - 50);
        foreach (var to in (Vector2[])[inside, inside + new Vector2(100, 0)]) // the second one slides off
        {
            Input.PressPointer(inside);
            FrameLoop.Step(0.01);
            Input.ReleasePointer(to);
            for (int i = 0; i < 3; i++) FrameLoop.Step(0.01);
        }
        Assert.Equal(1, aid.Clicks);
        SceneObject.Destroy(aid.Object);
    }
}
