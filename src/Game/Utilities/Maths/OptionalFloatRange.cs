namespace Fivelane.Game;

/// <summary>
/// A range that may be open at either end. What needs both bounds gives -1 without them. Mind the ends: contrary to
/// <see cref="FloatRange"/> they are outside for IsWithin and inside for IsBetween.
/// </summary>
public class OptionalFloatRange
{
    /// <summary>Bounds in the wrong order are exchanged here, but not by later changes.</summary>
    public OptionalFloatRange(float? minimum, float? maximum) =>
        (Minimum, Maximum) = minimum >= maximum ? (maximum, minimum) : (minimum, maximum);

    public float? Minimum { get; private set; }
    public float? Maximum { get; private set; }
    public float? Length => Maximum is { } max && Minimum is { } min ? MathUtils.Distance(min, max) : null;

    public bool HasBothBounds => Minimum.HasValue && Maximum.HasValue;
    public bool HasAnyBound => Minimum.HasValue || Maximum.HasValue;
    public bool IsMissingABound => !HasBothBounds;
    public bool HasNoBounds => !HasAnyBound;

    public float RandomValue => Closed?.RandomValue ?? -1;
    public float Midpoint => Closed?.Midpoint ?? -1;
    public float Distance => Length ?? -1;
    public float Lerp(float fraction, bool reverse = false) => Closed?.Lerp(fraction, reverse) ?? -1;
    public float InverseLerp(float value, bool reverse = false) => Closed?.InverseLerp(value, reverse) ?? -1;
    public float Clamp(float value) => MathUtils.Clamp(value, Minimum, Maximum);

    public bool IsWithin(float value) => MathUtils.IsWithin(value, Minimum, Maximum);
    public bool IsWithin(float value, out bool below) => MathUtils.IsWithin(value, Minimum, Maximum, out below);
    public bool IsWithin(float value, out float distance) => MathUtils.IsWithin(value, Minimum, Maximum, out distance);
    public bool IsNotWithin(float value) => !IsWithin(value);
    public bool IsNotWithin(float value, out bool below) => !IsWithin(value, out below);
    public bool IsNotWithin(float value, out float distance) => !IsWithin(value, out distance);
    public bool IsBetween(float value) => MathUtils.IsBetween(value, Minimum, Maximum);
    public bool IsBetween(float value, out bool below) => MathUtils.IsBetween(value, Minimum, Maximum, out below);
    public bool IsBetween(float value, out float distance) => MathUtils.IsBetween(value, Minimum, Maximum, out distance);
    public bool IsNotBetween(float value) => !IsBetween(value);
    public bool IsNotBetween(float value, out bool below) => !IsBetween(value, out below);
    public bool IsNotBetween(float value, out float distance) => !IsBetween(value, out distance);
    public bool Contains(float value) => IsWithin(value);
    public bool Contains(float value, out bool below) => IsWithin(value, out below);
    public bool Contains(float value, out float distance) => IsWithin(value, out distance);
    public bool DoesNotContain(float value) => !IsWithin(value);
    public bool DoesNotContain(float value, out bool below) => !IsWithin(value, out below);
    public bool DoesNotContain(float value, out float distance) => !IsWithin(value, out distance);
    public bool IsAtBound(float value) => MathUtils.IsAtBound(value, Minimum, Maximum);
    public bool IsNotAtBound(float value) => !IsAtBound(value);

    public void Set(float? minimum, float? maximum) => (Minimum, Maximum) = (minimum, maximum);
    public void SetMinimum(float? value) => Minimum = value;
    public void SetMaximum(float? value) => Maximum = value;

    // A missing bound that is to be created takes the amount itself, whatever the direction of the change.
    public void AddToMinimum(float delta, bool createIfMissing) => Minimum = Minimum + delta ?? Created(delta, createIfMissing);
    public void AddToMaximum(float delta, bool createIfMissing) => Maximum = Maximum + delta ?? Created(delta, createIfMissing);

    public void Shift(float delta, bool createIfMissing) => Shift(delta, delta, createIfMissing);
    public void Shift(float deltaMinimum, float deltaMaximum, bool createIfMissing)
    {
        AddToMinimum(deltaMinimum, createIfMissing);
        AddToMaximum(deltaMaximum, createIfMissing);
    }

    public void Expand(float delta, bool createIfMissing) => Expand(delta, delta, createIfMissing);
    public void Expand(float deltaMinimum, float deltaMaximum, bool createIfMissing)
    {
        Minimum = Minimum - deltaMinimum ?? Created(deltaMinimum, createIfMissing);
        AddToMaximum(deltaMaximum, createIfMissing);
    }

    public void Contract(float delta, bool createIfMissing) => Contract(delta, delta, createIfMissing);
    public void Contract(float deltaMinimum, float deltaMaximum, bool createIfMissing)
    {
        AddToMinimum(deltaMinimum, createIfMissing);
        Maximum = Maximum - deltaMaximum ?? Created(deltaMaximum, createIfMissing);
    }

    public override string ToString() => ToString(false);

    public string ToString(bool includeLength)
    {
        if (HasNoBounds) return "Null";
        string text = $"{Text(Minimum)} to {Text(Maximum)}";
        return includeLength && HasBothBounds ? $"{text}, length: {Text(Length)}" : text;
    }

    FloatRange? Closed => Minimum is { } min && Maximum is { } max ? new(min, max) : null;

    static float? Created(float delta, bool create) => create ? delta : null;
    static string Text(float? bound) => bound is { } b ? ValueText.Of(b) : "Null";
}
