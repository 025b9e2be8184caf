using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Fivelane.Engine;

/// <summary>A letter's drawing in its font, and how far it moves on, as a share of the text size.</summary>
readonly record struct Glyph(ushort Id, float Advance);

/// <summary>One font: its letters, their widths and the distances between pairs, worked out once for each.</summary>
sealed class Face
{
    static readonly Feature[] noLigatures = [Feature.Parse("-liga"), Feature.Parse("-clig")];

    readonly SKTypeface typeface;
    readonly SKFont units;
    readonly Font? pairs;
    readonly Dictionary<int, Glyph> glyphs = [];
    readonly Dictionary<long, float> kerning = [];

    /// <summary>How much thicker its lines are made, as a share of the text size.</summary>
    readonly float growth;

    /// <summary>Fonts of the system are set a little smaller and may have to be made bolder than they are.</summary>
    public Face(SKTypeface typeface, bool kerns, float size = 1, float growth = 0)
    {
        (this.typeface, Size, this.growth) = (typeface, size, growth);
        units = Sized(typeface.UnitsPerEm);
        CapitalHeight = units.Metrics.CapHeight / typeface.UnitsPerEm;
        if (!kerns) return;
        using var blob = typeface.OpenStream(out int index).ToHarfBuzzBlob();
        using var face = new HarfBuzzSharp.Face(blob, index) { UnitsPerEm = typeface.UnitsPerEm };
        pairs = new Font(face);
        pairs.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        pairs.SetFunctionsOpenType();
    }

    /// <summary>Letters are this much of the text size.</summary>
    public float Size { get; }
    public float CapitalHeight { get; }

    public bool Has(int letter) => units.ContainsGlyph(letter);

    public Glyph Find(int letter)
    {
        if (glyphs.TryGetValue(letter, out var known)) return known;
        ushort id = units.GetGlyph(letter);
        return glyphs[letter] = new Glyph(id, units.GetGlyphWidths([id])[0] / typeface.UnitsPerEm * Size);
    }

    /// <summary>What two letters that follow each other move closer together (or apart), as a share of the text size.</summary>
    public float Between(int first, int second)
    {
        if (pairs is null) return 0;
        long key = (long)first << 32 | (uint)second;
        if (kerning.TryGetValue(key, out float known)) return known;
        using var buffer = new Buffer();
        buffer.AddCodepoints([first, second]);
        buffer.GuessSegmentProperties();
        buffer.Direction = Direction.LeftToRight;
        pairs.Shape(buffer, noLigatures);
        float together = 0;
        foreach (var p in buffer.GlyphPositions) together += p.XAdvance;
        return kerning[key] = together / typeface.UnitsPerEm - Find(first).Advance - Find(second).Advance;
    }

    /// <summary>Joins the letters of a word that runs to the left. They come in the order in which they stand, from left to right.</summary>
    public IEnumerable<(Glyph Glyph, float Offset)> Join(int[] letters)
    {
        using var blob = typeface.OpenStream(out int index).ToHarfBuzzBlob();
        using var face = new HarfBuzzSharp.Face(blob, index) { UnitsPerEm = typeface.UnitsPerEm };
        using var font = new Font(face);
        font.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        font.SetFunctionsOpenType();
        using var buffer = new Buffer();
        buffer.AddCodepoints(letters);
        buffer.GuessSegmentProperties();
        buffer.Direction = Direction.RightToLeft;
        font.Shape(buffer);
        float unit = Size / typeface.UnitsPerEm;
        return [.. buffer.GlyphInfos.Zip(buffer.GlyphPositions, (g, p) => (new Glyph((ushort)g.Codepoint, p.XAdvance * unit), p.XOffset * unit))];
    }

    /// <summary>The letter's outline at a size in pixels, its baseline at 0; null for one without ink.</summary>
    public SKPath? Outline(ushort glyph, float pixels)
    {
        using var font = Sized(pixels * Size);
        var shape = font.GetGlyphPath(glyph);
        if (growth == 0 || shape is null) return shape;
        using var pen = new SKPaint { Style = SKPaintStyle.StrokeAndFill, StrokeWidth = growth * pixels, StrokeJoin = SKStrokeJoin.Round };
        using (shape) return pen.GetFillPath(shape);
    }

    SKFont Sized(float size) => new(typeface, size)
    {
        Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true,
    };
}
