using SkiaSharp;
using static Fivelane.Content.SheetPattern;

namespace Fivelane.Content;

/// <summary>The land far below the path as a bird sees it. What leaves the sheet on one side comes back on the other.</summary>
sealed class LandPattern(SKCanvas canvas, int seed)
{
    public static readonly Dictionary<string, Action<LandPattern>> Lands = new()
    {
        ["city"] = static l => l.City(),
        ["fields"] = static l => l.Fields(),
        ["dunes"] = static l => l.Dunes(),
        ["isles"] = static l => l.Isles(),
        ["floes"] = static l => l.Floes(),
        ["grove"] = static l => l.Grove(),
        ["canals"] = static l => l.Canals(),
        ["arena"] = static l => l.Arena(),
        ["rings"] = static l => l.Rings(),
        ["water"] = static l => l.Water(),
        ["roofs"] = static l => l.Roofs(),
        ["graves"] = static l => l.Graves(),
    };

    readonly Random random = new(seed);

    /// <summary>The pattern as a PNG file, always the same.</summary>
    public static byte[] Paint(string land) => SheetPattern.Paint(c => Lands[land](new LandPattern(c, seed: 11)));

    float Between(float low, float high) => low + (high - low) * random.NextSingle();

    /// <summary>Terraces on a loose grid, each step lighter and with its shadow, and lit squares between them.</summary>
    void City()
    {
        foreach (var (x, y) in Places(5, 12))
        {
            if (random.NextSingle() < 0.2f) continue;
            float width = Between(26, 44), height = Between(26, 44), light = Between(0.15f, 0.45f);
            for (int step = 0, steps = random.Next(1, 4); step < steps; step++)
            {
                float inset = step * 7;
                var roof = SKRect.Create(x + inset, y + inset, width - 2 * inset, height - 2 * inset);
                if (roof.Width < 8 || roof.Height < 8) break;
                Draw(c => c.DrawRoundRect(OffsetBy(roof, 5), 3, 3, Shadow));
                Draw(c => c.DrawRoundRect(roof, 3, 3, Fill(light + step * 0.22f)));
            }
        }
        Lights(40);
    }

    /// <summary>Ploughed strips in all directions.</summary>
    void Fields()
    {
        foreach (var (x, y) in Places(4, 6))
        {
            var field = SKRect.Create(x, y, Between(44, 56), Between(44, 56));
            float light = Between(0.1f, 0.5f);
            bool across = random.Next(2) == 0;
            Draw(c => c.DrawRoundRect(field, 4, 4, Fill(light)));
            using var furrow = Ink.Line(Ink.Dark.Share(0.1f), 5);
            for (float at = 9; at < 44; at += 11)
                Draw(c =>
                {
                    if (across) c.DrawLine(field.Left + 5, field.Top + at, field.Right - 5, field.Top + at, furrow);
                    else c.DrawLine(field.Left + at, field.Top + 5, field.Left + at, field.Bottom - 5, furrow);
                });
        }
        Lights(14);
    }

    /// <summary>Crests that the wind drew, lit from one side.</summary>
    void Dunes()
    {
        for (int row = 0; row < 8; row++)
        {
            float y = row * 32, phase = Between(0, MathF.Tau), height = Between(6, 11);
            int waves = random.Next(2, 5);
            using var crest = Path(
                [.. Enumerable.Range(-2, 36).Select(i => new Vector2(i * 8, y + height * MathF.Sin(phase + i * 8 * MathF.Tau * waves / Size)))]);
            using var light = Ink.Line(Ink.Light.Share(0.5f), 7);
            using var shade = Ink.Line(Ink.Dark.Share(0.14f), 9);
            DrawDown(c =>
            {
                c.Translate(0, 7);
                c.DrawPath(crest, shade);
            });
            DrawDown(c => c.DrawPath(crest, light));
        }
    }

    /// <summary>Islands with shallow water around them.</summary>
    void Isles()
    {
        foreach (var (x, y) in Places(4, 22))
        {
            if (random.NextSingle() < 0.25f) continue;
            float size = Between(12, 25);
            using var outline = Blob(x + 24, y + 24, size);
            foreach (var (scale, light) in (ReadOnlySpan<(float, float)>)[(1.35f, 0.14f), (1, 0.42f), (0.6f, 0.62f)])
            {
                Draw(c =>
                {
                    c.Scale(scale, scale, x + 24, y + 24);
                    c.DrawPath(outline, Fill(light));
                });
            }
        }
        Lights(26);
    }

