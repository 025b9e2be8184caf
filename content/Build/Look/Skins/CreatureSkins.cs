using static Fivelane.Content.Skin;

namespace Fivelane.Content;

/// <summary>Balls with a face, or at least an eye.</summary>
static class CreatureSkins
{
    public static Color Eye(Vector3 d)
    {
        float off = MathF.Acos(Math.Clamp(-d.Y, -1, 1)), around = MathF.Atan2(d.Z, d.X);
        float vein = MathF.Abs(MathF.Sin(around * 3.5f + 0.35f * MathF.Sin(off * 8))) * MathF.Sin(off) * 0.28f;
        float ray = 0.5f + 0.5f * MathF.Sin(around * 22);
        var gleam = new Vector2(d.X + 0.17f, d.Z - 0.19f);
        return Ink(0xf3f6ff).With(0xff8fa6, MathF.Max(vein - 0.02f, 0.95f - off), 0.75f)
            .With(0x0b5560, off - 0.68f).With(0x35e0c6, off - 0.6f).With(0x12a09c, off - 0.6f, 0.25f + 0.35f * ray).With(0x0f1c33, off - 0.3f)
            .With(0xffffff, Oval(gleam, 0.1f).InFront(d));
    }

    public static Color Mummy(Vector3 d) => Wrapped(d, 0xf0dfb2, 0xdcc592, 0x86683a).With(0x33241a, Slit(d)).With(0x86ffe6, Eyes(d, 0.095f));

    /// <summary>Its eyes have gone out.</summary>
    public static Color DullMummy(Vector3 d) => Wrapped(d, 0xbdb6a4, 0xa79f8b, 0x605a4c).With(0x26211f, Slit(d)).With(0x575267, Eyes(d, 0.06f));

    static Color Wrapped(Vector3 d, uint light, uint dark, uint edge)
    {
        float row = (d.Z + 0.2f * d.X + 0.07f * MathF.Sin(3 * MathF.Atan2(d.Y, d.X)) * (1 - d.Z * d.Z)) * 4.2f + 0.4f, within = row - MathF.Floor(row);
        float tail = Stroke(new(d.X, d.Z), new(0.1f, -0.3f), new(0.32f, -0.72f), 0.02f).InFront(d);
        return Ink(((int)MathF.Floor(row) & 1) == 0 ? light : dark).With(edge, MathF.Min(within / 4.2f - 0.03f, tail));
    }

    static float Slit(Vector3 d) => MathF.Max(MathF.Abs(d.Z - 0.12f - 0.08f * d.X) - 0.17f, d.Y + 0.1f);

    static float Eyes(Vector3 d, float half) => Oval(new(MathF.Abs(d.X) - 0.27f, d.Z - 0.12f - 0.08f * d.X), half).InFront(d);

    public static Color Clown(Vector3 d) => Painted(d, 0xf5f7ff, 0xa67bff);

    public static Color BrokenClown(Vector3 d)
    {
        float crack = 1;
        var at = new Vector2(d.X, d.Z);
        for (int i = 0; i + 1 < cracks.Length; i++)
            if (cracks[i + 1].X < 9 && cracks[i].X < 9) crack = MathF.Min(crack, Stroke(at, cracks[i], cracks[i + 1], 0.022f));
        return Painted(d, 0xb9bccd, 0x7d6f9c).With(0x23203a, crack);
    }

    static readonly Vector2 gap = new(9);
    static readonly Vector2[] cracks =
        [new(-0.1f, 1), new(0.06f, 0.72f), new(-0.08f, 0.5f), new(0.12f, 0.22f), new(0, -0.02f), new(0.2f, -0.22f), gap, new(0.12f, 0.22f), new(0.42f, 0.1f), new(0.6f, 0.28f), new(1, 0.2f), gap, new(-0.08f, 0.5f), new(-0.4f, 0.62f), new(-0.72f, 0.5f), gap, new(-0.2f, -1), new(-0.32f, -0.7f), new(-0.14f, -0.5f)];

    static Color Painted(Vector3 d, uint face, uint paint)
    {
        var at = new Vector2(MathF.Abs(d.X), d.Z);
        var eye = at - new Vector2(0.37f, 0.3f);
        float smile = MathF.Max(Oval(new(d.X, d.Z + 0.28f), 0.62f, 0.42f), -Oval(new(d.X, d.Z + 0.06f), 0.72f, 0.34f));
        float teeth = MathF.Max(Oval(new(d.X, d.Z + 0.26f), 0.5f, 0.32f), -Oval(new(d.X, d.Z + 0.06f), 0.66f, 0.39f));
        var dot = new Vector2(MathF.Abs(d.X) - 0.36f, MathF.Abs(d.Z) - 0.36f);
        return Ink(face).With(0xff74ac, Oval(dot, 0.15f).InFront(d, behind: true)).With(0xffd45a, Oval(new(d.X, d.Z), 0.2f).InFront(d, behind: true)).With(paint, MathF.Min(Box(eye, 0.075f, 0.27f), Box(eye, 0.25f, 0.075f)).InFront(d)).With(0x2a2d52, Oval(eye, 0.115f).InFront(d))
            .With(0xffffff, Oval(eye - new Vector2(0.03f, 0.04f), 0.035f).InFront(d)).With(0x8f1440, smile.InFront(d)).With(0xffffff, teeth.InFront(d));
    }

    public static Color Pumpkin(Vector3 d)
    {
        float around = MathF.Atan2(d.Y, d.X) + MathF.PI / 2, rib = MathF.Abs(MathF.Sin(around * 4.5f)) * MathF.Sqrt(1 - d.Z * d.Z);
        var at = new Vector2(MathF.Abs(d.X), d.Z);
        float eye = MathF.Max(MathF.Max(0.14f - d.Z, (at.X - 0.36f) * 0.86f + (d.Z - 0.14f) * 0.5f - 0.2f), -(at.X - 0.36f) * 0.86f + (d.Z - 0.14f) * 0.5f - 0.2f);
        float nose = MathF.Max(-0.1f - d.Z, at.X * 0.86f + d.Z * 0.5f - 0.03f);
        float mouth = MathF.Max(Oval(new(d.X, d.Z + 0.24f), 0.68f, 0.44f), -Oval(new(d.X, d.Z - 0.02f), 0.86f, 0.34f));
        foreach (float tooth in (ReadOnlySpan<float>)[-0.3f, 0.02f, 0.3f]) mouth = MathF.Max(mouth, -Box(new(d.X - tooth, d.Z + (tooth is 0.02f ? 0.66f : 0.36f)), 0.075f, 0.11f));
        float carved = MathF.Min(eye, MathF.Min(nose, mouth)).InFront(d);
        return Ink(0xff9f3f).With(0xf07f26, rib - 0.5f, 0.5f).With(0xb34a15, rib - 0.16f, 0.9f).With(0x6b2410, carved - 0.035f).With(0xffe66b, carved);
    }
}
