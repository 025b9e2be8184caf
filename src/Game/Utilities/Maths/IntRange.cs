namespace Fivelane.Game;

/// <summary>A span of whole numbers.</summary>
/// <param name="inclusive">Whether the length counts both ends.</param>
public class IntRange(int minimum, int maximum, bool inclusive = false) : NumberRange<int>(minimum, maximum)
{
    float? minimumAsFloat, maximumAsFloat;

    public IntRange() : this(0, 0) { }
    public IntRange(int maximum, bool inclusive = false) : this(0, maximum, inclusive) { }

    public bool IsInclusive { get; } = inclusive;
    public override int Length => base.Length + (IsInclusive ? 1 : 0);

    /// <summary>A new one at every read. The maximum comes up less often than the others: see <see cref="RandomUtils.Int(int, int)"/>.</summary>
    public int RandomValue => RandomUtils.Int(Minimum, Maximum);

    /// <summary>The bound as a float; another value may be put in its place, which holds until the bound changes.</summary>
    public float MinimumAsFloat => minimumAsFloat ?? Minimum;
    public float MaximumAsFloat => maximumAsFloat ?? Maximum;
    public void SetMinimumAsFloat(float value) => minimumAsFloat = value;
    public void SetMaximumAsFloat(float value) => maximumAsFloat = value;

    public override void Set(int minimum, int maximum)
    {
        if (minimum != Minimum) minimumAsFloat = null;
        if (maximum != Maximum) maximumAsFloat = null;
        base.Set(minimum, maximum);
    }

    public float Lerp(float fraction, bool reverse = false) => MathUtils.Lerp(fraction, Minimum, Maximum, reverse);
    public float InverseLerp(float value, bool reverse = false) => MathUtils.InverseLerp(value, Minimum, Maximum, reverse);

    /// <summary>True only where both bounds meet in the value.</summary>
    public override bool IsAtBound(int value) => MathUtils.IsAtBound(value, Minimum, Maximum);
    public override int Wrap(int value) => MathUtils.Wrap(value, Minimum, Maximum);
    public override int PingPong(int value) => MathUtils.PingPong(value, Minimum, Maximum);

    /// <summary>The number after this one, beginning again past the end. Moves nothing.</summary>
    public virtual int Next(int value) => MathUtils.Wrap(value + 1, Minimum, Maximum);
    public virtual int Previous(int value) => MathUtils.Wrap(value - 1, Minimum, Maximum);

    public override string ToString() => $"Range: {Minimum} to {Maximum}, length: {Length}";
}
