namespace Fivelane.Game;

/// <summary>Measures how far the ball has come, keeps the result, and runs the marks across the path that end a world or a record.</summary>
public sealed class FinishManager : Component
{
    const int FinishRowsAhead = 1;

    static readonly GoalMarker highscoreMarker = new(isHighscore: true), finishMarker = new(isHighscore: false);

    /// <summary>The ball died: progress stays as it is, and the finish line holds.</summary>
    static bool deathRecorded;

    /// <summary>The percentage of this run stands in the records.</summary>
    static bool isCounted;

    /// <summary>Rows of the world.</summary>
    public static int Goal { get; private set; }
    public static float GoalAsFloat => Goal;

    /// <summary>Rows from the ball's start to the goal; a revive measures against the whole world.</summary>
    public static float StartingDistance;

    /// <summary>0 to 1; a little outside before the start and beyond the goal.</summary>
    public static float ProgressPercent { get; private set; }

    /// <summary>0 to 100; never falls during a run.</summary>
    public static int ProgressPercentage { get; private set; }

    /// <summary>The ball crossed the finish line: the one outcome that says "won".</summary>
    public static bool GoalReached { get; private set; }

    /// <summary>What the first finish of the world has brought; null in any other run, and once its screen has shown it.</summary>
    public static FirstFinishReward? FirstFinish { get; set; }

    public static void Initialize(float markerX)
    {
        Goal = LevelDesigner.WorldLength;
        StartingDistance = DistanceTo(GoalAsFloat);
        ProgressPercent = ProgressPercentage = 0;
        GoalReached = deathRecorded = isCounted = false;
        FirstFinish = null;
        highscoreMarker.Prepare(markerX);
        finishMarker.Prepare(markerX);
    }

    public static void ShowFinishAt(int row) => finishMarker.ShowAt(row);

    /// <summary>A mark at the best row so far. Nobody asks for it at present.</summary>
    public static void ShowHighscoreAt(int row) => highscoreMarker.ShowAt(row);

    /// <summary>Every frame, also before the start and after a death.</summary>
    public static void UpdateGoals()
    {
        if (highscoreMarker.IsShowing && highscoreMarker.Update(DistanceTo(highscoreMarker.Row), canShatter: true))
            GameManager.ApplyScoreFor(PickupType.Big, 0);

        float left = DistanceTo(finishMarker.IsShowing ? finishMarker.Row : GoalAsFloat);
        MeasureProgress(left);
        if (!finishMarker.IsShowing || !finishMarker.Update(left, canShatter: !deathRecorded)) return;
        GoalReached = true;
        KeepRun();
        GameManager.StartEndingWorld();
    }

    /// <summary>Keeps the percentage of the run, or its gems and crowns.</summary>
    public static void SaveProgress(bool percentage)
    {
        if (percentage)
        {
            EventCenter.Send(LocalMessageType.CC_LAST_MAX_SCORE);
            WorldProgressStore.SaveProgress(CurrentWorld.Index, ProgressPercentage, true);
        }
        else WorldProgressStore.SaveGemsAndCrowns(CurrentWorld.Index, GameManager.GemsThisGame, GameManager.CrownsThisGame);
    }

    /// <summary>
    /// All that the run has brought is the player's: how far it came, gems and crowns, pieces for worlds and heroes, the way up the tower, presents.
    /// However a run ends, this is called at once, as the window may close any time; again it only adds what has come since. Results only tell of it.
    /// </summary>
    /// <param name="isBrokenOff">The player gave up, which breaks no row of finishes: the ball did not die.</param>
    public static void KeepRun(bool isBrokenOff = false)
    {
        if (!isCounted && isBrokenOff) WorldProgressStore.SaveProgress(CurrentWorld.Index, ProgressPercentage, trackContinuity: false);
        else if (!isCounted) SaveProgress(true);
        isCounted = true;
        SaveProgress(false);
        Modules.Find<ReceiveUnlockLevelFragDataModule>()?.Grant();
        CollectObjectLoader.Instance.SaveAndReport(CurrentWorld.Num);
        if (ClimbingTowerDataModule.InTowerMode) KeepClimb();
        else
        {
            Modules.Find<RoleFragCollectDataModule>()?.PayMilestones(CurrentWorld.Num, WorldProgressStore.GetLastProgress());
            if (GoalReached && !ResultDataModule.WorldPassedBefore) FirstFinish = ResultDataModule.RewardFirstFinish();
        }
    }

    /// <summary>A fall that takes the last heart ends the climb, so it brings nothing.</summary>
    static void KeepClimb()
    {
        if (PropUtil.health > 0) ClimbingTowerDataModule.UpdateProgress(CurrentWorld.Num, WorldProgressStore.GetLastProgress());
    }

    public static void OnDeath()
    {
        KeepRun();
        deathRecorded = true;
    }

    /// <summary>Takes the marks off the path.</summary>
    public static void Clear()
    {
        highscoreMarker.Hide();
        finishMarker.Hide();
    }

    static float DistanceTo(float row) => row - (Ball.Position.Y + FinishRowsAhead);

    static void MeasureProgress(float left)
    {
        ProgressPercent = 1 - left / StartingDistance;
        int percentage = MathUtils.FloorToInt(ProgressPercent * 100);
        if (GoalReached || deathRecorded || percentage <= ProgressPercentage) return;
        ProgressPercentage = percentage;
        GameHud.DisplayProgress(ProgressPercentage, ProgressPercent);
    }
}
