namespace Fivelane.Game;

/// <summary>
/// Turns the first touch into a press that starts play and into the place that the ball goes to. Steering is relative: a finger that
/// comes down elsewhere goes on where the last one was lifted. While it moves, its anchor slowly returns to the screen's middle.
/// </summary>
public sealed partial class GameInput : Component
{
    enum InputState { None, FirstPress, Holding, Depressing, Depressed }

    const float DefaultSensitivity = 0.3f, ReferenceScreenInches = 1.96319f, WidthBonus = 0.2f;
    const float MoveEpsilon = 0.0001f, SnapDistance = 1, RecentreShare = 0.2f;
    const int TouchBufferSize = 3;
    const float PathWidth = TileBoard.ColumnCount;

    /// <summary>While one of these is up, touches belong to it.</summary>
    static readonly string[] blockingScreens =
    [
        ViewNames.DialogYesViewModule, ViewNames.ShoppingViewModule, ViewNames.ResultNormalViewModule, ViewNames.ResultCountDownViewModule,
        ViewNames.ResultLevelViewModule, ViewNames.ResultDoubleRewardViewModule, ViewNames.StartWelfareViewModule, ViewNames.RoleFragCollectViewModule,
    ];

    static readonly FloatBuffer touchXBuffer = new(TouchBufferSize);

    static InputState inputState;
    static bool initialized, reanchorToBall;
    static float screenWidth, sensitivity, touchX, touchOffset;
    static float? lastReleaseX;

    public static bool m_isListen = true;

    /// <summary>Left and right are exchanged.</summary>
    public static bool m_IsReverse;

    static float BallScreenX => screenWidth * (((Ball.Position.X / PathWidth * 2 - 1) / (1 + sensitivity)) + 1) / 2;

    /// <summary>At each start of a run: the next press begins in the middle of the path.</summary>
    public static void Initialize()
    {
        initialized = m_isListen = true;
        reanchorToBall = false;
        ForgetTouch();
        bool measured = DeviceQualityChecker.CanGetPhysicalScreenWidth(out float inches, out screenWidth);
        float size = inches / ReferenceScreenInches;
        sensitivity = measured ? DefaultSensitivity * (size + WidthBonus * MathF.Max(0, size - 1)) : DefaultSensitivity;
        inputState = InputState.None;
    }

    /// <summary>First thing in every frame.</summary>
    public static void UpdateInputs()
    {
        if (!m_isListen || !initialized || UiInput.IsOverWidget || IsScreenInTheWay()) return;
        if (reanchorToBall)
        {
            touchXBuffer.Reset();
            touchOffset = touchX - BallScreenX;
        }
        else if (Input.TouchCount > 0) ProcessTouch(Input.GetTouch(0));
    }

    public static void OnPause(bool paused)
    {
        m_isListen = !paused;
        if (Input.TouchCount > 0) touchX = Input.GetTouch(0).Position.X;
        ForgetTouch();
    }

    /// <summary>While on, the path carries the ball sideways, and the finger's anchor follows it.</summary>
    public static void ChangeMouseXPos(bool on) => reanchorToBall = on;

    static void ForgetTouch()
    {
        lastReleaseX = null;
        touchOffset = 0;
        touchXBuffer.Reset();
    }

    static bool IsScreenInTheWay()
    {
        var views = Singleton<ViewManager>.Instance;
        foreach (string screen in blockingScreens)
            if (views.IsOpen(screen)) return true;
        return false;
    }

    static void ProcessTouch(Touch touch)
    {
        inputState = Next(inputState, touch.Phase);
        if (inputState is InputState.None or InputState.Depressed) return;
        touchX = m_IsReverse ? screenWidth - touch.Position.X : touch.Position.X;
        switch (inputState)
        {
            case InputState.FirstPress: Press(); break;
            case InputState.Holding: Steer(); break;
            case InputState.Depressing: lastReleaseX = touchX; break;
        }
    }

    static InputState Next(InputState state, TouchPhase phase) => phase switch
    {
        TouchPhase.Began => InputState.FirstPress,
        // A finger that was down before the run does not steer it.
        _ when state == InputState.None => InputState.None,
        TouchPhase.Ended => InputState.Depressing,
        TouchPhase.Canceled => state == InputState.Depressed ? InputState.Depressed : InputState.Holding,
        _ => state is InputState.FirstPress or InputState.Holding ? InputState.Holding : InputState.FirstPress,
    };

    static void Press()
    {
        touchOffset = lastReleaseX is { } release ? touchX - release + touchOffset
            : GameManager.archivingType == EArchivingType.InSitu ? touchX - BallScreenX
            : touchX - screenWidth / 2;
        touchXBuffer.Reset();
        touchXBuffer.Add(touchX);
        GameManager.OnPress();
    }

    static void Steer()
    {
        if (MathF.Abs(touchX - touchXBuffer.Average) >= MoveEpsilon) Recentre();
        touchXBuffer.Add(touchX);
        float share = (touchX - touchOffset) / screenWidth;
        GameManager.OnInput((((share * 2) - 1) * (1 + sensitivity) + 1) / 2 * PathWidth);
    }

    static void Recentre()
    {
        if (MathF.Abs(touchOffset) <= SnapDistance) touchOffset = 0;
        else touchOffset -= MathF.Sign(touchOffset) * RecentreShare * screenWidth * GameManager.InGameSmoothDeltaTime.Average;
    }
}
