using SkiaSharp;

namespace Fivelane.Engine;

/// <summary>
/// The faces that texts are set in. Open Sans comes with the package and covers Latin and Cyrillic letters; for every letter
/// that it lacks the system is asked for a font.
/// </summary>
static class Fonts
{
    /// <summary>Fonts of other scripts look larger at the same size.</summary>
    const float SystemSize = 0.92f;

    /// <summary>Many systems have Chinese letters in one weight only, which looks pale beside the game's own.</summary>
    const float GrowthPerWeight = 0.05f / 400;

    static readonly Dictionary<(FontWeight, bool), Face> own = [];
    static readonly Dictionary<(int Letter, FontWeight, string Language), Face> found = [];
    static readonly Dictionary<(string Family, int Weight, FontWeight), Face> system = [];
    static readonly Dictionary<(FontWeight, string Language), Face> latest = [];
    static bool told;

    /// <summary>
    /// The language of the texts, by which the system chooses between fonts with the same letters. Of Chinese it knows regions only.
    /// </summary>
    public static string Language { get; set; } = "en";

    /// <summary>The game's own face, in its usual width or a narrower one.</summary>
    public static Face Own(FontWeight weight, bool narrow)
    {
        if (own.TryGetValue((weight, narrow), out var face)) return face;
        string path = $"Fonts/OpenSans{(narrow ? "_SemiCondensed" : "")}-{weight}";
        var file = Assets.Load<DataAsset>(path);
        if (file is null) EngineLog.Error($"The font \"{path}\" is missing; texts are set in one of the system's");
        var typeface = file is null ? SKTypeface.Default : SKTypeface.FromStream(new MemoryStream(file.Bytes));
        return own[(weight, narrow)] = new Face(typeface, kerns: true);
    }

    /// <summary>The face to set one letter in.</summary>
    public static Face For(int letter, FontWeight weight, bool narrow)
    {
        var face = Own(weight, narrow);
        return letter < 0x80 || face.Has(letter) ? face : OfSystem(letter, weight) ?? face;
    }

    static Face? OfSystem(int letter, FontWeight weight)
    {
        if (found.TryGetValue((letter, weight, Language), out var known)) return known;
        // Searching takes half a millisecond a letter; most letters of a text are in the font that had the one before.
        if (latest.TryGetValue((weight, Language), out var last) && last.Has(letter)) return found[(letter, weight, Language)] = last;
        var match = SKFontManager.Default.MatchCharacter(null, new SKFontStyle((int)weight, 5, SKFontStyleSlant.Upright), [Language], letter);
        if (match is null)
        {
            if (!told) EngineLog.Warning($"No font of this system has the letter U+{letter:X4}; texts in its script show boxes");
            told = true;
            return null;
        }
        if (!system.TryGetValue((match.FamilyName, match.FontWeight, weight), out var face))
        {
            float growth = Math.Max(0, (int)weight - match.FontWeight) * GrowthPerWeight;
            system[(match.FamilyName, match.FontWeight, weight)] = face = new Face(match, kerns: false, SystemSize, growth);
        }
        return found[(letter, weight, Language)] = latest[(weight, Language)] = face;
    }
}
