using System.Globalization;

namespace Fivelane.Game;

/// <summary>Conversions of single values in generic code.</summary>
public static class TypeUtils
{
    /// <summary>
    /// Between whole numbers, floats, booleans and texts; floats go to the nearest whole number. Anything else converts only
    /// to itself, and what can't be converted throws.
    /// </summary>
    public static TTo Cast<TFrom, TTo>(TFrom value) => value switch
    {
        TTo same => same,
        null when !typeof(TTo).IsValueType => default!,
        null => throw new InvalidCastException($"Nothing can't become a {typeof(TTo).Name}"),
        float f when typeof(TTo) == typeof(string) => (TTo)(object)ValueText.Of(f),
        _ => (TTo)Convert.ChangeType(value, typeof(TTo), CultureInfo.InvariantCulture),
    };

    /// <summary>Numbers as they are, things of the scene by name; null and a log line for a type that has no text.</summary>
    public static string? ToText<T>(T value)
    {
        var type = typeof(T);
        if (type == typeof(string)) return value as string;
        if (type == typeof(float) || type == typeof(int) || type == typeof(TileCoord) || type == typeof(bool)) return ValueText.Of(value);
        if (type == typeof(Transform) || type == typeof(Component) || type == typeof(Texture))
            return (value as EngineObject).OrNull()?.Name ?? "null";
        Log.Message($"TYUT: ERROR: Attempt to convert a value of type '{ErrorStrings.TypeName<T>()}' to a string.   "
            + "However, this specific type of value has not yet been configured for ToString()");
        return null;
    }
}
