namespace Fivelane.Game;

/// <summary>The scenes that the program begins with. After the menu there are no others: menu and run only change places in it.</summary>
static class StartScenes
{
    public const string Splash = "Splash", Menu = "SceneMenu";

    /// <summary>Roots of all that only the menu, or only a run, needs; a run's is made from the template of its path at every start.</summary>
    public const string MenuRoot = "MenuScene", RunRoot = "MainScene", RunTemplate = "Scenes/MainScene", MenuTemplate = "Scenes/MenuScene";

    public static void Register()
    {
        Scene.Register(Splash, BuildSplash);
        Scene.Register(Menu, BuildMenu);
    }

    static void BuildSplash() => new SceneObject("Splash").AddComponent<SplashScreen>();

    static void BuildMenu()
    {
        // Found by this name after a run. What must outlive scene loads hangs below it.
        var launcher = new SceneObject("GameLaunger");
        var constants = launcher.AddComponent<Constants>();
        var root = UiRoot.Create(launcher);
        var pool = new SceneObject("ViewPool", launcher).AddComponent<ViewPool>();
        var notification = launcher.AddComponent<LocalNotification>();
        new SceneObject(nameof(NotificationScript)).AddComponent<NotificationScript>();
        var launger = launcher.AddComponent<GameLaunger>(l =>
            (l.constants, l.m_root, l.m_viewPool, l.m_debugEnable, l.notification) = (constants, root, pool, GameProgram.Options.Log, notification));
        launcher.AddComponent<XMLParsing>(x => (x.constants, x.gameLaunger) = (constants, launger));
        launcher.AddComponent<Persistant>();
        launcher.AddComponent<Advertisements>();

        new SceneObject("Buffer Manager").AddComponent<BufferManager>();
        new SceneObject(nameof(MaterialManager)).AddComponent<MaterialManager>();
        if (Assets.Load<SceneObject>(MenuTemplate) is { } menu) SceneObject.Instantiate(menu).Name = MenuRoot;
        new SceneObject("SceneSwitcher").AddComponent<SceneSwitcher>(s =>
        {
            s.menuSceneNameListToHide = [MenuRoot];
            s.mainSceneNameListToDestroy = [RunRoot];
            s.mainSceneNameListToLoad = [RunTemplate];
        });
    }
}
