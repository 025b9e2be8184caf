namespace Fivelane.Game;

// The pages of the bar. Any screen can be one: it is opened as usual and then hangs on the strip, below the bar.
public sealed partial class LoginViewModule
{
    static readonly string[] tabPages =
        [ViewNames.LevelListViewModule, ViewNames.ShoppingViewModule, ViewNames.SettingsViewModule, ViewNames.LevelSetViewModule];

    /// <summary>The one way to a page of the bar. From a world it leads over the home page, on whose strip all of them lie.</summary>
    public void ShowTab(HomeTab tab)
    {
        if (tab is HomeTab.Default or HomeTab.Leaderboard) return;
        if (tab != HomeTab.Home && SelectedKey != 0) Focus(0, false, 0);
        home!.OpenTab(tab);
    }

    public void OpenTabPage(string? screen)
    {
        if (string.IsNullOrEmpty(screen) || Views.Get(screen) is not { } view) return;
        if (view is ITabPage page) page.openedAsPage = true;
        Views.Open(screen);
        Views.SetPanelDepths(view, ui.m_logoForMove.GetComponent<Panel>()!.Depth + 1); // also above what stands out there
        Views.LayOn(screen, ViewNames.LoginViewModule); // an offer that greets the player stays in front
        var root = Views.GetViewRoot(screen)!.Transform;
        root.SetParent(ui.Move.Transform, keepWorldPose: false);
        SlideIn(root.Object, home!.Side);
    }

    static void SlideIn(SceneObject page, int side)
    {
        var slide = page.GetComponent<PositionTween>() ?? page.AddComponent<PositionTween>();
        (slide.From, slide.To, slide.Duration, slide.Curve) = (new Vector3(side * UiRoot.ActiveWidth, 0, 0), Vector3.Zero, Seconds, Curve.EaseOut);
        slide.ResetToStart();
        slide.PlayForward();
    }

    public void CloseTabPages()
    {
        foreach (string screen in tabPages)
        {
            if (!Views.IsOpen(screen)) continue;
            var root = Views.GetViewRoot(screen);
            if (root?.GetComponent<PositionTween>() is { } slide) slide.Enabled = false; // one still on its way would bring the closed page back
            Views.Close(screen);
            if (root.Exists()) root.Transform.SetParent(Views.GetUiRoot().Transform);
        }
    }
}
