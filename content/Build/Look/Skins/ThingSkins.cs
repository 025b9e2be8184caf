using static Fivelane.Content.Skin;

namespace Fivelane.Content;

/// <summary>Balls that are machines, waters and worlds.</summary>
static class ThingSkins
{
    public static Color Machine(Vector3 d)
    {
        var at = new Vector2(d.X, d.Z);
        float off = at.Length(), around = MathF.Atan2(d.Z, d.X), joint = MathF.Min(MathF.Abs(d.X), MathF.Min(MathF.Abs(d.Z), MathF.Abs(d.Y)));
        float gear = off - 0.33f - 0.075f * Math.Clamp(4 * MathF.Cos(around * 8), -1, 1);
        float rivet = Oval(new Vector2(MathF.Abs(d.X), MathF.Abs(d.Z)) - new Vector2(0.56f), 0.06f);
        return Ink(0xb4bfda).With(0x8e9abd, MathF.Abs(MathF.Abs(d.Y) - 0.42f) - 0.02f, 0.6f).With(0x333b63, MathF.Max(joint - 0.035f, 0.5f - off)).With(0xffffff, rivet)
            .With(0x333b63, off - 0.56f).With(0xffd45a, gear).With(0xc98a24, MathF.Abs(off - 0.2f) - 0.02f).With(0x333b63, off - 0.12f);
    }

    public static Color Snow(Vector3 d)
    {
        float off = MathF.Sqrt(d.X * d.X + d.Z * d.Z), sector = MathF.PI / 3;
        float turn = MathF.Abs(Repeat(MathF.Atan2(d.X, d.Z) + sector / 2, sector) - sector / 2);
        var arm = new Vector2(MathF.Sin(turn), MathF.Cos(turn)) * off;
        float flake = Stroke(arm, Vector2.Zero, new(0, 0.66f), 0.038f);
        foreach (float up in (ReadOnlySpan<float>)[0.24f, 0.42f]) flake = MathF.Min(flake, Stroke(arm, new(0, up), new(0.14f, up + 0.13f), 0.032f));
        float drift = 0.5f + 0.5f * MathF.Sin(d.X * 5 + 3 * MathF.Sin(d.Y * 4 + d.Z * 3));
        return Color.Lerp(Ink(0xffffff), Ink(0xdfeaff), drift * 0.7f).With(0x66b4f2, flake);
    }

    /// <summary>A loudspeaker in front and one behind.</summary>
    public static Color Speaker(Vector3 d, uint body, uint ring, uint middle)
    {
        float off = MathF.Sqrt(d.X * d.X + d.Z * d.Z);
        return Ink(body).With(0x2a1760, MathF.Abs(d.Y) - 0.05f).With(0x2a1760, off - 0.66f).With(ring, off - 0.55f).With(0x2a1760, MathF.Abs(off - 0.42f) - 0.012f, 0.5f)
            .With(0x2a1760, off - 0.31f).With(middle, off - 0.15f);
    }

    /// <summary>Clouds in bands.</summary>
    public static Color Planet(Vector3 d, uint light, uint body, uint dark)
    {
        float around = MathF.Atan2(d.Y, d.X), wave = d.Z + 0.05f * MathF.Sin(3 * around) * (1 - d.Z * d.Z) + 0.03f * MathF.Sin(7 * around + 2) * (1 - d.Z * d.Z);
        float storm = Oval(new(Repeat(around + 0.4f, MathF.Tau) - 5, (d.Z + 0.28f) * 1.2f), 0.3f, 0.12f);
        return Ink(body).With(light, MathF.Abs(wave - 0.3f) - 0.1f, 0.7f).With(dark, MathF.Abs(wave + 0.28f) - 0.13f, 0.55f).With(light, MathF.Abs(wave + 0.62f) - 0.05f, 0.5f)
            .With(dark, 0.72f - wave, 0.4f).With(light, storm, 0.9f).With(body, storm + 0.06f);
    }

    /// <summary>A warm heart in a ring of armour, in front and behind.</summary>
    public static Color Guard(Vector3 d)
    {
        float off = MathF.Sqrt(d.X * d.X + d.Z * d.Z), bow = d.Z - 0.62f * d.X + 0.5f * d.X * d.X - 0.03f;
        return Ink(0x3aa9f2).With(0x2274c9, MathF.Abs(d.Y) - 0.1f).With(0xc9f3ff, MathF.Abs(off - 0.76f) - 0.045f).With(0x7a2030, off - 0.6f).With(0xff8a45, off - 0.51f)
            .With(0xffffff, MathF.Max(MathF.Abs(bow) - 0.09f, off - 0.51f));
    }

    /// <summary>Two seas below the sky; the waves run around it.</summary>
    public static Color Tides(Vector3 d)
    {
        float around = MathF.Atan2(d.Y, d.X), calm = 1 - d.Z * d.Z;
        float near = d.Z - 0.12f - 0.13f * MathF.Sin(3 * around) * calm, far = d.Z + 0.42f - 0.1f * MathF.Sin(3 * around + 1.6f) * calm;
        return Ink(0x83dcfc).With(0xffffff, near - 0.07f).With(0x2583e4, near + 0.06f).With(0x7fc0ff, far - 0.025f).With(0x1557b4, far);
    }

    static float Repeat(float value, float length) => value - MathF.Floor(value / length) * length;
}
