namespace Fivelane.Game;

/// <summary>
/// Owns the materials that everything in a run shares, so that one write repaints the world: a theme gives them its colours and textures,
/// the quality of the device their shaders. There is one, and it outlives all scenes.
/// </summary>
public sealed partial class MaterialManager : Component
{
    /// <summary>How far the colour of a run's score is from the fog's towards white.</summary>
    public const float ScoreBrightness = 0.65f;

    static readonly WorldTheme[] themes = ReadThemes();

    static MaterialManager? instance;
    static SmartDict<MaterialKind, Material>? materials;
    static IndexCycler themeCycler = new(themes.Length);

    /// <summary>Tiles keep the material they come with, for whoever works on the game.</summary>
    public static bool DisableMaterialSwitching;

    /// <summary>The textures are known. Cleared, the next <see cref="TrySetup"/> looks for them anew.</summary>
    public static bool isSetup;

    /// <summary>Brought by the first scene, and made when somebody asks earlier.</summary>
    public static MaterialManager m_materialManager => instance.OrNull() ?? new SceneObject(nameof(MaterialManager)).AddComponent<MaterialManager>();

    /// <summary>The shared materials. <see cref="MaterialKind.LaserSafe"/> has none.</summary>
    public static SmartDict<MaterialKind, Material> Materials => materials ??= LoadMaterials();

    protected override void OnEnable()
    {
        if (instance.Exists() && !ReferenceEquals(instance, this))
        {
            SceneObject.Destroy(Object);
            return;
        }
        instance = this;
        Object.SurviveSceneLoads();
        TrySetup();
    }

    public static void TrySetup()
    {
        if (isSetup) return;
        m_materialManager.SetUpTextures();
        ResetByQuality();
        currentBallIndex = 0;
        isSetup = true;
    }

    /// <summary>Paints everything for a theme, counted from 1.</summary>
    public static void Initialize(int startingThemeNumber)
    {
        if (!isSetup)
        {
            Log.Warning("MTMN: ERROR: Attempt to Initialize() MaterialManager BEFORE it was setup in this scene");
            TrySetup();
        }
        recolorToIndex = startingThemeNumber - 1;
        themeCycler = new IndexCycler(themes.Length, recolorToIndex);
        ShowFace(CurrentWorld.Num);
        EndRecolor(true);
        Materials[MaterialKind.Ball].SetFloat("_Ammount", 0);
    }

    /// <summary>
    /// Gives scenery, horizon and air the face of a world, counted from 1, and its themes their floor, land and dangers;
    /// colours stay those of the theme that is shown. Runs and the menu's way from world to world do it by themselves.
    /// </summary>
    /// <param name="theme">One that wears the face as well, though the world itself never shows it.</param>
    public static void ShowFace(int worldNumber, int theme = -1)
    {
        WorldFaces.Enter(worldNumber);
        if (!bWorkInSpecTexture) WearFace(worldNumber, theme);
    }

    static SmartDict<MaterialKind, Material> LoadMaterials()
    {
        var all = new SmartDict<MaterialKind, Material>(allowDuplicateKeys: false);
        foreach (var kind in Enum.GetValues<MaterialKind>())
            if (kind != MaterialKind.LaserSafe) all.Add(kind, Assets.Load<Material>($"Materials/{kind}") ?? new Material("Unlit", kind.ToString()));
        return all;
    }

    static WorldTheme[] ReadThemes()
    {
        string text = Assets.Load<DataAsset>(ThemeTable.Path)?.Text ?? "";
        var read = ThemeTable.Read(text, static (line, fault) => EngineLog.Error($"MTMN: ERROR: {ThemeTable.Path}({line}): {fault}"));
        if (read.Length > 0) return read;
        EngineLog.Error("MTMN: ERROR: there are no themes");
        return [new WorldTheme("none", "", "", new ColorTheme(new float[ColorTheme.InputCount]))];
    }
}
