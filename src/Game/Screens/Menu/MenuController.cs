namespace Fivelane.Game;

/// <summary>What happens while the loading screen is up.</summary>
public interface ILoadingFlow
{
    /// <summary>Updates do something.</summary>
    bool isRunning { get; }
    void Start();
    void UpdateLoading();
}

/// <summary>
/// Leads through the menu's states. While the menu is ready, the world behind it passes by and takes the colours of the page in view. One
/// belongs to each visit of the menu.
/// </summary>
public sealed class MenuController : Component, IEventHandler
{
    /// <summary>Parts of a change of colours that pass in a second.</summary>
    const float LerpRate = 3;

    /// <summary>The land behind the home page in winter: snowmen on a blue evening.</summary>
    static readonly Land winterEvening = new(Face: 0, Theme: 17);

    public GameType gameType { get; private set; }
    public ILoadingFlow? loadingController;

    /// <summary>The back key may leave the page in view.</summary>
    public bool rootBackEnabled { get; private set; } = true;

    Action? frameAction;

    /// <summary>How far the colours have come; the world moves by so much of its speed.</summary>
    float lerpProgress;

    /// <summary>That of the present menu; null during a run.</summary>
    public static MenuController? Current { get => field.OrNull(); private set; }

    public static MenuController Builder(ILoadingFlow loading) =>
        Current = new SceneObject("MenuController").AddComponent<MenuController>(m => m.loadingController = loading);

    public void DestroyLocal() => SceneObject.Destroy(Object);

    public void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_REFRESH_GAMETYPE) SwitchGameType((GameType)e.Payload!);
        else if (e.Id == LocalMessageType.CC_REFRESH_MISUSE) rootBackEnabled = (bool)e.Payload!;
    }

    public void SwitchGameType(GameType type)
    {
        gameType = type;
        if (type == GameType.Loading) StartLoading();
        else if (type == GameType.Ready) ShowMenu();
        else frameAction = null;
    }

    /// <summary>Blends from one world's colours to another's; world 0 is the home page.</summary>
    public void StartLerp(int fromWorld, int toWorld, float progress)
    {
        lerpProgress = progress;
        Land from = LandOf(fromWorld), to = LandOf(toWorld);
        var face = WorldFaces.Current;
        MaterialManager.StartRecolor(from, to);
        MaterialManager.StartLerping(from, to);
        if (!ReferenceEquals(face, WorldFaces.Current)) MidgroundManager.ReplaceBy(to.Theme);
    }

    /// <summary>The new colours are there.</summary>
    public void EndLerp()
    {
        lerpProgress = 1;
        MaterialManager.Recolor(1); // the path too
        MaterialManager.UpdateLerping(1);
        MaterialManager.MenuEndRecolor();
    }

    protected override void OnStart() => SwitchGameType(GameType.Loading);
    protected override void OnUpdate() => frameAction?.Invoke();

    /// <summary>What was bought is back.</summary>
    public static void RestorePurchasesSuccess(ProductInfo product) => UITools.ShowMessage(Texts.PurchasesRestored);

    static Land LandOf(int world) =>
        world == 0 && Winter.IsHere ? winterEvening : Land.Of(Math.Max(0, (world != 0 ? world : WorldNumbers.HomePage) - 1));

    void StartLoading()
    {
        Views.Open(ViewNames.LoadingViewModule);
        if (loadingController!.isRunning) frameAction = loadingController.UpdateLoading;
        MaterialManager.bIgnoreApplyTexture = true;
        loadingController.Start();
    }

    void ShowMenu()
    {
        PassingPath.Current?.Begin();
        MusicPlayer.init();
        frameAction = UpdateMenu;
        Views.Close(ViewNames.LoadingViewModule);
        Views.Open(ViewNames.LoginViewModule);
        if (MaterialManager.m_materialManager.IsReadCmr) Downloads.Present.LoadThumbnails();
        ReminderJump.FollowClicked();
    }

    void UpdateMenu()
    {
        PassingPath.Current?.Roll(LevelDesigner.GlobalVelocityRange.Minimum * lerpProgress);
        if (lerpProgress < 1)
        {
            lerpProgress = MathF.Min(1, lerpProgress + Time.Smooth * LerpRate);
            if (lerpProgress < 1)
            {
                MaterialManager.UpdateLerping(lerpProgress);
                MaterialManager.Recolor(lerpProgress);
            }
        }
        Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)?.TurnPagesByKeys();
        if (Input.WentDown(Key.Escape) || Input.WentBack) Views.GoBack();
    }
}
