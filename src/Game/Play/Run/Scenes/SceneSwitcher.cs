namespace Fivelane.Game;

/// <summary>
/// The only way into a run, out of it and back to its start. Menu and run are two groups of objects in one scene: a switch puts
/// one group away and brings the other, the new objects at the end of the frame. One switch runs at a time; of those asked for
/// meanwhile the last one follows, and asking for what is already there does nothing. Callers find the object by its name.
/// </summary>
public sealed class SceneSwitcher : Component
{
    enum Switch { ToMain, ToMenu, ReloadMain }

    const float ToastSeconds = 4;

    /// <summary>Called when a run was left and the menu's objects are back.</summary>
    public static Action OnMenuEntered { get; set; } = () => { };

    public Color menuSceneAmbientColor = Color.White, mainSceneAmbientColor = Color.White;

    /// <summary>Names of objects, in the order in which they are put away.</summary>
    public List<string> menuSceneNameListToHide = [], menuSceneNameListToDestroy = [], mainSceneNameListToHide = [], mainSceneNameListToDestroy = [];

    /// <summary>Paths of templates.</summary>
    public List<string> menuSceneNameListToLoad = [], mainSceneNameListToLoad = [];

    readonly List<SceneObject> hiddenMenuObjects = [], hiddenMainObjects = [];
    bool isInMain, hasGivenUp;
    Switch? running, wanted;

    public void SwitchToSceneMain() => Request(Switch.ToMain);
    public void SwitchToSceneMenu() => Request(Switch.ToMenu);

    /// <summary>Builds the run anew; the new objects come one frame after the old ones are gone.</summary>
    public void ReLoadSceneMain() => Request(Switch.ReloadMain);

    /// <summary>A run that can't be brought up: back to the menu, where the player is told.</summary>
    public void GiveUp(Exception reason)
    {
        EngineLog.Error($"World {CurrentWorld.Num} can't be played: {reason}");
        hasGivenUp = true;
        Request(Switch.ToMenu);
    }

    void Request(Switch to)
    {
        if (running is not null) wanted = to == running ? null : to;
        else if (isInMain == (to != Switch.ToMain)) StartTask(Run(to));
    }

    IEnumerator<Wait> Run(Switch to)
    {
        (running, wanted) = (to, null);
        isInMain = to != Switch.ToMenu;
        var steps = to switch
        {
            Switch.ToMain => EnterMain(),
            Switch.ToMenu => EnterMenu(),
            _ => ReloadMain(),
        };
        try
        {
            while (TryGoOn(steps, to)) yield return steps.Current;
        }
        finally { running = null; }
        if (wanted is { } next) Request(next);
        else if (hasGivenUp && !isInMain)
        {
            hasGivenUp = false;
            UITools.ShowToast(LanguageManager.GetText(Texts.FilesDamaged), ToastSeconds, "warning");
        }
    }

    /// <summary>False at the end. What fails on the way into a run ends in the menu; on the way to the menu there is nowhere else to go.</summary>
    bool TryGoOn(IEnumerator<Wait> steps, Switch to)
    {
        try { return steps.MoveNext(); }
        catch (Exception e) when (to != Switch.ToMenu)
        {
            GiveUp(e);
            return false;
        }
    }

    IEnumerator<Wait> EnterMain()
    {
        SceneSettings.AmbientSky = mainSceneAmbientColor;
        Hide(menuSceneNameListToHide, hiddenMenuObjects);
        Destroy(menuSceneNameListToDestroy);
        Assets.ReleaseUnused();
        SystemMemory.GiveBackAll();
        yield return Wait.EndOfFrame;
        BufferManager.mergeBuffers();
        Load(mainSceneNameListToLoad);
        Show(hiddenMainObjects);
    }

    IEnumerator<Wait> EnterMenu()
    {
        SceneSettings.AmbientSky = menuSceneAmbientColor;
        SceneSettings.Followed = null;
        BufferManager.splitBuffers();
        Destroy(mainSceneNameListToDestroy);
        Hide(mainSceneNameListToHide, hiddenMainObjects);
        Assets.ReleaseUnused();
        SystemMemory.GiveBackAll();
        yield return Wait.EndOfFrame;
        Load(menuSceneNameListToLoad);
        Show(hiddenMenuObjects);
        OnMenuEntered();
        Views.Close(ViewNames.TopViewModule);
    }

    IEnumerator<Wait> ReloadMain()
    {
        yield return Wait.EndOfFrame;
        BufferManager.splitBuffers();
        Destroy(mainSceneNameListToDestroy);
        yield return Wait.EndOfFrame;
        BufferManager.mergeBuffers();
        Show(hiddenMainObjects);
        Load(mainSceneNameListToLoad);
    }

    static void Hide(List<string> names, List<SceneObject> hidden)
    {
        hidden.Clear();
        foreach (string name in names)
        {
            if (Scene.Find(name) is not { } o) continue;
            hidden.Add(o);
            o.SetActive(false);
        }
    }

    static void Show(List<SceneObject> hidden)
    {
        foreach (var o in hidden) o.SetActive(true);
    }

    static void Destroy(List<string> names)
    {
        foreach (string name in names) SceneObject.Destroy(Scene.Find(name));
    }

    static void Load(List<string> paths)
    {
        foreach (string path in paths)
        {
            if (Assets.Load<SceneObject>(path) is not { } template) continue;
            var o = SceneObject.Instantiate(template);
            o.Name = o.Name.Replace("(Clone)", ""); // or it would not be found again by name
        }
    }
}
