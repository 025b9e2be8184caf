namespace Fivelane.Game;

public sealed record LoadingUI(Sprite LoadingBarFilled, Transform head) : Widgets
{
    public void Fill(float share)
    {
        LoadingBarFilled.FillAmount = share;
        head.LocalPosition = new Vector3((share - 0.5f) * LoadingBarFilled.Width, 0, 0);
        head.LocalAngles = new Vector3(0, 0, -360 * 3 * share); // it rolls
    }
}

/// <summary>Covers the start of the program. Its bar fills with the time that goes by while the game is made ready.</summary>
public sealed class LoadingViewModule() : View<LoadingUI>(ViewNames.LoadingViewModule, isKept: true)
{
    const float FillSeconds = 1.2f;

    float progress;

    protected override LocalMessageType[] Events => [LocalMessageType.CC_LOADING_AMMOUNT];

    public override void HandleEvent(UiEvent e)
    {
        progress += Time.Delta / FillSeconds;
        Show();
    }

    public override void OnShow() => Show();

    void Show()
    {
        ui?.Fill(Math.Clamp(progress, 0, 1));
    }
}
