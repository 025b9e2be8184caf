namespace Fivelane.Tests;

public class AllScreensTests
{
    /// <summary>Whoever opens a screen at an odd moment must not break the game, and a language may change at any time.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_screen_opens_and_closes_without_a_complaint(bool inRun) => Device.Once(inRun, static (game, inRun) =>
    {
        if (inRun) game.OpenPath();
        else game.OpenMenu();
        game.Run(4);
        var views = Singleton<ViewManager>.Instance;
        var events = Singleton<EventCenter>.Instance;
        events.Dispatch(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, 46); // these two have to know a world
        events.Dispatch(LocalMessageType.CC_OPEN_UNLOCK_VIEW, 30);
        var complaints = new List<string>();
        foreach (string id in views.Keys.ToArray())
        {
            int before = game.Errors.Count;
            try
            {
                views.Open(id);
                game.Run(0.2);
                events.Dispatch(LocalMessageType.CC_REFRESH_LANGUAGE, LanguageType.Arabic);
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
}
