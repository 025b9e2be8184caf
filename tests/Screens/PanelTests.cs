namespace Fivelane.Tests;

public class PanelTests : UiScene
{
    sealed class Screen(SceneObject tree) : IViewModule
    {
        public string GetName() => nameof(PanelTests);
        public void RegisterEvents(EventCenter events) { }
        public void HandleEvent(UiEvent e) { }
        public SceneObject CreateView() => tree;
        public void OnShow() { }
        public void OnHide() { }
    }

    [Theory]
    [InlineData(0, false, true)]
    [InlineData(200, false, false)]
    [InlineData(200, true, false)]
    public void A_panel_closes_its_screen_by_a_touch_beside_it(float x, bool isTip, bool staysOpen)
    {
        var panel = new SceneObject("panel").AddComponent<XTSPanel>(p =>
            (p.m_isTip, p.m_outOfPanelClickedOperation) = (isTip, PanelClickedOperation.PCO_CloseView));
        new SceneObject("picture", panel.Object).AddComponent<Sprite>(s => (s.SpriteName, s.Width, s.Height) = ("flat", 100, 100));
        Singleton<ViewManager>.Instance.Register(new Screen(panel.Object));
        Singleton<ViewManager>.Instance.Open(nameof(PanelTests));
        FrameLoop.Step(0.01);
        Tap(x);
        Assert.Equal(staysOpen, Singleton<ViewManager>.Instance.IsOpen(nameof(PanelTests)));
    }

    [Fact]
    public void A_list_fills_the_screen_but_for_its_margins()
    {
        var list = new SceneObject("list", Root.Object).AddComponent<Panel>(p => p.Clip = ClipMode.SoftClip);
        UiAnchor.FitToScreen(list, 0, 0, 320, 130);
        Assert.Equal(
            (720f, 830f, -95f),
            (MathF.Round(list.BaseClipRegion.Width), MathF.Round(list.BaseClipRegion.Height), MathF.Round(list.Transform.LocalPosition.Y)));
    }

    [Theory]
    [InlineData(UiAnchor.StretchMode.Horizontal, 750, 100)]
    [InlineData(UiAnchor.StretchMode.Both, 750, 1310)]
    [InlineData(UiAnchor.StretchMode.EqualRatioVertical, 2620, 1310)]
    [InlineData((UiAnchor.StretchMode)9, 200, 100)]
    public void Pictures_stretch_over_the_screen(UiAnchor.StretchMode mode, int width, int height)
    {
        var picture = new SceneObject("picture", Root.Object).AddComponent<Sprite>(s => (s.Width, s.Height) = (200, 100));
        UiAnchor.FitToScreen(picture, mode, 30);
        Assert.Equal((width, height), (picture.Width, picture.Height));
    }
}
