namespace Fivelane.Game;

/// <summary>Stands for the game while a run is up: takes the menu away and hears when the player leaves it.</summary>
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
        foreach (string menu in (string[])[ViewNames.LoadingViewModule, ViewNames.LoginViewModule]) Views.Close(menu);
        Singleton<NativeErrorHandler>.Instance.TellOfProgress();
    }
}
