namespace Fivelane.Game;

/// <summary>Arithmetic for generic code: on whole numbers, pairs of them, floats, texts and booleans.</summary>
public class NumericInterface<T>
{
    readonly NumericRules<T> rules;

    public NumericInterface()
    {
        var found = NumericRules.For<T>();
        if (found is null) ReportUnconfigured("create");
        rules = found ?? new();
    }

    protected NumericKind Kind => rules.Kind;

    public T ZeroValue() => rules.Zero;
    public T OneValue() => rules.One;
    public T MinusOneValue() => rules.MinusOne;

    /// <summary>Texts are joined; booleans are true when both are.</summary>
    public T Add(T a, T b) => rules.Add(a, b);

    /// <summary>Whole numbers by 0 give 0.</summary>
    public T Divide(T a, T b) => rules.Divide(a, b);
    public float DivideToFloat(T value, int count) => rules.DivideToFloat(value, count);

    /// <summary>To the nearest whole number, where the type has only those.</summary>
    public T DivideByCount(T value, int count) => rules.DivideByCount(value, count);
    public T AbsoluteValue(T a) => rules.Absolute(a);

    // Pairs compare by their sums, texts by their lengths; booleans never differ.
    public bool IsLess(T a, T b) => rules.Size(a) < rules.Size(b);
    public bool IsGreater(T a, T b) => rules.Size(a) > rules.Size(b);

    /// <summary>Nearer to 0.</summary>
    public bool IsSmaller(T a, T b) => rules.Magnitude(a) < rules.Magnitude(b);
    /// <summary>Farther from 0.</summary>
    public bool IsLarger(T a, T b) => rules.Magnitude(a) > rules.Magnitude(b);

    protected virtual void ReportUnconfigured(string operation) => Log.Message(
        $"PCPM: ERROR: Attempt to {operation} a NumericInterface of type '{ErrorStrings.TypeName<T>()}'.   "
        + "However, this specific type of NmericInterface which has not yet been configured");
}
