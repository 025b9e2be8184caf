namespace Fivelane.Game;

// The state of the run. There is one run at a time, and everybody may ask about it.
public sealed partial class GameManager
{
    const int InGameSmoothDeltaTimeCount = 20;

    static int lastRowNum;

    /// <summary>
    /// How far the world may be tried, 0 to 1; null for whoever may play all of it. Not asked at every row: the answer is read from the store.
    /// </summary>
    static float? trialEnd;
    static float gameOverTimer;

    /// <summary>The frame updates drive the run.</summary>
    static bool runActive;

    /// <summary>A screen asked for a new start of the same world.</summary>
    static bool endRequested;
    static bool resultShown;

    /// <summary>The last run's objects still stand; the next set-up takes them away.</summary>
    static bool clearWorldPending;

    /// <summary>The coming set-up keeps the scene and its screens.</summary>
    static bool restartInScene;

    /// <summary>Screens are up, so the back key means something.</summary>
    static bool backKeyEnabled;

    /// <summary>The ball rolls.</summary>
    public static bool GameStarted { get; internal set; }

    /// <summary>The ball died, or the world is mastered.</summary>
    public static bool GameOver { get; internal set; }
    public static bool GamePaused { get; private set; }

    /// <summary>A press does not start the ball: the player has no lives, or is being shown how to play.</summary>
    public static bool PausedStart { get; private set; }

    /// <summary>The first world begins with a hint instead of a portal.</summary>
    public static bool PromptStart { get; private set; }

    /// <summary>The ball comes out of a portal.</summary>
    public static bool PortalStart { get; private set; }

    /// <summary>A dialog is up: presses are not for the run.</summary>
    public static bool isDialogShow;

    public static TileBoard TileBoard => TileBoard.Present;

    public static RewardDropPlacer m_CrownRandom => RewardDropPlacer.Present;

    /// <summary>Seconds since the first press.</summary>
    public static float PlayTime { get; private set; }

    /// <summary>The last frames' steps; their mean moves ball, steering and camera.</summary>
    public static FloatBuffer InGameSmoothDeltaTime { get; } = new(InGameSmoothDeltaTimeCount);

    /// <summary>Rows behind the finish line.</summary>
    public static int WorldEndLength { get; private set; }

    /// <summary>The middle of the path.</summary>
    public static float WorldCenter { get; private set; } = PathCentre;

    public static Ball? theBall => Ball.Present;
    public static Vector3 BallPosition => Ball.Position;
    public static TileCoord BallTilePosition => Ball.TilePosition;
    public static int BallRowNum => Ball.RowNum;

    /// <summary>The ball can't die, as testers want it.</summary>
    public static bool Not_Death { get => DebugSettings.NotDeath; set => DebugSettings.NotDeath = value; }

    /// <summary>The same for the length of a ride that the path gives.</summary>
    public static bool Game_Not_Death;
    public static bool debugBallKilled;

    /// <summary>The ball rolls, or the run is paused while it does.</summary>
    internal static bool IsPlaying => GameStarted && !GameOver;

    /// <summary>The player must see the screen, whether he touches anything or not.</summary>
    public static bool IsRolling => IsPlaying && !GamePaused;

    /// <summary>The ball just died.</summary>
    internal static bool IsWaitingForResult => GameStarted && GameOver && !resultShown;

    /// <summary>Runs started today.</summary>
    public static int EnterLevelNum
    {
        get => PrefsStore.GetNumber(PrefsKey.KEY_ENTER_LEVEL_NUM_PER_DAY, 0);
        set => PrefsStore.SetNumber(PrefsKey.KEY_ENTER_LEVEL_NUM_PER_DAY, value);
    }

    public static bool HasInternet() => App.IsNetworkReachable;
    public static bool IsOffline() => !HasInternet();

    /// <summary>Asks the ball to steer faster or slower than usual.</summary>
    public static void SetSpeed(float factor) => theBall.OrNull()?.setSlideSpeed(factor);
}
