using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.WebUtilities;

namespace Fivelane.Server;

/// <summary>Reads what strangers send. Whatever that may be, it is either what a game sends, or null.</summary>
static class Incoming
{
    const int MostDepth = 8;

    /// <summary>A form as games send it: one text of names and values.</summary>
    public static async Task<IFormCollection?> FormAsync(HttpRequest http)
    {
        if (http.ContentType?.StartsWith("application/x-www-form-urlencoded", StringComparison.OrdinalIgnoreCase) != true) return null;
        try { return new FormCollection(await new FormReader(http.Body).ReadFormAsync(http.HttpContext.RequestAborted)); }
        catch (Exception e) when (e is InvalidDataException or IOException) { return null; }
    }

    public static JsonElement? Object(string? text)
    {
        try
        {
            byte[] json = Encoding.UTF8.GetBytes(text ?? "");
            ReadTexts(json);
            using var data = JsonDocument.Parse(json, new JsonDocumentOptions { MaxDepth = MostDepth });
            return data.RootElement.ValueKind == JsonValueKind.Object ? data.RootElement.Clone() : null;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException) { return null; }
    }

    /// <summary>Half a letter, such as "\ud800", can be written but not read; it would throw wherever somebody asks for it.</summary>
    static void ReadTexts(ReadOnlySpan<byte> json)
    {
        for (var reader = new Utf8JsonReader(json); reader.Read();)
            if (reader.TokenType is JsonTokenType.String or JsonTokenType.PropertyName) reader.GetString();
    }
}
