namespace Fivelane.Game;

// Numbers that the run, the ball and the screens share. What only one hazard or effect needs stands with it.
public sealed partial class GameManager
{
    /// <summary>No frame moves the run further: a longer step would skip rows.</summary>
    public const float maxDeltaTime = 1 / 18f;

    public const int TotalWorlds = WorldNumbers.Last, CrownsPerWorld = 3;

    /// <summary>The middle of the five lanes.</summary>
    public const float PathCentre = TileBoard.PathCentre;

    /// <summary>The row in which the ball waits.</summary>
    public const float StartingRowOffset = 2;

    /// <summary>Rows ahead in which a safe place is looked for.</summary>
    public const int MaxSafeJumpDistance = 20;

    public const float BallDeathShakeForce = 0.5f;
    public const float GameMusicVolume = 1;

    /// <summary>Seconds after a revive in which nothing can kill the ball.</summary>
    public const float m_archivingCushionDuration = 3, m_archivingCushionInsituDuration = 3;

    /// <summary>Behind the titles of shared videos.</summary>
    public const string HashTag = "Driftmoor";
}
