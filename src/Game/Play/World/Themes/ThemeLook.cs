namespace Fivelane.Game;

/// <summary>
/// All colours of a run that a palette doesn't name, worked out from those it does. Four sentences hold in every theme: pale and flat is safe;
/// black with a burning edge kills; what floats and glows is yours; a flat plate in a strong colour with a white sign does something to you.
/// </summary>
public sealed class ThemeLook
{
    /// <summary>Hues that an edge may burn in: violet, ember, ice, rose and acid. On white the others would glare.</summary>
    const float Violet = 295, Ember = 35, Ice = 212, Rose = 8, Acid = 122;

    readonly Tone backdrop, fog;

    public ThemeLook(ColorTheme theme)
    {
        Theme = theme;
        (backdrop, fog) = (Tone.Of(theme.BackdropColor), Tone.Of(theme.FogColor));
        IsWhite = backdrop.Light > 0.93f;
        IsNight = backdrop.Light < 0.45f;
        IsDay = !IsWhite && backdrop.Light > 0.5f;

        // The path takes the fog's hue, washed out; against white it steps down to a middle tone.
        Path = IsWhite ? Fog(0.81f, 0.085f, -6) : IsNight ? Fog(0.915f, 0.050f, 8) : Fog(0.945f, 0.036f, 28);
        Rim = IsWhite ? Fog(0.97f, 0.02f) : Fog(0.995f, 0.012f, 40);
        Wall = IsWhite ? Fog(0.66f, 0.12f) : backdrop.With(IsDay ? -0.27f : 0.07f, 1.05f, 12).ToColor();
        Trim = IsWhite ? Fog(0.50f, 0.13f) : Fog(0.72f, 0.15f);

        SkyLow = IsWhite ? Fog(0.935f, 0.022f) : backdrop.With(-0.07f, 1.05f, 10).ToColor();
        SkyHigh = IsWhite ? theme.BackdropColor : backdrop.With(0.04f, 0.95f, IsDay ? -6 : 10).ToColor();
        var horizon = IsWhite ? Color.White : backdrop.With(0.12f, 0.75f, IsDay ? -12 : 16).ToColor();
        SkyGlow = Beyond(SkyHigh, horizon);
        Dust = Color.Lerp(Rim, horizon, 0.5f);
        Streak = IsWhite ? Fog(0.62f, 0.12f) : Color.White;
        Scenery = IsWhite ? Fog(0.80f, 0.085f) : backdrop.With(IsDay ? -0.16f : 0.17f, 0.95f, 8).ToColor();
        Cornice = Paler(Scenery, 0.45f);
        Roof = Paler(Scenery, IsWhite ? 0.65f : IsDay ? 0.35f : 0.12f);
        Land = IsWhite ? Fog(0.86f, 0.05f) : Tone.Of(SkyLow).With(IsDay ? -0.05f : -0.02f).ToColor();
        Window = IsWhite ? Color.White : IsDay ? Paler(SkyHigh, 0.6f) : Paler(theme.FogColor, 0.3f);

        float edge = EdgeHue();
        float body = edge switch { Ice => 262, Ember => 10, Acid => 165, _ => edge - 12 };
        Danger = new Tone(0.24f, 0.085f, body).ToColor();
        DangerTop = new Tone(0.37f, 0.125f, body).ToColor();
        Edge = new Tone(edge switch { Ice => 0.90f, Acid => 0.88f, Ember => 0.70f, _ => 0.64f },
            edge switch { Ice => 0.12f, Acid => 0.24f, _ => 0.25f }, edge).ToColor();

        Shadow = ThemeColor.Darken(Color.Lerp(Wall, Danger, 0.45f), 0.25f);

        Power = Color.Lerp(theme.EnergyColor, theme.EnergyLowColor, 0.25f);
        PaneLight = Paler(Power, 0.12f);
        Plate = new Tone(IsWhite ? 0.60f : 0.68f, 0.17f, Tone.Of(Color.Lerp(theme.EnergyColor, theme.EnergyLowColor, 0.5f)).Hue).ToColor();

        var pickup = Tone.Of(Color.Lerp(theme.PickupColorD, theme.PickupColorR, 0.5f));
        OtherPlate = new Tone(IsWhite ? 0.44f : 0.52f, 0.19f, OtherHue(Tone.Of(Plate).Hue, pickup.Hue, edge)).ToColor();
        GemLit = IsWhite ? Paler(theme.PickupColorR, 0.38f) : new Tone(0.68f, pickup.Chroma * 1.1f, pickup.Hue).ToColor();
        GemDeep = IsWhite ? Tone.Of(theme.PickupColorD).With(-0.10f, 1.15f).ToColor() : new Tone(0.42f, pickup.Chroma * 1.1f, pickup.Hue).ToColor();
        Halo = IsWhite ? Paler(theme.PickupColorR, 0.4f) : theme.PickupColorR;

        var ball = Tone.Of(theme.BallColor);
        Ball = new Tone(MathF.Max(ball.Light, MathF.Min(ball.Light + 0.13f, 0.60f)), ball.Chroma * 1.25f, ball.Hue).ToColor();

        Shade = IsWhite ? new(0.66f, 0.70f, 0.78f) : ThemeColor.Darken(Color.Lerp(new(0.55f, 0.55f, 0.55f), theme.BackdropColor, 0.28f), 0.08f);
        Sheen = ThemeColor.Darken(Paler(theme.FogColor, 0.55f), 0.78f);
    }

