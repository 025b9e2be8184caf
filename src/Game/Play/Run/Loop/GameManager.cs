namespace Fivelane.Game;

/// <summary>
/// Sets a run up, drives it frame by frame, ends it and begins the next. The component hosts the run in its scene;
/// the state is the game's, as there is one run at a time.
/// </summary>
public sealed partial class GameManager : Component
{
    // Set by the scene.
    public Camera? m_mainCamera;
    public Transform? background, trackinglight;
    public Transform? mBallFlyTx;
    public AudioClip? jumpSound, fragileSound;

    /// <summary>The one of the present scene.</summary>
    public static GameManager? thisScript { get; private set; }

    /// <summary>Called when a run's scene stands, before the run is set up in it.</summary>
    public static Action OnSceneReady { get; set; } = () => { };

    protected override void OnStart()
    {
        m_archivingCushion = new ArchivingCushion();
        debugBallKilled = false;
        Time.MaximumStep = maxDeltaTime;

        setDesignContentScale();
        OnSceneReady();
        SetUpRun();
    }

    protected override void OnUpdate() => UpdateRun();
    protected override void OnLateUpdate() => FollowBall();

    protected override void OnAppPause(bool paused)
    {
        if (paused) TryPauseGame();
    }

    protected override void OnAppQuit() => KeepBrokenRun();

    protected override void OnAppFocus(bool focused)
    {
        if (focused) Stats?.RefreshLoginDay();
    }

    /// <summary>For the worn role, which shows what the prop does.</summary>
    public static void HandleProp(string name, PropState state) => theBall.OrNull()?.m_ballBase?.OnPropState(name, state);

    static UserStatsDataModule? Stats => Modules.Find<UserStatsDataModule>();
}
