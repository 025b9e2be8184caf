namespace Fivelane.Game;

/// <summary>Gives the kind of the next segment until a time in the world, in seconds from its start.</summary>
public sealed class SegmentTypeChooser
{
    readonly WeightedListRandom<SegmentType>? typeBag;
    readonly SegmentType? fixedType;

    public SegmentTypeChooser(int endTime, params SegmentType[] types)
    {
        this.endTime = endTime;
        if (types.Length == 1) fixedType = types[0];
        else typeBag = new WeightedListRandom<SegmentType>(types);
    }

    public int endTime { get; }

    public SegmentType Choose() => fixedType ?? typeBag!.GetRandomNext();

    public void ResetRun() => typeBag?.ClearRecent();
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

    public void ResetRun()
    {
        currentChooser = 0;
        foreach (var chooser in choosers) chooser.ResetRun();
    }

    public SegmentType Choose(float time, out bool advanced)
    {
        int before = currentChooser;
        while (currentChooser < choosers.Length - 1 && time >= choosers[currentChooser].endTime) currentChooser++;
        advanced = currentChooser != before;
        return choosers[currentChooser].Choose();
    }
}
