/*
 * Drives SceneSwitcher between a menu object and a run that is built from a template, and checks
 * which roots are left after each switch. Open registers the template provider and creates the
 * menu, the launcher and the switcher. The switch calls only request a change of the run, so a
 * test must step the game before it looks at the result. Run notes its creation and destruction in
 * the static list Seen, which is shared by its instances and lets tests compare frame numbers.
 */
namespace Fivelane.Tests.Core;

public class SceneSwitcherTests
{
    /// <summary>Notes the frames in which it came and went.</summary>
    sealed class Run : Component
    {
        public static readonly List<string> Seen = [];

        protected internal override void OnCreate() => Seen.Add($"came in {Time.Frame}");
        /// <summary>
        /// Checked during the frame itself, so an old and a new run that overlap are caught even if
        /// one is gone by the end of the step.
        /// </summary>
        protected internal override void OnUpdate() => Assert.Single(Scene.Roots, o => o.Name == "run");
        protected internal override void OnDestroy() => Seen.Add($"went in {Time.Frame}");
    }

    sealed class Templates : IAssetProvider
    {
        readonly SceneObject run = SceneObject.Template("run");

        public Templates() => run.AddComponent<Run>();

        public EngineObject? Load(string path, Type type) => path == "Scenes/Run" ? run : null;
    }

    static SceneSwitcher Open()
    {
        Assets.AddProvider(new Templates());
        _ = new SceneObject("menu");
        _ = new SceneObject("GameLaunger").AddComponent<GameLaunger>();
        return new SceneObject("SceneSwitcher").AddComponent<SceneSwitcher>(s =>
        {
            // "nobody" names no object and "Scenes/Missing" loads as null, so the switcher has to
            // pass over names it can't resolve.
            s.menuSceneNameListToHide = ["menu", "nobody"];
            s.mainSceneNameListToDestroy = ["run"];
            s.mainSceneNameListToLoad = ["Scenes/Run", "Scenes/Missing"];
        });
    }

    static string Active => string.Join(' ', Scene.Roots.Where(o => o.Active && o.Name is "menu" or "run").Select(o => o.Name));

    [Fact]
    public void Going_in_and_out_leaves_nothing_behind() => Device.Once(static game =>
    {
        var switcher = Open();
        for (int i = 0; i < 20; i++)
        {
            switcher.SwitchToSceneMain();
            // The menu is out of reach at once, before a frame has passed.
            Assert.Null(Scene.Find("menu"));
            game.Step();
            Assert.Equal("run", Active);
            switcher.SwitchToSceneMenu();
            game.Step();
            Assert.Equal("menu", Active);
        }
        game.Step();
        // What remains is the menu, the launcher and the switcher; a run left over from one of the
        // 20 rounds would raise the count.
        Assert.Equal(3, Scene.Roots.Count);
    });

    [Fact]
    public void Two_presses_enter_once_and_the_menu_comes_back() => Device.Once(static game =>
    {
        var switcher = Open();
        switcher.SwitchToSceneMain();
        switcher.SwitchToSceneMain();
        game.Run(0.1);
        switcher.SwitchToSceneMain();
        game.Run(0.1);
        Assert.Single(Run.Seen);
        // Leaving for the menu must win over the reload requested just before it.
        switcher.ReLoadSceneMain();
        switcher.SwitchToSceneMenu();
        game.Run(0.1);
        Assert.Equal("menu", Active);
        switcher.ReLoadSceneMain();
        game.Run(0.1);
        Assert.Equal("menu", Active);
    });

    [Fact]
    public void A_restart_builds_the_run_one_frame_after_the_old_one_went() => Device.Once(static game =>
    {
        var switcher = Open();
        switcher.SwitchToSceneMain();
        game.Run(0.1);
        Run.Seen.Clear();
        // The old run goes in the next frame and the new one comes in the frame after that; the
        // doubled request still gives one restart.
        int frame = Time.Frame + 1;
        switcher.ReLoadSceneMain();
        switcher.ReLoadSceneMain();
        game.Run(0.1);
        Assert.Equal([$"went in {frame}", $"came in {frame + 1}"], Run.Seen);
        Assert.Equal("run", Active);
    });
}
