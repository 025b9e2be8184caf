/*
 * Checks how SceneSwitcher exchanges the menu and the run: how many frames that takes, what
 * repeated requests do, and that no objects pile up. Most tests use OpenMenu, which puts a bare
 * run from RunTemplate in place of the real one; its Run component notes in Seen when it came and
 * went. The last test leaves that out, since it needs a real world with a ball.
 */
namespace Fivelane.Tests;

public class SceneSwitcherTests
{
    /// <summary>Notes the frames in which a run came and went.</summary>
    sealed class Run : Component
    {
        /// <summary>
        /// Static, because the runs are made by the switcher and the tests never hold one.
        /// </summary>
        public static readonly List<string> Seen = [];

        protected internal override void OnCreate() => Seen.Add($"came in {Time.Frame}");
        /// <summary>
        /// Looks in each frame of a run that no second one stands beside it.
        /// </summary>
        protected internal override void OnUpdate() => Assert.Single(Scene.Roots, o => o.Name == StartScenes.RunRoot);
        protected internal override void OnDestroy() => Seen.Add($"went in {Time.Frame}");
    }

    sealed class RunTemplate : IAssetProvider
    {
        readonly SceneObject run = SceneObject.Template(StartScenes.RunRoot);

        public RunTemplate() => run.AddComponent<Run>();

        public EngineObject? Load(string path, Type type) => path == StartScenes.RunTemplate ? run : null;
    }

    static SceneSwitcher OpenMenu(TestGame game)
    {
        game.Open();
        Assets.AddProvider(new RunTemplate());
        game.RunUntil(() => Scene.Find("SceneSwitcher") != null);
        game.Step();
        return Scene.Find("SceneSwitcher")!.GetComponent<SceneSwitcher>()!;
    }

    /// <summary>
    /// The pattern takes both names together, so Active is asked of the menu and the run alike. The
    /// text is empty while neither is active, and holds both names if both are.
    /// </summary>
    static string Active =>
        string.Join(' ', Scene.Roots.Where(o => o.Active && o.Name is StartScenes.MenuRoot or StartScenes.RunRoot).Select(o => o.Name));

    [Fact]
    public void Going_in_and_out_leaves_nothing_behind() => Device.Once(static game =>
    {
        var switcher = OpenMenu(game);
        int objects = 0;
        for (int i = 0; i < 20; i++)
        {
            if (i == 1) objects = Scene.Roots.Count; // the first visit makes some that stay
            switcher.SwitchToSceneMain();
            // The menu goes at once, but the run comes only with the next step; in between nothing
            // is active.
            Assert.Equal("", Active);
            game.Step();
            Assert.Equal(StartScenes.RunRoot, Active);
            switcher.SwitchToSceneMenu();
            game.Step();
            Assert.Equal(StartScenes.MenuRoot, Active);
        }
        game.Step();
        Assert.Equal(objects, Scene.Roots.Count);
    });

    [Fact]
    public void Two_presses_enter_once_and_the_menu_comes_back() => Device.Once(static game =>
    {
        var switcher = OpenMenu(game);
        switcher.SwitchToSceneMain();
        switcher.SwitchToSceneMain();
        game.Run(0.1);
        switcher.SwitchToSceneMain();
        game.Run(0.1);
        // Two requests in one frame and a third one inside the run still make a single entry.
        Assert.Single(Run.Seen);
        switcher.ReLoadSceneMain();
        // Of a restart and a way out in the same frame, the way out wins.
        switcher.SwitchToSceneMenu();
        game.Run(0.1);
        Assert.Equal(StartScenes.MenuRoot, Active);
        switcher.ReLoadSceneMain();
        game.Run(0.1);
        Assert.Equal(StartScenes.MenuRoot, Active);
    });

    [Fact]
    public void A_restart_builds_the_run_one_frame_after_the_old_one_went() => Device.Once(static game =>
    {
        var switcher = OpenMenu(game);
        switcher.SwitchToSceneMain();
        game.Run(0.1);
        Run.Seen.Clear();
        // The old run goes in the frame after the request and the new one comes in the frame after
        // that: asked in frame 10, they are 11 and 12. Asking twice changes nothing.
        int frame = Time.Frame + 1;
        switcher.ReLoadSceneMain();
        switcher.ReLoadSceneMain();
        game.Run(0.1);
        Assert.Equal([$"went in {frame}", $"came in {frame + 1}"], Run.Seen);
        Assert.Equal(StartScenes.RunRoot, Active);
    });

    [Fact]
    public void A_world_that_can_not_be_set_up_leads_back_to_the_menu_with_a_word() => Device.Once(static game =>
    {
        game.Open();
        game.RunUntil(() => Scene.Find("SceneSwitcher") != null);
        game.Run(4);
        game.Expect("World 5 can't be played");
        MemoryAssets.Set("Buckets/Level5", "no level at all");
        Enter(5);
        game.RunUntil(() => Active == StartScenes.MenuRoot);
        game.Run(0.5);
        Assert.True(Singleton<ViewManager>.Instance.IsOpen(ViewNames.ToastViewModule));

        // After the failure another world must still open, with its ball.
        Enter(6);
        game.Run(1);
        Assert.Equal((StartScenes.RunRoot, true), (Active, GameManager.theBall.Exists()));

        static void Enter(int world)
        {
            GameManager.SetWorldNum(world, fadeIn: false);
            GameManager.EnterRun();
        }
    });
}
