namespace Fivelane.Game;

/// <summary>
/// Turns the first touch into a press that starts play and into the place that the ball goes to. Steering is relative:
/// a finger that comes down elsewhere goes on where the last one was lifted, or begins at the ball. On its way to the
/// side where it would run out of screen, its anchor comes along a little, so that the path's edge stays in reach.
/// </summary>
public sealed partial class GameInput : Component
{
    enum InputState { None, FirstPress, Holding, Depressing, Depressed }

    const float DefaultSensitivity = 0.3f, ReferenceScreenInches = 1.96319f, WidthBonus = 0.2f;

    /// <summary>Part of the finger's own way that its anchor returns.</summary>
    const float ReturnShare = 0.2f;

    /// <summary>Share of the screen's width within which a hand trembles: that is no way.</summary>
    const float Tremble = 0.01f;
    const float PathWidth = TileBoard.ColumnCount;

    /// <summary>While one of these is up, touches belong to it.</summary>
    static readonly string[] blockingScreens =
    [
        ViewNames.DialogYesViewModule, ViewNames.ShoppingViewModule, ViewNames.ResultNormalViewModule, ViewNames.ResultCountDownViewModule,
        ViewNames.ResultDoubleRewardViewModule, ViewNames.ResultLevelViewModule, ViewNames.StartWelfareViewModule,
        ViewNames.RoleFragCollectViewModule,
    ];

    static InputState inputState;
    static bool initialized, reanchorToBall, wasReversed;
    static float screenWidth, sensitivity, touchX, touchOffset;

    /// <summary>Follows the finger on a slack lead.</summary>
    static float wayX;

    /// <summary>The next press goes on where the last one ended.</summary>
    static bool isAnchored;

    public static bool m_isListen = true;

    /// <summary>Left and right are exchanged.</summary>
    public static bool m_IsReverse;

    static float BallScreenX => ScreenXOf(Ball.Position.X);

    /// <summary>At each start of a run.</summary>
    public static void Initialize()
    {
        initialized = m_isListen = true;
        UiInput.SideArrows = SideArrows.Steer; // until the menu is there again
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
        if (reanchorToBall) touchOffset = touchX - BallScreenX;
        else if (Input.TouchCount > 0) ProcessTouch(Input.GetTouch(0));
    }

    public static void OnPause(bool paused)
    {
        m_isListen = !paused;
        ForgetTouch();
        if (inputState != InputState.None) inputState = InputState.Depressing; // a finger that lies there when the run goes on counts as new
    }

    /// <summary>Where on the screen the present finger asks for a place across the lanes.</summary>
    public static float FingerFor(float place)
    {
        float x = ScreenXOf(place) + touchOffset;
        return m_IsReverse ? screenWidth - x : x;
    }

    /// <summary>While on, the path carries the ball sideways, and the finger's anchor follows it.</summary>
    public static void ChangeMouseXPos(bool on) => reanchorToBall = on;

    static float ScreenXOf(float place) => screenWidth * (((place / PathWidth * 2 - 1) / (1 + sensitivity)) + 1) / 2;

    static void ForgetTouch()
    {
        isAnchored = false;
        touchOffset = 0;
    }

    public static bool IsScreenInTheWay()
    {
        foreach (string screen in blockingScreens)
            if (Views.IsOpen(screen)) return true;
        return false;
    }

    static void ProcessTouch(Touch touch)
    {
        inputState = Next(inputState, touch.Phase);
        if (inputState is InputState.None or InputState.Depressed) return;
        float x = m_IsReverse ? screenWidth - touch.Position.X : touch.Position.X;
        if (inputState == InputState.FirstPress) Press(x);
        else if (m_IsReverse != wasReversed) (touchOffset, wayX) = (touchOffset + x - touchX, x); // only the finger's way counts, so the ball stays
        wasReversed = m_IsReverse;
        touchX = x;
        if (inputState == InputState.Holding) Steer();
    }

    static InputState Next(InputState state, TouchPhase phase) => phase switch
    {
        TouchPhase.Began => InputState.FirstPress,
        // A finger that was down before the run does not begin it, unless it has pressed its way through to it. It steers what rolls by itself.
        _ when state == InputState.None =>
            phase != TouchPhase.Ended && (GameManager.GameStarted || UiInput.HasLedOn || Input.KeyTouches) ? InputState.FirstPress : InputState.None,
        TouchPhase.Ended => InputState.Depressing,
        TouchPhase.Canceled => state == InputState.Depressed ? InputState.Depressed : InputState.Holding,
        _ => state is InputState.FirstPress or InputState.Holding ? InputState.Holding : InputState.FirstPress,
    };

    static void Press(float x)
    {
        touchOffset = isAnchored ? touchOffset + x - touchX : x - BallScreenX;
        isAnchored = true;
        wayX = x;
        GameManager.OnPress();
    }

    static void Steer()
    {
        float slack = Tremble * screenWidth, before = wayX;
        wayX = Math.Clamp(wayX, touchX - slack, touchX + slack);
        if (!Input.IsKeyboardTouch) ReturnAnchor(wayX - before); // keys never run out of screen
        float share = (touchX - touchOffset) / screenWidth;
        GameManager.OnInput((((share * 2) - 1) * (1 + sensitivity) + 1) / 2 * PathWidth);
    }

    /// <summary>Only along with the finger: the ball must never go against the hand.</summary>
    static void ReturnAnchor(float way)
    {
        if (way * touchOffset > 0) touchOffset = Motion.MoveTowards(touchOffset, 0, MathF.Abs(way) * ReturnShare);
    }
}
