namespace Fivelane.Game;

/// <summary>Stands for the game while a run is up: shows the screens that a run needs and hears when the player leaves it.</summary>
public sealed class GameplayModule : EventHandlerBase, IEventHandler
{
    GameController? controller;

    public override string GetName() => StateNames.GameState;

    public override void Enter()
    {
        PrepareScene();
        Singleton<EventCenter>.Instance.AddListener(LocalMessageType.CC_GAME_ESC, this);
    }

    public override void Exit()
    {
        controller.OrNull()?.DestroyLocal();
        Singleton<EventCenter>.Instance.RemoveListener(LocalMessageType.CC_GAME_ESC, this);
    }

    public void HandleEvent(UiEvent e) => controller.OrNull()?.HandleEvent(e);

    /// <summary>Also called when one run's scene follows another's.</summary>
    public void PrepareScene()
    {
        if (controller == null) controller = GameController.Builder();
        if (Singleton<ViewManager>.Instance.m_viewPool is not { } screens) return;
        foreach (var hidden in (ReadOnlySpan<SceneObject?>)[screens.m_login, screens.m_loadingView]) hidden.OrNull()?.SetActive(false);
        foreach (var shown in (ReadOnlySpan<SceneObject?>)[screens.m_mainView, screens.m_reslutUI, screens.m_prompt, screens.m_Turorial]) shown.OrNull()?.SetActive(true);
    }
}
