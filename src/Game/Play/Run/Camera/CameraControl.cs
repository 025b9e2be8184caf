namespace Fivelane.Game;

public enum CameraState { Normal, OpenDoubleBall, CloseDoubleBall }

/// <summary>
/// Moves the run's camera: behind the ball while it can be followed, gliding to a halt when it is lost. Three nodes share the work:
/// the group follows, its child shakes, and the camera itself tilts and rises for flights and the second floor.
/// </summary>
public sealed partial class CameraControl : Component
{
    const float SideShare = 0.75f, SideTension = 6.5f, SideMargin = 0.001f;

    /// <summary>Where the camera stands, behind the ball and above the path.</summary>
    readonly record struct Stand(float Behind, float Above)
    {
        public Stand Towards(Stand other, float share) => new(Motion.Mix(Behind, other.Behind, share), Motion.Mix(Above, other.Above, share));
    }

    static readonly Stand running = new(3.5f, 4), waitingAtPrompt = new(3, 4), waitingAtPortal = new(3, 5);

    static readonly Elastic followX = new(SideTension, PathCentre, 0, SideMargin);

    const float PathCentre = GameManager.PathCentre;

    static Transform? shakeGroup;
    static bool initialized, waitingForStart;
    static Stand start;

    /// <summary>1 down to 0 on the way from the waiting view to the running one.</summary>
    static float startTransition;

    /// <summary>Carries shake and camera; only the follow moves it.</summary>
    public static Transform? mainCamGroup { get; private set; }

    public static Vector3 GroupPosition => mainCamGroup.OrNull()?.Position ?? Vector3.Zero;

    /// <summary>The group's place along the path in this frame.</summary>
    public static float m_Camera_Y { get; private set; } = -1;

    static Camera? Eye => GameManager.thisScript.OrNull()?.m_mainCamera.OrNull();

    public static void Initialize(bool portalStart)
    {
        shakeGroup = Eye?.Transform.Parent;
        mainCamGroup = shakeGroup?.Parent;
        postEffectManager = Eye?.GetComponent<CameraPostEffectManager>();
        if (mainCamGroup == null) EngineLog.Error("CMCT: ERROR: mainCameraGroup NULL passed to Initialize()");
        followX.SetImmediate(PathCentre);
        SceneSettings.Followed = null;
        start = portalStart ? waitingAtPortal : waitingAtPrompt;
        startTransition = 1;
        waitingForStart = stopped = true;
        coastStarted = centering = false;
        ResetShake();
        mCameraState = CameraState.Normal;
        ResetCameraValue();
        initialized = true;
    }

    /// <summary>The ball rolls.</summary>
    public static void StartCamera() => waitingForStart = stopped = false;

    /// <summary>The run is over; the camera stays where it is.</summary>
    public static void Clear() => initialized = centering = false;

    /// <summary>After all updates of the frame.</summary>
    public static void UpdateCamera()
    {
        if (!initialized) return;
        bool shaken = AdvanceShake();
        if (Ball.IsTrackable) Follow();
        else if (!stopped) Coast();
        if (shaken && shakeGroup != null) shakeGroup.LocalPosition = new Vector3(0, 0, shakeOffset);
        AdvanceZoom();
    }

    static void Follow()
    {
        followX.SetTargetAndUpdate(Motion.Mix(PathCentre, Ball.Position.X, SideShare));
        var stand = start;
        if (!waitingForStart)
        {
            if (startTransition >= 0) startTransition -= Time.Delta;
            stand = running.Towards(start, startTransition > 0 ? Easing.Sine(startTransition, true, true) : 0);
        }
        if (mainCamGroup == null)
        {
            Log.Message("CMCT: DEBUG: mainCamGroup null!");
            return;
        }
        SceneSettings.Followed = Ball.Position;
        PlaceGroup(new Vector3(followX.SmoothValue, Ball.Position.Y - stand.Behind, -stand.Above));
        RememberPace();
    }

    static void PlaceGroup(Vector3 at)
    {
        m_Camera_Y = at.Y;
        mainCamGroup!.Position = at;
    }
}
