namespace Fivelane.Game;

/// <summary>What stands over a run that was halted: the way on, and then the seconds until it goes on.</summary>
sealed class PausePanel : IEventHandler
{
    const int PausedText = 59, GoOnText = 368;

    static PausePanel? instance;

    readonly SceneObject tree, button;
    readonly Label caption;

    PausePanel(SceneObject tree)
    {
        this.tree = tree;
        caption = tree.Child("CountDownLabel")!.GetComponent<Label>()!;
        button = tree.Child("ContinueButton")!;
        button.GetComponent<Button>()!.AddClick(GoOn);
        var events = Singleton<EventCenter>.Instance;
        foreach (var id in (LocalMessageType[])[LocalMessageType.CC_VIEWMODULE_GAMEPAUSE, LocalMessageType.CC_MAINVIEW_DISPLAY_UNPAUSECOUNTDOWN, LocalMessageType.UNPAUSE_GAME,
            LocalMessageType.CC_GAME_ESC])
            events.AddListener(id, this);
    }

    /// <summary>From now on a pause shows the panel.</summary>
    public static void Prepare()
    {
        if (instance is not null || UiRoot.Instance == null || Assets.Load<SceneObject>("Prefab/UI/PauseUI") is not { } template) return;
        instance = new PausePanel(SceneObject.Instantiate(template, UiRoot.Instance!.Transform));
    }

    public void HandleEvent(UiEvent e)
    {
        if (tree == null) return;
        if (e.Id == LocalMessageType.CC_VIEWMODULE_GAMEPAUSE) Halt();
        else if (e.Id == LocalMessageType.UNPAUSE_GAME) Leave();
        else if (e.Id == LocalMessageType.CC_GAME_ESC) tree.SetActive(false);
        else caption.Text = (string)e.Payload!;
    }

    void Halt()
    {
        if (GameManager.GamePaused && !GameHud.isCountdown) return;
        GameHud.CancelResume();
        GameInput.OnPause(true);
        GameManager.PauseGame();
        MusicPlayer.mInstance.Pause();
        Singleton<ViewManager>.Instance.SetUiActive(true);
        caption.Text = LanguageManager.GetText(PausedText);
        button.Child("label")!.GetComponent<Label>()!.Text = LanguageManager.GetText(GoOnText);
        button.SetActive(true);
        tree.SetActive(true);
    }

    void GoOn()
    {
        button.SetActive(false);
        GameHud.Resume();
    }

    void Leave()
    {
        tree.SetActive(false);
        Singleton<ViewManager>.Instance.SetUiActive(false);
        GameInput.OnPause(false);
    }
}
