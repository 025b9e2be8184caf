namespace Fivelane.Game;

// The sheets and pictures of the worlds. They come with the program; a program without them finds them as files.
public sealed partial class MaterialManager
{
    const int Worlds = WorldNumbers.Last;

    /// <summary>The sheets of all themes, by <see cref="WorldTextureKind"/> and theme index.</summary>
    public Texture?[][] WorldSheets =
        [.. Enum.GetValues<WorldTextureKind>().Select(kind => Array.ConvertAll(themes, theme => ThemeSheets.Create(kind, theme)))];

    /// <summary>The pictures of the worlds by world index, for those that are complete on this device and for others.</summary>
    public Texture?[] WorldShowTextures = LoadPictures(), WorldThumbnailTextures = LoadPictures();

    /// <summary>One set of textures for each theme.</summary>
    public static WorldTextureSet[] WorldTextures { get; private set; } = [];

    /// <summary>The worlds' pictures and tracks come from downloads, because the program brought none along.</summary>
    public bool IsReadCmr => !WorldShowTextures[0].Exists();

    /// <summary>What a world's first theme gives to a material.</summary>
    public static Texture? GetTextureByLevelNumber(int worldNumber, MaterialKind kind)
    {
        int theme = LevelDesigner.GetStartingThemeNumberFor(worldNumber) - 1;
        return m_materialManager.IsReadCmr && SheetFileOf(kind, theme) is { } file
            ? ThumbnailTextureCache.GetTexture(file) : WorldTextures[Math.Max(theme, 0)].Get(kind);
    }

    void SetUpTextures()
    {
        SetUpFiles();
        WorldTextures = [.. Enumerable.Range(0, WorldSheets[0].Length)
            .Select(theme => new WorldTextureSet(Array.ConvertAll(WorldSheets, sheets => sheets[theme])))];
    }

    /// <summary>Has the device take over all that a world will show, so that no theme comes with a delay, and forget the rest.</summary>
    public static void PrepareTextures(int worldNumber)
    {
        if (bWorkInSpecTexture) return;
        foreach (var sheets in m_materialManager.WorldSheets)
            for (int theme = 0; theme < sheets.Length; theme++)
                if (LevelDesigner.HasTheme(worldNumber, theme)) Graphics.Prepare(sheets[theme]!);
                else Graphics.Release(sheets[theme]!);
    }

    /// <summary>The sets that wear a face, the world that it belongs to, and the theme that wears it besides that world's own.</summary>
    static (WorldTextureSet[] Sets, int World, int Guest) dressed;

    /// <summary>Gives the world's themes the floor, the land and the dangers of its face, or their own back.</summary>
    static void WearFace(int worldNumber, int otherTheme)
    {
        int guest = otherTheme < 0 || LevelDesigner.HasTheme(worldNumber, otherTheme) ? -1 : otherTheme;
        if (dressed == (WorldTextures, worldNumber, guest)) return; // only the run begins anew
        dressed = (WorldTextures, worldNumber, guest);
        for (int theme = 0; theme < WorldTextures.Length; theme++)
        {
            if (theme != guest && !LevelDesigner.HasTheme(worldNumber, theme)) continue;
            var theirs = WorldFaces.Current?.Dress(themes[theme]) ?? themes[theme];
            foreach (var kind in (ReadOnlySpan<WorldTextureKind>)[WorldTextureKind.General, WorldTextureKind.Background, WorldTextureKind.Enemy])
            {
                ref var sheet = ref m_materialManager.WorldSheets[(int)kind][theme];
                if (sheet.Exists()) Graphics.Release(sheet);
                sheet = ThemeSheets.Create(kind, theirs);
                foreach (var (material, from) in WorldTextureSet.Slots)
                    if (from == kind) WorldTextures[theme].Set(material, sheet);
            }
        }
    }

    static Texture?[] LoadPictures() => [.. Enumerable.Range(1, Worlds).Select(static world => Assets.Load<Texture>($"Base/Texture/Worlds/{world}"))];

    /// <summary>Shows a theme's textures.</summary>
    static void ApplyWorldTextures(int index)
    {
        if (bWorkInSpecTexture && !ShowLoadedAhead()) return;
        if (!bWorkInSpecTexture) ShowTextures(WorldTextures[index]);
        currentBallIndex = index;
    }

    static void ShowTextures(WorldTextureSet set)
    {
        foreach (var (material, _) in WorldTextureSet.Slots) Materials[material].MainTexture = set.Get(material);
    }
}
