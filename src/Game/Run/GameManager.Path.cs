namespace Fivelane.Game;

/// <summary>Sounds of the run that any tile may play.</summary>
public enum AudioName { Jump = 0, Fragile = 4 }

// What the path needs to know of the run and tells it.
public sealed partial class GameManager
{
    public static GameManager? thisScript { get; internal set; }
    public Camera? m_mainCamera;

    public static readonly TileBoard TileBoard = new();
    public static readonly RewardDropPlacer m_CrownRandom = new();

    /// <summary>What each pooled model consists of.</summary>
    public static readonly Dictionary<Transform, SceneRefs> additionDic = [];

    /// <summary>Places beside the path where something dangerous stands.</summary>
    public static readonly List<Vector3> mOutTileDanger = [];
    public static readonly Dictionary<AudioName, AudioClip> Sounds = [];

    public static Ball? theBall { get; internal set; }
    public static Vector3 BallPosition => Ball.Position;
    public static int BallRowNum => Ball.TilePosition.Y;

    /// <summary>The ball rolls.</summary>
    public static bool GameStarted { get; internal set; }

    /// <summary>Set for the first update after a revive on the spot.</summary>
    public static bool restoreAnimInSitu;
    public static bool debugBallKilled;
    public static bool Game_Not_Death;
    public static bool DisableSounds;
    public static bool DisableMaterialSwitching;

    public static void KillBall(TileAdditionType addition, bool isClone) => Log.Message($"The ball dies of {addition}");
    public static void FallToDeath(bool isClone) => Log.Message("The ball falls");
    public static void ApplyScoreFor(PickupType pickup, int index) => Log.Message($"Picked up {pickup}");

    /// <summary>The world's end was built: so many rows, the last before <paramref name="row"/>.</summary>
    public static void SetWorldEnd(int endLength, int row) => Log.Message($"The world ends before row {row}");
}
