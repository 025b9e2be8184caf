namespace Fivelane.Game;

/// <summary>Gives the kind of the next segment until a time in the world, in seconds from its start.</summary>
public sealed class SegmentTypeChooser(int endTime, SegmentType type)
{
    public int endTime { get; } = endTime;

    public SegmentType Choose() => type;
}

/// <summary>The choosers that a world goes through one after another; the last one stays.</summary>
public sealed class SegmentPattern
{
    readonly SegmentTypeChooser[] choosers;
    int currentChooser;

    public SegmentPattern(params SegmentTypeChooser[] choosers)
    {
        this.choosers = choosers;
        ResetRun();
    }

    public void ResetRun() => currentChooser = 0;

    public SegmentType Choose(float time, out bool advanced)
    {
        int before = currentChooser;
        while (currentChooser < choosers.Length - 1 && time >= choosers[currentChooser].endTime) currentChooser++;
        advanced = currentChooser != before;
        return choosers[currentChooser].Choose();
    }
}
