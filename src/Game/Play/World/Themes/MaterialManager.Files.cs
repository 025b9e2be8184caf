namespace Fivelane.Game;

// Sheets from downloaded files, for a program that brings none along. There are two sets of textures then:
// one is shown while the next theme's files are read into the other.
public sealed partial class MaterialManager
{
    /// <summary>Files of the sheets by <see cref="WorldTextureKind"/> and theme index, each "path|width|height"; none when they are packed.</summary>
    public string[][] WorldSheetFiles = [[], [], [], [], [], [], [], []];

    /// <summary>Where downloads put the worlds' pictures.</summary>
    public const string PictureFolder = "Theme/Worlds/";

    /// <summary>Files of the worlds' pictures, in the same form.</summary>
    public string[] strWorldShowTextures = DownloadedPictures(), strWorldThumbnailTextures = DownloadedPictures();

    /// <summary>The next whole theme changes colours only.</summary>
    public static bool bIgnoreApplyTexture;

    static CmrPathData[][] sheetFiles = [];

    /// <summary>The set that is shown, and the theme that the other was filled for; -1 before anything was read.</summary>
    static int texSwitch = 1, curText = -1;

    public static bool bWorkInSpecTexture { get; private set; }

    /// <summary>Where the pictures of the worlds lie, by world index.</summary>
    public static CmrPathData[] m_worldShowCmrPaths { get; private set; } = [];
    public static CmrPathData[] m_worldThumbnailCmrPaths { get; private set; } = [];

    protected override void OnUpdate() => PictureFiles.LoadNext();

    /// <summary>Shows what the package has for the first world until files can be read.</summary>
    public static void SetinitialTextures(int set)
    {
        foreach (var (kind, path) in (ReadOnlySpan<(MaterialKind, string)>)
            [(MaterialKind.Fragile, "Base/Texture/Fragile1"), (MaterialKind.Background, "Base/Texture/Background1")])
        {
            var texture = ResourceLoader.Load<Texture>(path);
            WorldTextures[set].Set(kind, texture);
            Materials[kind].MainTexture = texture;
            if (kind == MaterialKind.Background) Materials[kind].SetTexture("_AltTex", texture);
        }
    }

    /// <summary>Loads the first theme of a world, counted from 0.</summary>
    public static void LoadGateStart(int world)
    {
        int theme = LevelDesigner.GetStartingThemeIndexFor(world);
        LoadSheets(theme, 1, backdropOnly: false, ahead: false);
        (texSwitch, curText) = (1, theme);
    }

    void SetUpFiles()
    {
        var (files, textures) = (WorldSheetFiles[(int)WorldTextureKind.Background], WorldSheets[(int)WorldTextureKind.Background]);
        if (files.Length == textures.Length) bWorkInSpecTexture = true;
        sheetFiles = Array.ConvertAll(WorldSheetFiles, Read);
        (m_worldShowCmrPaths, m_worldThumbnailCmrPaths) = (Read(strWorldShowTextures), Read(strWorldThumbnailTextures));
        if (!bWorkInSpecTexture) return;
        for (int kind = 0; kind < WorldSheets.Length; kind++)
        {
            var size = sheetFiles[kind][^1];
            Texture first = new(size.m_width, size.m_height), second = new(size.m_width, size.m_height);
            WorldSheets[kind] = [first, .. Enumerable.Repeat(second, WorldSheets[kind].Length - 1)];
        }

        static CmrPathData[] Read(string[] files) => Array.ConvertAll(files, f => new CmrPathData(f));
    }

    static string[] DownloadedPictures() => [.. Enumerable.Range(1, Worlds).Select(static world => $"{PictureFolder}{world}.webp|540|960")];

    static CmrPathData? SheetFileOf(MaterialKind material, int theme)
    {
        if (material == MaterialKind.Ball) material = MaterialKind.BallQuad;
        int slot = Array.FindIndex(WorldTextureSet.Slots, s => s.Material == material);
        return slot >= 0 && sheetFiles[(int)WorldTextureSet.Slots[slot].Sheet] is { Length: > 0 } files ? files[theme] : null;
    }

    /// <summary>A theme begins from nothing: reads its files and shows them, and those of the next one.</summary>
    static void LoadSheets(int theme)
    {
        PictureFiles.Clear();
        if (!bIgnoreApplyTexture)
        {
            LoadSheets(LevelDesigner.NextWorldThemeIndex, 0, backdropOnly: false, ahead: false);
            LoadSheets(theme, 1, backdropOnly: false, ahead: false);
        }
        bIgnoreApplyTexture = false;
        (texSwitch, curText) = (1, theme);
    }

    /// <summary>Reads land and scenery of two themes; answers the set that each is in.</summary>
    static (int, int) LoadBackdrops(int first, int second)
    {
        LoadSheets(first, 0, backdropOnly: true, ahead: false);
        LoadSheets(second, 1, backdropOnly: true, ahead: false);
        (texSwitch, curText) = (1, second);
        return (0, 1);
    }

    /// <summary>Shows the set that was filled ahead and begins to fill the other; false when nothing was read yet.</summary>
    static bool ShowLoadedAhead()
    {
        if (curText == -1) return false;
        texSwitch = 1 - texSwitch;
        ShowTextures(WorldTextures[texSwitch]);
        curText = LevelDesigner.NextWorldThemeIndex;
        LoadSheets(curText, 1 - texSwitch, backdropOnly: false, ahead: true);
        return true;
    }

    /// <summary>Reads a theme's files into a set of textures. Where one is missing, the first theme stands in for the whole set.</summary>
    static void LoadSheets(int theme, int set, bool backdropOnly, bool ahead)
    {
        for (int kind = 0; kind < sheetFiles.Length; kind++)
        {
            if (backdropOnly && (WorldTextureKind)kind is not (WorldTextureKind.Fragile or WorldTextureKind.Background)) continue;
            var file = sheetFiles[kind][theme];
            if (ThumbnailTextureCache.FileExists(file))
            {
                ThumbnailTextureCache.LoadTextureFromFile(m_materialManager.WorldSheets[kind][set]!,
                    RepositoryPaths.LocalRoot + file.m_savePath, ahead ? 0 : 1);
                continue;
            }
            EngineLog.Error($"MTMN: ERROR: the sheet \"{file.m_savePath}\" is missing");
            if (theme > 0) LoadSheets(0, set, backdropOnly, ahead);
            return;
        }
        if (!ahead) ShowTextures(WorldTextures[set]);
    }
}
