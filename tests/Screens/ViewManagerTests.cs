namespace Fivelane.Tests;

public class ViewManagerTests : UiScene
{
    readonly ViewManager views = new();
    static readonly List<string> told = [];

    /// <summary>A screen with panels of these depths.</summary>
    sealed class Plain(string id, params int[] depths) : IViewModule
    {
        public string GetName() => id;
        public void RegisterEvents(EventCenter events) { }
        public void HandleEvent(UiEvent e) { }
        public void OnShow() => told.Add("+" + id);
        public void OnHide() => told.Add("-" + id);

        public SceneObject CreateView()
        {
            var tree = new SceneObject(id);
            foreach (int depth in depths) new SceneObject("panel", tree).AddComponent<Panel>(p => p.Depth = depth);
            return tree;
        }
    }

    ViewManager With(params IViewModule[] screens)
    {
        told.Clear();
        foreach (var s in screens) views.Register(s);
        return views;
    }

    int[] Depths(string id) => [.. views.GetViewRoot(id)!.GetComponentsBelow<Panel>().Select(p => p.Depth)];
    Vector3 Place(string id) => views.GetViewRoot(id)!.Transform.LocalPosition;

    [Fact]
    public void What_opens_later_lies_in_front()
    {
        With(new Plain("a", 0, 2, 5), new Plain("b", 0, 1));
        views.Open("a");
        Assert.Equal([10001, 10003, 10006], Depths("a"));
        views.Open("b");
        Assert.Equal([10007, 10008], Depths("b"));
        views.Open("a");
        Assert.Equal([10009, 10011, 10014], Depths("a"));
        Assert.Equal((Vector3.Zero, new Vector3(0, 0, 100)), (Place("a"), Place("b")));
        views.CloseAll();
        views.Open("b");
        Assert.Equal([10001, 10002], Depths("b"));
        Assert.Equal(100000, Place("a").X);
    }

    [Fact]
    public void Trees_are_pushed_back_to_a_limit()
    {
        With([.. Enumerable.Range(0, 32).Select(n => new Plain($"s{n}"))]);
        for (int n = 0; n < 32; n++) views.Open($"s{n}");
        Assert.Equal((3000f, 3000f, 2900f), (Place("s0").Z, Place("s1").Z, Place("s2").Z));
    }

    [Fact]
    public void Of_one_group_only_the_last_stays_open()
    {
        told.Clear();
        foreach (string id in (string[])["a", "b"]) views.Register(new Plain(id), ViewLayer.VL_NORMAL, MutexType.MUTEX_ONE);
        views.Open("a");
        views.Open("b");
        views.Open("nobody");
        views.Close("a"); // once more
        Assert.Equal("+a -a +b -a", string.Join(' ', told));
        Assert.Equal((false, true, false), (views.IsOpen("a"), views.IsOpen("b"), views.IsOpen("nobody")));
    }
}
