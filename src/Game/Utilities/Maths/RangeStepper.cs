namespace Fivelane.Game;

/// <summary>Walks through a range in equal steps and, at its end, turns back or starts again from the other side.</summary>
public sealed class RangeStepper
{
    readonly FloatRange range;
    readonly bool bounce;
    float value, step;

    public RangeStepper(float step, float minimum, float maximum, bool bounce = false)
    {
        range = new(minimum, maximum);
        value = minimum;
        this.step = MathUtils.Abs(step) > range.Distance ? range.Wrap(step) : step;
        this.bounce = bounce;
    }

    public float Next()
    {
        value += step;
        if (range.Contains(value)) return value;
        value = bounce ? range.PingPong(value) : range.Wrap(value);
        if (bounce) step = -step;
        return value;
    }
}