    /// <summary>Slabs of ice with cracks between them.</summary>
    void Floes()
    {
        foreach (var (x, y) in Places(4, 10))
        {
            float light = Between(0.2f, 0.6f);
            using var slab = Blob(x + 27, y + 27, Between(26, 33), corners: random.Next(5, 8), angular: true);
            Draw(c =>
            {
                c.Translate(4, 4);
                c.DrawPath(slab, Shadow);
            });
            Draw(c => c.DrawPath(slab, Fill(light)));
        }
    }

    /// <summary>Crowns of trees.</summary>
    void Grove()
    {
        foreach (var (x, y) in Places(8, 16))
        {
            float size = Between(9, 17), light = Between(0.12f, 0.5f);
            Draw(c => c.DrawCircle(x + 4, y + 4, size, Shadow));
            Draw(c => c.DrawCircle(x, y, size, Fill(light)));
            Draw(c => c.DrawCircle(x - size * 0.25f, y - size * 0.25f, size * 0.5f, Fill(light + 0.2f)));
        }
        Lights(18);
    }

    /// <summary>Straight lines with corners and knots, as in a machine.</summary>
    void Canals()
    {
        using var line = Ink.Line(Ink.Light.Share(0.45f), 6);
        using var bed = Ink.Line(Ink.Dark.Share(0.12f), 14);
        for (int i = 0; i < 12; i++)
        {
            float x = random.Next(16) * 16, y = random.Next(16) * 16, first = random.Next(3, 8) * 16,
                second = random.Next(2, 6) * 16 * (random.Next(2) * 2 - 1);
            float slant = MathF.Abs(second) / 2;
            using var way = Path(new(x, y), new(x + first, y), new(x + first + slant, y + second / 2), new(x + first + slant, y + second));
            Draw(c => c.DrawPath(way, bed));
            Draw(c => c.DrawPath(way, line));
            Draw(c => c.DrawCircle(x, y, 7, Fill(0.6f)));
        }
        Lights(30);
    }

    /// <summary>Rows of seats with aisles between them, and people who wave lights.</summary>
    void Arena()
    {
        for (int row = 0; row < 8; row++)
        {
            float y = row * 32;
            Draw(c => c.DrawRect(0, y + 20, Size, 8, Ink.Fill(Ink.Dark.Share(0.16f))));
            for (int seat = 0; seat < 12; seat++)
            {
                if (seat % 6 == 5) continue;
                float light = Between(0.10f, 0.5f), x = seat * (Size / 12f);
                Draw(c => c.DrawRoundRect(x + 3, y + 4, 15, 14, 4, 4, Fill(light)));
            }
        }
        Lights(34);
    }

    /// <summary>Round tents and rings of sawdust from above.</summary>
    void Rings()
    {
        foreach (var (x, y, r) in (ReadOnlySpan<(float, float, float)>)[(66, 70, 56), (190, 52, 38), (184, 176, 58), (52, 196, 40)])
        {
            Draw(c => c.DrawCircle(x + 5, y + 6, r, Shadow));
            for (int i = 0; i < 12; i++)
            {
                float turn = i * 30;
                Draw(c => c.DrawArc(new(x - r, y - r, x + r, y + r), turn, 30, true, Fill(turn % 60 == 0 ? 0.5f : 0.12f)));
            }
            Draw(c => c.DrawCircle(x, y, r * 0.16f, Fill(0.8f)));
        }
        Lights(44);
    }

    /// <summary>Still water with the light of far lamps on it.</summary>
    void Water()
    {
        for (int i = 0; i < 46; i++)
        {
            float x = Between(0, Size), y = Between(0, Size), length = Between(14, 52), light = Between(0.08f, 0.34f);
            using var wave = Ink.Line(Ink.Light.Share(light), 5);
            Draw(c => c.DrawLine(x, y, x + length, y, wave));
        }
        using var lamp = Ink.Line(Ink.Mark.Share(0.6f), 4);
        for (int i = 0; i < 9; i++)
        {
            float x = Between(0, Size), y = Between(0, Size);
            for (int k = 0; k < 4; k++) Draw(c => c.DrawLine(x - 9 + k * 2, y + k * 10, x + 9 - k * 2, y + k * 10, lamp));
        }
    }

