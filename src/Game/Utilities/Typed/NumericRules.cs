namespace Fivelane.Game;

public enum NumericKind { Integer, IntegerPair, Float, String, Bool, Null }

/// <summary>How values of one type are added, divided and compared. What a kind doesn't have gives the default value.</summary>
sealed class NumericRules<T>
{
    public NumericKind Kind { get; init; } = NumericKind.Null;
    public T Zero { get; init; } = default!;
    public T One { get; init; } = default!;
    public T MinusOne { get; init; } = default!;
    public Func<T, T, T> Add { get; init; } = (_, _) => default!;
    public Func<T, T, T> Divide { get; init; } = (_, _) => default!;
    public Func<T, int, float> DivideToFloat { get; init; } = (_, _) => 0;
    public Func<T, int, T> DivideByCount { get; init; } = (_, _) => default!;
    public Func<T, T> Absolute { get; init; } = _ => default!;

    /// <summary>What "less" and "greater" look at.</summary>
    public Func<T, double> Size { get; init; } = _ => 0;

    /// <summary>What "smaller" and "larger" look at.</summary>
    public Func<T, double> Magnitude { get; init; } = _ => 0;
}

static class NumericRules
{
    static readonly object[] known =
    [
        new NumericRules<int>
        {
            Kind = NumericKind.Integer, One = 1, MinusOne = -1,
            Add = (a, b) => a + b, Divide = Quotient,
            DivideToFloat = (a, n) => (float)a / n, DivideByCount = Share,
            Absolute = MathUtils.Abs, Size = a => a, Magnitude = a => MathUtils.Abs(a),
        },
        new NumericRules<TileCoord>
        {
            Kind = NumericKind.IntegerPair, One = new(1, 1), MinusOne = new(-1, -1),
            Add = (a, b) => new(a.X + b.X, a.Y + b.Y), Divide = (a, b) => new(Quotient(a.X, b.X), Quotient(a.Y, b.Y)),
            DivideToFloat = (a, n) => ((float)a.X + a.Y) / n, DivideByCount = (a, n) => new(Share(a.X, n), Share(a.Y, n)),
            Absolute = a => new(MathUtils.Abs(a.X), MathUtils.Abs(a.Y)),
            Size = a => a.X + a.Y, Magnitude = a => MathUtils.Abs(a.X) + MathUtils.Abs(a.Y),
        },
        new NumericRules<float>
        {
            Kind = NumericKind.Float, One = 1, MinusOne = -1,
            Add = (a, b) => a + b, Divide = (a, b) => a / b,
            DivideToFloat = (a, n) => a / n, DivideByCount = (a, n) => a / n,
            Absolute = MathUtils.Abs, Size = a => a, Magnitude = a => MathUtils.Abs(a),
        },
        new NumericRules<string>
        {
            Kind = NumericKind.String, Add = string.Concat, DivideByCount = (_, _) => "0",
            Size = a => a?.Length ?? 0, Magnitude = a => a?.Length ?? 0,
        },
        new NumericRules<bool> { Kind = NumericKind.Bool, One = true, Add = (a, b) => a && b },
    ];

    /// <summary>Null for a type that nobody described.</summary>
    public static NumericRules<T>? For<T>() => known.OfType<NumericRules<T>>().FirstOrDefault();

    // By 0 gives 0; and the smallest number has no positive counterpart.
    static int Quotient(int a, int b) => b switch { 0 => 0, -1 => unchecked(-a), _ => a / b };

    static int Share(int a, int n) => TypeUtils.Cast<float, int>((float)a / n);
}
