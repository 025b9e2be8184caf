using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Fivelane.Engine;

public enum JsonKind { Absent, Null, Text, Number, Flag, List, Object }

/// <summary>
/// A piece of JSON that keeps its order. A missing member reads as <see cref="JsonKind.Absent"/>, so that long paths need no
/// test at every step; numbers keep the text they came in.
/// </summary>
public sealed class Json
{
    static readonly Json absent = new(JsonKind.Absent, ""), nothing = new(JsonKind.Null, "");
    static readonly JsonWriterOptions compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly List<(string Name, Json Value)> members = [];

    Json(JsonKind kind, string text) => (Kind, Text) = (kind, text);

    public JsonKind Kind { get; }

    /// <summary>A text, the digits of a number, "true" or "false"; empty for anything else.</summary>
    public string Text { get; }

    /// <summary>Neither absent nor null.</summary>
    public bool HasValue => Kind is not (JsonKind.Absent or JsonKind.Null);

    /// <summary>How many items or members there are.</summary>
    public int Count => members.Count;

    /// <summary>Items of a list, or the values of an object, in order.</summary>
    public IEnumerable<Json> Items => members.Select(m => m.Value);
    public IReadOnlyList<(string Name, Json Value)> Members => members;

    /// <summary>The member; the last one where a name comes twice.</summary>
    public Json this[string name]
    {
        get
        {
            for (int i = Kind == JsonKind.Object ? members.Count - 1 : -1; i >= 0; i--)
                if (members[i].Name == name) return members[i].Value;
            return absent;
        }
    }

    public Json this[int index] => index >= 0 && index < members.Count ? members[index].Value : absent;

    /// <summary>The number, where this is a whole one that fits; texts don't count.</summary>
    public int? Whole =>
        Kind == JsonKind.Number && int.TryParse(Text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int v) ? v : null;

    public static Json NewObject(params ReadOnlySpan<(string Name, Json Value)> members) => new Json(JsonKind.Object, "").With(members);

    public static Json NewList(IEnumerable<Json> items)
    {
        var list = new Json(JsonKind.List, "");
        foreach (var item in items) list.members.Add(("", item));
        return list;
    }

    /// <summary>Adds a member at the end of an object.</summary>
    public void Add(string name, Json value) => members.Add((name, value));

    public static implicit operator Json(string? text) => text is null ? nothing : new(JsonKind.Text, text);
    public static implicit operator Json(int number) => new(JsonKind.Number, number.ToString(CultureInfo.InvariantCulture));
    public static implicit operator Json(long number) => new(JsonKind.Number, number.ToString(CultureInfo.InvariantCulture));
    public static implicit operator Json(double number) =>
        new(JsonKind.Number, double.IsFinite(number) ? number.ToString(CultureInfo.InvariantCulture) : "0");
    public static implicit operator Json(float number) =>
        new(JsonKind.Number, float.IsFinite(number) ? number.ToString(CultureInfo.InvariantCulture) : "0");
    public static implicit operator Json(bool flag) => new(JsonKind.Flag, flag ? "true" : "false");

    /// <exception cref="FormatException">The text is not one whole piece of JSON.</exception>
    public static Json Parse(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            return From(document.RootElement);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException) // the latter for halves of letters
        {
            throw new FormatException(e.Message, e);
        }
    }

    /// <summary>Without blanks, members in the order they were added in.</summary>
    public override string ToString()
    {
        var bytes = new MemoryStream();
        using (var writer = new Utf8JsonWriter(bytes, compact)) Write(writer);
        return Encoding.UTF8.GetString(bytes.ToArray());
    }

    Json With(ReadOnlySpan<(string, Json)> more)
    {
        members.AddRange(more);
        return this;
    }

    static Json From(JsonElement element)
    {
        switch (element.ValueKind)
        {
            case JsonValueKind.Object:
                var made = NewObject();
                foreach (var member in element.EnumerateObject()) made.Add(member.Name, From(member.Value));
                return made;
            case JsonValueKind.Array: return NewList(element.EnumerateArray().Select(From));
            case JsonValueKind.String: return element.GetString();
            case JsonValueKind.Number: return new Json(JsonKind.Number, element.GetRawText());
            case JsonValueKind.True or JsonValueKind.False: return element.GetBoolean();
            default: return nothing;
        }
    }

    void Write(Utf8JsonWriter writer)
    {
        switch (Kind)
        {
            case JsonKind.Object:
                writer.WriteStartObject();
                foreach (var (name, value) in members)
                {
                    writer.WritePropertyName(name);
                    value.Write(writer);
                }
                writer.WriteEndObject();
                break;
            case JsonKind.List:
                writer.WriteStartArray();
                foreach (var (_, item) in members) item.Write(writer);
                writer.WriteEndArray();
                break;
            case JsonKind.Text: writer.WriteStringValue(Text); break;
            case JsonKind.Number or JsonKind.Flag: writer.WriteRawValue(Text); break;
            default: writer.WriteNullValue(); break;
        }
    }
}
