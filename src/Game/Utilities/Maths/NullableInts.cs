namespace Fivelane.Game;

/// <summary>A pair of whole numbers, either of which may be missing.</summary>
public readonly record struct NullableInt2(int? X, int? Y = null)
{
    public bool HasX => X.HasValue;
    public bool HasY => Y.HasValue;
    public int YOrZero => Y ?? 0;
    public bool AnyMissing => !HasX || !HasY;

    public override string ToString() => AnyMissing ? "Null" : $"{X}, {Y}";
}

/// <summary>Three whole numbers, any of which may be missing.</summary>
public readonly record struct NullableInt3(int? X, int? Y = null, int? Z = null)
{
    public bool HasX => X.HasValue;
    public bool HasY => Y.HasValue;
    public bool HasZ => Z.HasValue;
    public int XOrZero => X ?? 0;
    public bool AllPresent => HasX && HasY && HasZ;

    public override string ToString() => AllPresent ? $"{X}, {Y}, {Z}" : "Null";
}
