namespace Fivelane.Game;

/// <summary>The best results of one world, kept across restarts, and what its last run in this process achieved.</summary>
public sealed class WorldProgressRecord
{
    readonly PersistantSecuredInt progressValue, gemsValue, crownsValue;

    public WorldProgressRecord(int worldIndex)
    {
        this.worldIndex = worldIndex;
        progressValue = new PersistantSecuredInt($"P{worldIndex}", initial: 0);
        gemsValue = new PersistantSecuredInt($"G{worldIndex}", initial: 0);
        crownsValue = new PersistantSecuredInt($"CrownsX{worldIndex}", initial: 0);
        bestProgress = lastProgress = previousBestProgress = progressValue.Get();
        bestGems = lastGems = gemsValue.Get();
        bestCrowns = lastCrowns = crownsValue.Get();
        completed = bestProgress > 99;
    }

    public int worldIndex { get; }

    /// <summary>Percent of the way.</summary>
    public int bestProgress { get; private set; }
    public int lastProgress { get; private set; }

    /// <summary>The best before the last run.</summary>
    public int previousBestProgress { get; private set; }

    /// <summary>The best of this process.</summary>
    public int bestSinceStart { get; private set; }

    public float bestFraction => bestProgress / 100f;
    public float lastFraction => lastProgress / 100f;
    public float previousBestFraction => previousBestProgress / 100f;
    public float bestFractionSinceStart => bestSinceStart / 100f;

    /// <summary>The world was cleared at some time.</summary>
    public bool completed { get; private set; }
    public bool newBest { get; private set; }
    public bool lastCompleted { get; private set; }
    public bool firstCompletion { get; private set; }
    public bool completedAgain => lastCompleted && !firstCompletion;

    public int bestGems { get; private set; }
    public int lastGems { get; private set; }
    public int bestCrowns { get; private set; }
    public int lastCrowns { get; private set; }

    /// <summary>Records a run's percentage; true when it was written as a new best.</summary>
    public bool SetProgress(int percent)
    {
        previousBestProgress = bestProgress;
        lastProgress = percent;
        newBest = percent > bestProgress;
        lastCompleted = percent > 99;
        firstCompletion = newBest && !completed && percent >= 100;
        completed |= firstCompletion;
        bestSinceStart = Math.Max(bestSinceStart, percent);
        if (newBest) bestProgress = percent;
        return newBest && progressValue.Set(percent);
    }

    public bool SetGems(int gems)
    {
        lastGems = gems;
        if (gems <= bestGems) return false;
        bestGems = gems;
        return gemsValue.Set(gems);
    }

    public bool SetCrowns(int crowns)
    {
        lastCrowns = crowns;
        if (crowns <= bestCrowns) return false;
        bestCrowns = crowns;
        return crownsValue.Set(crowns);
    }

    public override string ToString() => $"{worldIndex}: {bestProgress}%";
}
