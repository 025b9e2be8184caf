using System.Diagnostics.CodeAnalysis;

namespace Fivelane.Engine;

/// <summary>
/// Everything that can be destroyed while somebody still holds a reference: scene objects, components, assets.
/// A destroyed object equals null from that moment on. <c>is null</c>, <c>?.</c> and <c>??</c> do not see this;
/// compare with <c>==</c> or ask <see cref="EngineObjectExtensions.Exists"/>.
/// </summary>
public abstract class EngineObject
{
    public virtual string Name { get; set; } = "";

    internal bool IsDestroyed { get; private protected set; }

    public static bool operator ==(EngineObject? a, EngineObject? b)
    {
        bool missingA = a is null || a.IsDestroyed, missingB = b is null || b.IsDestroyed;
        return missingA || missingB ? missingA && missingB : ReferenceEquals(a, b);
    }

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    // Identity, so that lists and dictionaries still find an object that was destroyed.
    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);
    public sealed override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    public override string ToString() => IsDestroyed ? "null" : $"{Name} ({GetType().Name})";

    /// <summary>Frees what the object holds; it reads as missing at once.</summary>
    public virtual void Release() => IsDestroyed = true;
}

public static class EngineObjectExtensions
{
    /// <summary>Neither null nor destroyed; works in generic code too, where == would only compare references.</summary>
    public static bool Exists([NotNullWhen(true)] this EngineObject? o) => o is not null && !o.IsDestroyed;

    /// <summary>The object itself, or null when it is destroyed: makes <c>?.</c> and <c>??</c> safe.</summary>
    public static T? OrNull<T>(this T? o) where T : EngineObject => o.Exists() ? o : null;
}
