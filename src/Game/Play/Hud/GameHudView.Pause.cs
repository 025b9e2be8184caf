namespace Fivelane.Game;

// A halted run, and the seconds until it goes on.
public sealed partial class GameHudView
{
    /// <summary>The touch that halted the run must not press the button that leaves it.</summary>
    const float HomeDelay = 0.1f;

    /// <summary>Halts the run, also while the player is being counted in.</summary>
    /// <param name="stays">Otherwise it goes on by itself after the usual seconds.</param>
    void Halt(bool stays)
    {
        if (GameManager.GamePaused && !GameHud.isCountdown) return;
        GameHud.CancelResume();
        GameInput.OnPause(true);
        GameManager.PauseGame();
        MusicPlayer.mInstance.Pause();
        if (VideoSharingManager.IsRecording) VideoSharingManager.PauseRecording();
        Views.SetUiActive(true);
        GameHud.ActiveMainUI(false);
        ShowHalted(true);
        ShowRunSoFar();
        ui.HomeSprite.Enabled = false;
        CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_ENABLE_MAINVIEW_HOMEBUTTONCOLLIDER);
        CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_ENABLE_MAINVIEW_HOMEBUTTONCOLLIDER, AllowHome());
        if (!stays) StartResume();
    }

    IEnumerator<Wait> AllowHome()
    {
        yield return Wait.Seconds(HomeDelay);
        ui.HomeSprite.Enabled = true;
    }

    /// <summary>Escape goes on with the run that it has halted, and leaves one that hasn't begun.</summary>
    public void OnBackKey()
    {
        if (GameManager.GamePaused) StartResume();
        else OnHome();
    }

    [Click("ContinueButton")]
    void StartResume()
    {
        ui.Paused.SetActive(false);
        ui.leave_key.SetActive(false); // it rests while the player is counted in
        ui.CountDownLabel.Object.SetActive(true);
        GameHud.Resume();
    }

    void GoOn()
    {
        ShowHalted(false);
        Views.SetUiActive(false);
        GameInput.OnPause(false);
        GameHud.ActiveMainUI(true);
    }

    void ShowHalted(bool halted)
    {
        ui.MainBackGround.Object.SetActive(halted);
        ui.Paused.SetActive(halted);
        ui.Leave.SetActive(halted);
        ui.leave_key.SetActive(halted);
        ui.CountDownLabel.Object.SetActive(false);
    }

    /// <summary>How far the ball has come and what it has found; balls and shields lie only on some paths.</summary>
    void ShowRunSoFar()
    {
        ui.ScoreLabel.Write(FinishManager.ProgressPercentage + "%");
        ui.drops.SetActive(RewardDropPlacer.IsActive);
        ui.plain.SetActive(!RewardDropPlacer.IsActive);
        ui.CrownsLabel.Write(GameManager.CrownsThisGame);
        ui.BallsLabel.Write(GameManager.BallThisGame);
        ui.ShieldsLabel.Write(GameManager.ShieldThisGame);
        ui.PlainCrownsLabel.Write(GameManager.CrownsThisGame);
        ui.GemsLabel.Write(GameManager.GemsThisGame);
    }
}
