namespace Fivelane.Game;

/// <summary>A tuning value that may vary: read by fraction, at random, or as a limit.</summary>
public class FloatRange(float minimum, float maximum) : NumberRange<float>(minimum, maximum)
{
    public FloatRange(float maximum) : this(0, maximum) { }

    /// <summary>A new one at every read; each read costs one draw of the run's sequence.</summary>
    public float RandomValue => RandomUtils.Float(Minimum, Maximum);
    public float Midpoint => MathUtils.Midpoint(Minimum, Maximum);
    public float Distance => Length;

    public float Lerp(float fraction, bool reverse = false) => MathUtils.Lerp(fraction, Minimum, Maximum, reverse);
    public float LerpClamped(float fraction, bool reverse = false) => MathUtils.LerpClamped(fraction, Minimum, Maximum, reverse);
    public float InverseLerp(float value, bool reverse = false) => MathUtils.InverseLerp(value, Minimum, Maximum, reverse);
    public float InverseLerpBounded(float value, bool reverse = false) => MathUtils.InverseLerpBounded(value, Minimum, Maximum, reverse);

    public override bool IsAtBound(float value) => MathUtils.IsAtBound(value, Minimum, Maximum);
    public override float Wrap(float value) => MathUtils.Wrap(value, Minimum, Maximum);
    public override float PingPong(float value) => MathUtils.PingPong(value, Minimum, Maximum);

    public override string ToString() => ToString(false);
    public string ToString(bool includeLength) => $"Range: {Minimum} to {Maximum}" + (includeLength ? $", length: {Length}" : "");
}
