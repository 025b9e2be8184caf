namespace Fivelane.Game;

/// <summary>
/// Two bounds, shared by reference and kept in the order they were given: the first may be the larger one.
/// Which ends count as inside is a matter of the test: see <see cref="MathUtils"/>.
/// </summary>
public abstract class NumberRange<T>(T minimum, T maximum) where T : struct, INumber<T>
{
    public T Minimum { get; private set; } = minimum;
    public T Maximum { get; private set; } = maximum;
    public virtual T Length => MathUtils.Distance(Minimum, Maximum);

    public virtual void Set(T minimum, T maximum) => (Minimum, Maximum) = (minimum, maximum);
    public void SetMinimum(T value) => Set(value, Maximum);
    public void SetMaximum(T value) => Set(Minimum, value);
    public void AddToMinimum(T delta) => Set(Minimum + delta, Maximum);
    public void AddToMaximum(T delta) => Set(Minimum, Maximum + delta);
    public void Shift(T delta) => Set(Minimum + delta, Maximum + delta);

    public virtual bool IsWithin(T value) => MathUtils.IsWithin(value, Minimum, Maximum);
    public virtual bool IsWithin(T value, out bool below, out T distance) => MathUtils.IsWithin(value, Minimum, Maximum, out below, out distance);
    public bool IsWithin(T value, out bool below) => IsWithin(value, out below, out _);
    public bool IsWithin(T value, out T distance) => IsWithin(value, out _, out distance);
    public bool IsNotWithin(T value) => !IsWithin(value);
    public bool IsNotWithin(T value, out bool below, out T distance) => !IsWithin(value, out below, out distance);
    public bool IsNotWithin(T value, out bool below) => !IsWithin(value, out below, out _);
    public bool IsNotWithin(T value, out T distance) => !IsWithin(value, out _, out distance);

    public virtual bool IsBetween(T value) => MathUtils.IsBetween(value, Minimum, Maximum);
    public virtual bool IsBetween(T value, out bool below, out T distance) => MathUtils.IsBetween(value, Minimum, Maximum, out below, out distance);
    public bool IsBetween(T value, out bool below) => IsBetween(value, out below, out _);
    public bool IsBetween(T value, out T distance) => IsBetween(value, out _, out distance);
    public bool IsNotBetween(T value) => !IsBetween(value);
    public bool IsNotBetween(T value, out bool below, out T distance) => !IsBetween(value, out below, out distance);
    public bool IsNotBetween(T value, out bool below) => !IsBetween(value, out below, out _);
    public bool IsNotBetween(T value, out T distance) => !IsBetween(value, out _, out distance);

    public bool Contains(T value) => IsWithin(value);
    public bool Contains(T value, out bool below, out T distance) => IsWithin(value, out below, out distance);
    public bool Contains(T value, out bool below) => IsWithin(value, out below, out _);
    public bool Contains(T value, out T distance) => IsWithin(value, out _, out distance);
    public bool DoesNotContain(T value) => !IsWithin(value);
    public bool DoesNotContain(T value, out bool below, out T distance) => !IsWithin(value, out below, out distance);
    public bool DoesNotContain(T value, out bool below) => !IsWithin(value, out below, out _);
    public bool DoesNotContain(T value, out T distance) => !IsWithin(value, out _, out distance);

    public abstract bool IsAtBound(T value);
    public bool IsNotAtBound(T value) => !IsAtBound(value);

    public virtual T Clamp(T value) => MathUtils.Clamp(value, Minimum, Maximum);
    public abstract T Wrap(T value);

    /// <summary>Reflects the value at the bounds.</summary>
    public abstract T PingPong(T value);
}
