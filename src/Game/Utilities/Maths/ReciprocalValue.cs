namespace Fivelane.Game;

/// <summary>A number that is mostly divided by.</summary>
public sealed class ReciprocalValue(float value)
{
    public float Value { get; private set; } = value;
    public float Reciprocal { get; private set; } = 1 / value;

    public void Set(float value) => (Value, Reciprocal) = (value, 1 / value);
}
