namespace Fivelane.Game;

/// <summary>The way from the home page to the presents of the collecting event. It is there while the event runs or a present waits.</summary>
public sealed class PresentGiftButton : Component
{
    const float LookAgain = 1;

    public SceneObject? button, point;

    float waited;

    protected override void OnCreate() => button!.GetComponent<Button>()!.SetClick(static () => PresentGiftView.Open(EOpenType.Login));

    protected override void OnEnable() => Look();

    protected override void OnUpdate()
    {
        if ((waited += Time.UnscaledDelta) >= LookAgain) Look();
    }

    void Look()
    {
        waited = 0;
        if (Modules.Find<PresentGiftDataModule>() is not { } presents) return;
        bool waits = presents.CanTakeAny;
        button!.SetActive(waits || presents.IsActivityOn);
        point!.SetActive(waits);
    }
}
