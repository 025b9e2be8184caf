using System.Globalization;

namespace Fivelane.Content;

/// <summary>What something looks like: the generator that draws it and what that is told, as <c>key=value</c> or single words.</summary>
sealed class Look(string name, string shape, Dictionary<string, string> options)
{
    readonly HashSet<string> asked = [];

    public string Name => name;
    public string Shape => shape;

    /// <summary>Options that nobody asked for: written wrongly, or unknown to the generator.</summary>
    public IEnumerable<string> Unused => options.Keys.Except(asked);

    public bool Has(string word) => Take(word) is not null;

    public string Text(string key, string otherwise = "") => Take(key) ?? otherwise;

    public float Number(string key, float otherwise) => Take(key) is { } text ? ReadNumber(text) : otherwise;

    public int Count(string key, int otherwise) => (int)Number(key, otherwise);

    public T Choice<T>(string key, T otherwise = default) where T : struct, Enum =>
        Take(key) is not { } text ? otherwise
        : Enum.TryParse(text, ignoreCase: true, out T value) ? value
        : throw new FormatException($"\"{text}\" is no {key}; there are {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}");

    public static float ReadNumber(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float value) ? value : throw new FormatException($"\"{text}\" is no number");

    string? Take(string key)
    {
        asked.Add(key);
        return options.GetValueOrDefault(key);
    }
}