    /// <summary>Gabled houses along lanes, one half of each roof in the light.</summary>
    void Roofs()
    {
        for (int i = 0; i < 16; i++)
        {
            float x = i % 4 * 64 + Between(3, 9), y = i / 4 * 64 + Between(3, 9),
                width = Between(40, 50), height = Between(40, 50), light = Between(0.2f, 0.45f);
            bool across = random.Next(2) == 0;
            Draw(c => c.DrawRect(x + 5, y + 6, width, height, Shadow));
            Draw(c => c.DrawRect(x, y, width, height, Fill(light * 0.45f)));
            Draw(c => c.DrawRect(x, y, across ? width : width / 2, across ? height / 2 : height, Fill(light + 0.15f)));
            float smoke = Between(0.2f, 0.7f);
            Draw(c => c.DrawRect(x + width * smoke, y + height * 0.3f, 8, 8, Fill(0.8f)));
        }
        Lights(36);
    }

    /// <summary>Rows of stones between trees.</summary>
    void Graves()
    {
        foreach (var (x, y) in Places(7, 10))
        {
            float light = Between(0.2f, 0.55f), lean = Between(-14, 14);
            if (random.NextSingle() < 0.22f)
            {
                Draw(c => c.DrawCircle(x + 12, y + 12, 17, Fill(0.12f)));
                Draw(c => c.DrawCircle(x + 8, y + 8, 8, Fill(0.3f)));
                continue;
            }
            Draw(c =>
            {
                c.RotateDegrees(lean, x + 9, y + 12);
                c.DrawRect(x + 5, y + 6, 16, 24, Shadow);
                c.DrawRoundRect(x, y, 16, 24, 8, 8, Fill(light));
            });
        }
        Lights(16);
    }

    void Lights(int count)
    {
        using var light = Ink.Fill(Ink.Mark.Share(0.9f));
        for (int i = 0; i < count; i++)
        {
            float x = Between(0, Size), y = Between(0, Size), r = Between(1.6f, 2.6f);
            Draw(c => c.DrawCircle(x, y, r, light));
        }
    }

    /// <summary>Places on a grid, each moved by up to so much.</summary>
    IEnumerable<(float X, float Y)> Places(int across, float loose)
    {
        for (int i = 0; i < across * across; i++)
            yield return (i % across * (Size / (float)across) + Between(0, loose), i / across * (Size / (float)across) + Between(0, loose));
    }

    /// <summary>A shape around a place, with round or with sharp corners.</summary>
    SKPath Blob(float x, float y, float size, int corners = 7, bool angular = false)
    {
        float turn = Between(0, MathF.Tau);
        var points = new Vector2[corners];
        for (int i = 0; i < corners; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * MathF.Tau / corners);
            points[i] = new Vector2(x, y) + new Vector2(cos, sin) * (size * Between(0.8f, 1.1f));
        }
        if (angular) return Path([.. points, points[0]]);
        // The corners only draw the outline towards them; it runs from one side's middle to the next.
        var bends = points.Select((p, i) => $"Q{Text(p)} {Text((p + points[(i + 1) % corners]) / 2)}");
        return SKPath.ParseSvgPathData($"M{Text((points[^1] + points[0]) / 2)} {string.Join(' ', bends)} Z");
    }

    static SKPath Path(params Vector2[] points) => SKPath.ParseSvgPathData("M" + string.Join(" L", points.Select(Text)));
    static string Text(Vector2 p) => $"{p.X},{p.Y}";

    static SKPaint Shadow => Ink.Fill(Ink.Dark.Share(0.13f));
    static SKPaint Fill(float light) => Ink.Fill(Ink.Light.Share(MathF.Min(light, 1)));

    static SKRect OffsetBy(SKRect r, float by) => new(r.Left + by, r.Top + by, r.Right + by, r.Bottom + by);

    /// <summary>Nine times, so that it goes on beyond every border.</summary>
    void Draw(Action<SKCanvas> draw)
    {
        for (int i = 0; i < 9; i++) At((i % 3 - 1) * Size, (i / 3 - 1) * Size, draw);
    }

    /// <summary>For what goes on to both sides by itself.</summary>
    void DrawDown(Action<SKCanvas> draw)
    {
        for (int i = -1; i < 2; i++) At(0, i * Size, draw);
    }

    void At(float x, float y, Action<SKCanvas> draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        draw(canvas);
        canvas.Restore();
    }
}
