namespace Fivelane.Game;

/// <summary>Stands for the menu while no run is up, and passes on to its controller what the screens say.</summary>
public sealed class MenuEventHandler(Func<ILoadingFlow> loading) : EventHandlerBase, IEventHandler
{
    static readonly LocalMessageType[] events = [LocalMessageType.CC_REFRESH_GAMETYPE, LocalMessageType.CC_REFRESH_MISUSE];

    MenuController? controller;

    public override string GetName() => StateNames.MenuState;

    public override void Enter()
    {
        if (controller == null) controller = MenuController.Builder(loading());
        foreach (var e in events) Singleton<EventCenter>.Instance.AddListener(e, this);
    }

    public override void Exit()
    {
        controller.OrNull()?.DestroyLocal();
        foreach (var e in events) Singleton<EventCenter>.Instance.RemoveListener(e, this);
    }

    public void HandleEvent(UiEvent e) => controller.OrNull()?.HandleEvent(e);
}