    public ColorTheme Theme { get; }

    /// <summary>The mood, by the backdrop's lightness. At dusk it is none of them.</summary>
    public bool IsWhite { get; }
    public bool IsDay { get; }
    public bool IsNight { get; }

    // The path: its tops, the pale lips along the air, and the walls below with a bright trim.
    public Color Path { get; }
    public Color Rim { get; }
    public Color Wall { get; }
    public Color Trim { get; }

    // The drop beside it: the sky's colours from the lower to the upper border, what glows behind the end of the path,
    // the city in the mist with its bright cornices, roofs and lit windows, and the land below.
    public Color SkyLow { get; }
    public Color SkyHigh { get; }
    public Color SkyGlow { get; }
    public Color Scenery { get; }
    public Color Cornice { get; }
    public Color Roof { get; }
    public Color Window { get; }
    public Color Land { get; }

    // The air: dust that hangs in it, and streaks past a flying ball.
    public Color Dust { get; }
    public Color Streak { get; }

    // What kills: dark bodies with lids a little lighter, and the edge that burns. All shadows are as dark.
    public Color Danger { get; }
    public Color DangerTop { get; }
    public Color Edge { get; }
    public Color Shadow { get; }

    // What does something to the ball: its light, that of panes about to fall, and the plates.
    public Color Power { get; }
    public Color PaneLight { get; }
    public Color Plate { get; }

    /// <summary>
    /// There are two kinds of beams that a trigger puts out. Those of the one kind and their triggers wear this colour, the others that of plates.
    /// </summary>
    public Color OtherPlate { get; }

    // What is the player's: gems between a lit and a deep tone with a halo, and the ball.
    public Color GemLit { get; }
    public Color GemDeep { get; }
    public Color Halo { get; }
    public Color Ball { get; }

    /// <summary>Light on faces that are turned away from the lamp, and what level ones mirror of the sky.</summary>
    public Color Shade { get; }
    public Color Sheen { get; }

    Color Fog(float light, float chroma, float turned = 0) => new Tone(light, chroma, fog.Hue + turned).ToColor();

    /// <summary>The light that makes most of a colour out of another.</summary>
    static Color Beyond(Color from, Color to) => new(0.9f * (to.R - from.R), 0.9f * (to.G - from.G), 0.9f * (to.B - from.B));

    static Color Paler(Color c, float share) => Color.Lerp(c, Color.White, share);

    /// <summary>The hue farthest from all of these, leaving out yellow, which turns to mud when it is dark.</summary>
    static float OtherHue(params ReadOnlySpan<float> taken)
    {
        float best = 0, chosen = 0;
        for (int hue = 140; hue < 420; hue += 15)
        {
            float gap = 180;
            foreach (float other in taken) gap = MathF.Min(gap, Tone.HueGap(hue, other));
            if (gap > best) (best, chosen) = (gap, hue);
        }
        return chosen;
    }

    /// <summary>The hue whose nearest neighbour among pickup, energy and fog is the farthest; a grey fog is no neighbour.</summary>
    float EdgeHue()
    {
        if (IsWhite) return Ice;
        float pickup = Tone.Of(Theme.PickupColorD).Hue, energy = Tone.Of(Theme.EnergyColor).Hue;
        float best = -1, chosen = Violet;
        foreach (float hue in (ReadOnlySpan<float>)[Violet, Ember, Ice, Rose, Acid])
        {
            float gap = MathF.Min(Tone.HueGap(hue, pickup), Tone.HueGap(hue, energy));
            if (fog.Chroma >= 0.05f) gap = MathF.Min(gap, 2 * Tone.HueGap(hue, fog.Hue));
            if (gap > best + 4) (best, chosen) = (gap, hue);
        }
        return chosen;
    }
}
