namespace Fivelane.Game;

// The menu's way from one world to another: land and scenery of both are drawn at once, mixed.
public sealed partial class MaterialManager
{
    /// <summary>World 34 is entered with its second theme; its first would hardly differ from its neighbour's.</summary>
    const int WorldWithOtherTheme = 34, ThemeToSkip = 51;

    /// <summary>The materials behind the path, with their shaders for one picture and for two.</summary>
    static readonly (MaterialKind Kind, string Normal, string Lerped)[] backdrops =
        [(MaterialKind.Background, "Backdrop", "Backdrop Blend"), (MaterialKind.Midground, "Midground", "Midground Blend")];

    /// <summary>Begins at one world and leads to another, whose face shows from now on; both count from 0.</summary>
    public static void StartSmartLerping(int firstWorld, int secondWorld, bool flag) => StartLerping(Land.Of(firstWorld), Land.Of(secondWorld));

    /// <summary>The same for what need not look like the beginning of a world.</summary>
    public static void StartLerping(Land from, Land to)
    {
        int first = from.Theme, second = to.Theme;
        Log.Message($"secondWorldIndex = {to.Face - 1}firstTextureIndex = {first}secondTextureIndex = {second}");
        if (to.Face == WorldWithOtherTheme) (first, second) = (Skip(first), Skip(second));
        if (bWorkInSpecTexture) (first, second) = LoadBackdrops(first, second);
        Hang(from, first, "_MainTex");
        Hang(to, second, "_AltTex");
        UpdateLerping(0);
        static int Skip(int theme) => theme == ThemeToSkip ? theme + 1 : theme;

        // Both worlds may share a theme, and each still has its own land.
        static void Hang(Land land, int set, string property)
        {
            ShowFace(land.Face, set);
            foreach (var (kind, _, lerped) in backdrops)
            {
                Materials[kind].Shader = lerped;
                Materials[kind].SetTexture(property, WorldTextures[set].Get(kind));
            }
        }
    }

    public static void UpdateLerping(float amount)
    {
        foreach (var (kind, _, _) in backdrops) Materials[kind].SetFloat("_Ammount", amount);
    }

    /// <param name="world">Number of the world whose pictures stay; without it they are left as they are.</param>
    public static void EndLerping(int? world = null)
    {
        foreach (var (kind, normal, _) in backdrops)
        {
            Materials[kind].Shader = normal;
            if (world is { } number) Materials[kind].MainTexture = WorldTextures[LevelDesigner.GetStartingThemeIndexFor(number - 1)].Get(kind);
        }
    }
}
