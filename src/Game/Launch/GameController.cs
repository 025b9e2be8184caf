namespace Fivelane.Game;

/// <summary>Leaves a run for the menu: takes its extras away, covers the picture, and switches behind the cover.</summary>
public sealed class GameController : Component, IEventHandler
{
    const float FadeSeconds = 0.4f;

    bool isLeaving;

    public static GameController Builder() => new SceneObject("GameController").AddComponent<GameController>();

    public void HandleEvent(UiEvent e)
    {
        if (e.Id != LocalMessageType.CC_GAME_ESC || isLeaving) return;
        TileAnimator.AnimationPause(false);
        ExitGame();
    }

    public void ExitGame()
    {
        isLeaving = true;
        GameManager.DestroyArchivingObjects();
        GameManager.DestroyLevelFragWall();
        GameManager.DestroyClimbingTowerWall();
        GameHud.HideHud();
        GameHud.ActiveMainUI(false);
        MusicPlayer.mInstance.Stop();
        Views.SetUiActive(true);
        Views.CloseAll();
        Views.Open(ViewNames.TopViewModule);
        PropsShield.resetShield();
        if (Views.GetView<IFadingScreen>(ViewNames.TopViewModule) is { } cover) cover.Fade(OnExitFadeFinished, FadeSeconds, 0, 1);
        else OnExitFadeFinished();
    }

    public void DestroyLocal() => SceneObject.Destroy(Object);

    void OnExitFadeFinished()
    {
        GameManager.ExitGame();
        StartTask(CloseTopView());
    }

    IEnumerator<Wait> CloseTopView()
    {
        yield return Wait.EndOfFrame;
        isLeaving = false;
        Views.Close(ViewNames.TopViewModule);
    }
}
