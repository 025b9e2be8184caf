namespace Fivelane.Game;

/// <summary>
/// Length, speed and beat of one world. The ball starts at the world's start velocity, gains evenly over its first
/// <see cref="AccelerationRows"/> rows and keeps the top velocity from there. Velocities are rows a second.
/// </summary>
public sealed class WorldData
{
    public WorldData(string name, int? length, float startFraction, float topFraction, float accelerationFraction, float beatLength)
    {
        Name = name;
        IsNotEndless = length.HasValue;
        Length = length ?? -1;
        LengthAsFloat = Length;
        BeatLength = beatLength;
        VelocityIsConstant = Motion.Approximately(startFraction, topFraction);
        VelocityRange = new FloatRange(WorldTable.GlobalVelocityRange.Lerp(startFraction), WorldTable.GlobalVelocityRange.Lerp(topFraction));
        AccelerationRows = (int)(LengthAsFloat * accelerationFraction);
    }

    public FloatRange VelocityRange { get; }
    public string Name { get; }

    /// <summary>Rows until the world ends; -1 when it has no end.</summary>
    public int Length { get; }
    public float LengthAsFloat { get; }
    public bool IsEndless => !IsNotEndless;
    public bool IsNotEndless { get; }
    public bool RandomStart => IsEndless;

    /// <summary>Rows from one beat to the next.</summary>
    public float BeatLength { get; }

    /// <summary>The row at which the top velocity is reached.</summary>
    public int AccelerationRows { get; }
    public bool VelocityIsConstant { get; }

    /// <summary>A row beyond the acceleration was asked for in this run; from then on every row has the top velocity.</summary>
    public bool VelocityIsMaxed { get; private set; }

    /// <summary>Rows before the ball at which floor shoots out of the side, and at which a ram starts.</summary>
    public float ExtendFrom { get; init; } = 2.5f;
    public float RamFrom { get; init; } = 13;

    /// <summary>Rows for which a rider on one wheel crosses the path.</summary>
    public float RiderRows { get; init; } = 12;

    /// <summary>The props would stand half-way through their clips when they are used again.</summary>
    public bool RewindsProps { get; init; }

    public void ResetRun() => VelocityIsMaxed = false;

    public float VelocityAt(int row)
    {
        if (VelocityIsMaxed || VelocityIsConstant) return VelocityRange.Maximum;
        float share = (float)row / AccelerationRows;
        if (share > 1) VelocityIsMaxed = true;
        return VelocityRange.Lerp(Math.Clamp(share, 0, 1));
    }

    /// <summary>
    /// What the ball's speed on a row will be, without any effect on the run. The path is built ahead of the ball and asks there,
    /// which ends the acceleration: a ball that accelerates for part of its way only keeps the speed it has a little before.
    /// </summary>
    public double ForeseenVelocityAt(double row)
    {
        int last = AccelerationRows < Length ? AccelerationRows - BufferManager.RowsBuiltAhead : AccelerationRows;
        return VelocityRange.Minimum + (VelocityRange.Maximum - VelocityRange.Minimum) * Math.Min(row, last) / AccelerationRows;
    }

    /// <summary>
    /// Seconds from the world's start to the row, taken as even acceleration all the way: beyond the acceleration it is
    /// an estimate.
    /// </summary>
    public float TimeOf(int row)
    {
        if (VelocityIsConstant) return row / VelocityRange.Maximum;
        if (row == 0) return 0;
        float start = VelocityRange.Minimum, reached = VelocityAt(row);
        return (reached - start) / ((reached * reached - start * start) / (row + row));
    }

    /// <summary>Three rows beyond the one reached after so many seconds.</summary>
    public int RowOf(int time)
    {
        float start = VelocityRange.Minimum, top = VelocityRange.Maximum;
        float rows = VelocityIsConstant ? time * top : time * start + (top - start) / TimeOf(Length) * 0.5f * (time * time);
        return (int)rows + 3;
    }

    /// <summary>Which layer of a segment file the world plays: each world has its own.</summary>
    public int DifficultyAt(int row) => CurrentWorld.Index;
}
