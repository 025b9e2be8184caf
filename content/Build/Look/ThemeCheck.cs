namespace Fivelane.Content;

/// <summary>
/// Finds things in a theme that could be taken for each other, near the ball and far ahead in the fog, with any kind of sight. Signs of two
/// tones count with the one that stands out better.
/// </summary>
static class ThemeCheck
{
    /// <summary>How far towards the fog things are when they should still be told apart.</summary>
    const float FarAhead = 0.6f, DangerFogShare = 0.55f;

    public static IEnumerable<string> FindFaults(ThemeLook look) => FindFaults(look, look.Path);

    /// <summary>With the path in another colour than the theme's own.</summary>
    public static IEnumerable<string> FindFaults(ThemeLook look, Color path)
    {
        Color far = InFog(path, 1);
        (string, Color, Color[], float)[] pairs =
        [
            ("path and danger", path, [look.Danger], 0.5f),
            ("path and danger far ahead", far, [InFog(look.Danger, DangerFogShare)], 0.26f),
            ("path and drop", path, [look.SkyLow], 0.1f),
            ("path and drop far ahead", far, [look.SkyHigh], 0.065f),
            ("path and pickup", path, [look.GemLit, look.GemDeep], 0.2f),
            ("path and pickup far ahead", far, [look.GemLit, look.GemDeep], 0.12f),
            ("path and plate", path, [look.Plate], 0.15f),
            ("path and ball", path, [look.Ball], 0.15f),
            ("danger and pickup", look.Danger, [look.GemLit, look.GemDeep], 0.3f),
            ("danger and plate", look.Danger, [look.Plate], 0.3f),
            ("path and other plate", path, [look.OtherPlate], 0.15f),
            ("danger and other plate", look.Danger, [look.OtherPlate], 0.18f),
            ("both kinds of triggers", look.Plate, [look.OtherPlate], 0.08f),
            ("path and warned cell", path, [look.Shadow], 0.3f),
            ("path and warned cell far ahead", far, [InFog(look.Shadow, DangerFogShare)], 0.15f),
            ("danger and drop", look.SkyLow, [look.Danger, look.Edge], 0.2f),
        ];
        foreach (var (what, a, tones, least) in pairs)
            foreach (var sight in Sight.All)
                if (tones.Max(b => sight.Distance(a, b)) is var distance && distance < least)
                    yield return $"{what} look alike to who sees no {sight.Name}: {distance:0.00}, at least {least} is needed";

        Color InFog(Color c, float share) => Color.Lerp(c, look.Theme.FogColor, FarAhead * share);
    }
}
