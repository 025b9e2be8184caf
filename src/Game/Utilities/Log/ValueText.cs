namespace Fivelane.Game;

/// <summary>How values are written in diagnostic lines and descriptions.</summary>
public static class ValueText
{
    /// <summary>Nothing for a missing value, floats with up to seven digits, directions with one decimal.</summary>
    public static string Of<T>(T value) => value switch
    {
        null => "",
        float f => f.ToString("G7"),
        Vector3 v => $"({v.X:0.0}, {v.Y:0.0}, {v.Z:0.0})",
        _ => value.ToString() ?? "",
    };

    /// <summary>The values one after the other, with a comma between them.</summary>
    public static string Join<T>(IEnumerable<T> values) => string.Join(", ", values.Select(Of));

    /// <summary>Two texts with a comma between them; the first may be missing.</summary>
    public static string JoinTwo(string? first, string second) => string.IsNullOrEmpty(first) ? second : $"{first}, {second}";
}
