namespace Fivelane.Game;

/// <summary>A range for each of two axes. One axis alone is read and changed through <see cref="X"/> and <see cref="Y"/>.</summary>
public class RangePair(float xMinimum, float xMaximum, float yMinimum, float yMaximum)
{
    public RangePair(float xMaximum, float yMaximum) : this(0, xMaximum, 0, yMaximum) { }

    public FloatRange X { get; } = new(xMinimum, xMaximum);
    public FloatRange Y { get; } = new(yMinimum, yMaximum);

    /// <summary>Two draws, X first.</summary>
    public Vector2 RandomValue
    {
        get
        {
            float x = X.RandomValue;
            return new(x, Y.RandomValue);
        }
    }

    public Vector2 Midpoint => new(X.Midpoint, Y.Midpoint);
    public Vector2 Distance => new(X.Distance, Y.Distance);

    public Vector2 Lerp(Vector2 fractions, bool reverse = false) => new(X.Lerp(fractions.X, reverse), Y.Lerp(fractions.Y, reverse));
    public Vector2 Lerp(float x, float y, bool reverse = false) => Lerp(new Vector2(x, y), reverse);
    public Vector2 InverseLerp(Vector2 v, bool reverse = false) => new(X.InverseLerp(v.X, reverse), Y.InverseLerp(v.Y, reverse));
    public Vector2 InverseLerp(float x, float y, bool reverse = false) => InverseLerp(new Vector2(x, y), reverse);
    public Vector2 Clamp(Vector2 v) => new(X.Clamp(v.X), Y.Clamp(v.Y));
    public Vector2 Clamp(float x, float y) => Clamp(new Vector2(x, y));

    public bool Contains(Vector2 v) => Contains(v.X, v.Y);
    public bool Contains(float x, float y) => X.Contains(x) && Y.Contains(y);

    /// <summary>Only true outside on both axes.</summary>
    public bool DoesNotContain(float x, float y) => X.DoesNotContain(x) && Y.DoesNotContain(y);
    public bool DoesNotContain(Vector2 v) => DoesNotContain(v.X, v.Y);

    public bool IsAtBound(Vector2 v, bool requireBoth) => IsAtBound(v.X, v.Y, requireBoth);
    public bool IsAtBound(float x, float y, bool requireBoth) => requireBoth ? X.IsAtBound(x) && Y.IsAtBound(y) : X.IsAtBound(x) || Y.IsAtBound(y);

    public void Shift(float delta) => Shift(delta, delta);
    public void Shift(Vector2 delta) => Shift(delta.X, delta.Y);
    public void Shift(float x, float y)
    {
        X.Shift(x);
        Y.Shift(y);
    }

    public void AddToMaximum(float delta) => AddToMaximum(delta, delta);
    public void AddToMaximum(Vector2 delta) => AddToMaximum(delta.X, delta.Y);
    public void AddToMaximum(float x, float y)
    {
        X.AddToMaximum(x);
        Y.AddToMaximum(y);
    }

    public override string ToString() => ToString(true);

    public string ToString(bool parenthesized, bool includeLength = false)
    {
        string x = $"X {Text(X, includeLength)}", y = $"Y {Text(Y, includeLength)}";
        return parenthesized ? $"(RangePair: {x}{(includeLength ? ";" : ",")} {y})" : $"RangePair: {x}, {y}";
    }

    static string Text(FloatRange range, bool includeLength) => range.ToString(includeLength)["Range: ".Length..];
}
