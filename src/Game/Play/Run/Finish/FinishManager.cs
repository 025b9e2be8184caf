namespace Fivelane.Game;

/// <summary>Measures how far the ball has come, keeps the result, and runs the marks across the path that end a world or a record.</summary>
public sealed class FinishManager : Component
{
    const int FinishRowsAhead = 1;

    static readonly GoalMarker highscoreMarker = new(isHighscore: true), finishMarker = new(isHighscore: false);

    /// <summary>The ball died: progress stays as it is, and the finish line holds.</summary>
    static bool deathRecorded;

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

    public static void Initialize(float markerX)
    {
        Goal = LevelDesigner.WorldLength;
        StartingDistance = DistanceTo(GoalAsFloat);
        ProgressPercent = ProgressPercentage = 0;
        GoalReached = deathRecorded = false;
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
        SaveProgress(true);
        SaveProgress(false);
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

    public static void OnDeath()
    {
        SaveProgress(true);
        SaveProgress(false); // nobody may lose it by closing the window before the result comes
        deathRecorded = true;
    }

    /// <summary>Who gives up a run that he has paused keeps what he has reached. It breaks no row of finishes: the ball did not die.</summary>
    public static void OnLeave()
    {
        if (!GameManager.IsPlaying) return;
        WorldProgressStore.SaveProgress(CurrentWorld.Index, ProgressPercentage, trackContinuity: false);
        SaveProgress(false);
        CollectObjectLoader.Instance.SaveAndReport(CurrentWorld.Num);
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
