namespace Fivelane.Game;

public sealed record PauseUI(Label CountDownLabel, Button ContinueButton) : Widgets;

/// <summary>What stands over a run that was halted: the way on, and then the seconds until it goes on.</summary>
sealed class PausePanel : IEventHandler
{
    const int PausedText = 59;

    static PausePanel? instance;

    readonly PauseUI ui = Widgets.Make<PauseUI>(UiRoot.Instance!.Transform);

    PausePanel()
    {
        ui.ContinueButton.AddClick(GoOn);
        var events = Singleton<EventCenter>.Instance;
        foreach (var id in (LocalMessageType[])[LocalMessageType.CC_VIEWMODULE_GAMEPAUSE, LocalMessageType.CC_MAINVIEW_DISPLAY_UNPAUSECOUNTDOWN, LocalMessageType.UNPAUSE_GAME,
            LocalMessageType.CC_GAME_ESC])
            events.AddListener(id, this);
    }

    /// <summary>From now on a pause shows the panel.</summary>
    public static void Prepare()
    {
        if (instance is null && UiRoot.Instance != null) instance = new PausePanel();
    }

    public void HandleEvent(UiEvent e)
    {
        if (ui.Root == null) return;
        if (e.Id == LocalMessageType.CC_VIEWMODULE_GAMEPAUSE) Halt();
        else if (e.Id == LocalMessageType.UNPAUSE_GAME) Leave();
        else if (e.Id == LocalMessageType.CC_GAME_ESC) ui.Root.SetActive(false);
        else ui.CountDownLabel.Write(e.Payload!);
    }

    void Halt()
    {
        if (GameManager.GamePaused && !GameHud.isCountdown) return;
        GameHud.CancelResume();
        GameInput.OnPause(true);
        GameManager.PauseGame();
        MusicPlayer.mInstance.Pause();
        Singleton<ViewManager>.Instance.SetUiActive(true);
        ui.CountDownLabel.Say(PausedText);
        ui.ContinueButton.Object.SetActive(true);
        ui.Root.SetActive(true);
    }

    void GoOn()
    {
        ui.ContinueButton.Object.SetActive(false);
        GameHud.Resume();
    }

    void Leave()
    {
        ui.Root.SetActive(false);
        Singleton<ViewManager>.Instance.SetUiActive(false);
        GameInput.OnPause(false);
    }
}
