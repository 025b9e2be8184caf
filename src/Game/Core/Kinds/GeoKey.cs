namespace Fivelane.Game;

/// <summary>Names a pool of geometry by category and kind.</summary>
public readonly record struct GeoKey(PrefabType PrefabType, GeoType GeoType, bool IsNull = false)
{
    /// <summary>The key of a tile without geometry.</summary>
    public static readonly GeoKey Null = new(PrefabType.Null, GeoType.Null, true);

    public bool IsValid => !IsNull;

    public override string ToString() => IsNull ? "Null" : $"{PrefabType}.{GeoType}";
}
