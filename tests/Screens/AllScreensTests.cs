namespace Fivelane.Tests;

public class AllScreensTests
{
    /// <summary>Whoever opens a screen at an odd moment must not break the game, and a language may change at any time.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_screen_opens_and_closes_without_a_complaint(bool inRun) => Device.Once(inRun, static (game, inRun) =>
    {
        Begin(game, inRun);
        var views = Singleton<ViewManager>.Instance;
        var complaints = new List<string>();
        foreach (string id in views.Keys.ToArray())
        {
            int before = game.Errors.Count;
            try
            {
                views.Open(id);
                game.Run(0.2);
                EventCenter.Send(LocalMessageType.CC_REFRESH_LANGUAGE, LanguageType.Arabic);
                game.Run(0.2);
                views.Close(id);
                game.Run(0.1);
                // What it keeps for the next time is there now.
                int objects = CountObjects();
                views.Open(id);
                game.Run(0.1);
                views.Close(id);
                game.Run(0.1);
                if (CountObjects() > objects) complaints.Add($"{id} leaves {CountObjects() - objects} objects behind");
            }
            catch (Exception e) { complaints.Add($"{id}: {Short(e.ToString())}"); }
            complaints.AddRange(game.Errors.Skip(before).Select(e => $"{id}: {Short(e)}"));
        }
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));

        static int CountObjects() => Scene.Roots.Sum(static r => Count(r.Transform));
        static int Count(Transform t) => 1 + Enumerable.Range(0, t.ChildCount).Sum(i => Count(t.GetChild(i)));
        static string Short(string error) => string.Join(" / ", error.Split('\n').Take(6).Select(l => l.Trim()));
    });

    /// <summary>A button that lies over another takes its clicks, and some words that grow take their button along.</summary>
    [Theory]
    [InlineData(540, 960)]
    [InlineData(1920, 1080)]
    public void Nothing_lies_over_the_middle_of_what_can_be_clicked(int width, int height) => Device.Once((width, height), static (game, window) =>
    {
        Screen.FitInto(window.width, window.height);
        Begin(game, inRun: false);
        var views = Singleton<ViewManager>.Instance;
        var covered = new SortedSet<string>();
        foreach (string id in views.Keys.ToArray())
        {
            views.Open(id);
            game.Run(1);
            foreach (var language in Languages.All)
            {
                EventCenter.Send(LocalMessageType.CC_REFRESH_LANGUAGE, language);
                game.Step();
                if (views.GetViewRoot(id) is { } screen) covered.UnionWith(Covered(screen).Select(c => $"{id}: {c}"));
            }
            views.Close(id);
            game.Run(0.1);
        }
        Assert.True(covered.Count == 0, string.Join('\n', covered));
    });

    static void Begin(TestGame game, bool inRun)
    {
        if (inRun) game.OpenPath();
        else game.OpenMenu();
        game.Run(4);
        EventCenter.Send(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, 46); // these two have to know a world
        EventCenter.Send(LocalMessageType.CC_OPEN_UNLOCK_VIEW, 30);
    }

    static IEnumerable<string> Covered(SceneObject screen)
    {
        UiTree.Refresh();
        var own = screen.GetComponentsBelow<BoxCollider>().ToArray();
        foreach (var box in own)
        {
            if (!box.IsRunning) continue;
            if (box.GetComponent<Button>() is not { IsRunning: true } && box.GetComponent<Toggle>() is not { IsRunning: true }) continue;
            var middle = UiRoot.ToCanvas(box.Transform.PointToWorld(box.Centre));
            var pixel = middle * (Screen.Height / UiRoot.ActiveHeight) + new Vector2(Screen.Width, Screen.Height) / 2;
            if (!Screen.Contains(pixel) || box.Object.GetComponentAbove<Panel>()?.VisibleArea is { } seen && !seen.Contains(middle)) continue;
            if (UiHits.Topmost(pixel) is { } top && top != box.Object && own.Any(other => other.Object == top))
                yield return $"{top.Name} lies over {box.Object.Name}";
        }
    }
}
