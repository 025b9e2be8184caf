namespace Fivelane.Game;

/// <summary>
/// Brings the game up, and takes over again when a run is left for the menu. There is one, and it outlives all scenes; any other
/// removes itself.
/// </summary>
public sealed class GameLaunger : Component
{
    public static GameLaunger? m_gameLaunger;

    // Set by the scene.
    public Constants? constants;
    public UiRoot? m_root;
    public ViewPool? m_viewPool;
    public LocalNotification? notification;
    public bool m_debugEnable;
    public string m_appVersion = App.Version;
    public string versionData = ServerUrls.GameVersion;
    public int levelCount = WorldNumbers.Last;
    public bool useNewURI;

    public string currentDataURL = "";
    public float adsInterval;
    public bool isMoreGames { get => DataController.AreWanted; set => DataController.AreWanted = value; }

    /// <summary>Eight hexadecimal digits, RRGGBBAA; more are ignored, and fewer throw.</summary>
    public static Color HexToColor(string text)
    {
        byte[] parts = Convert.FromHexString(text.AsSpan(0, 8));
        return Color.Bytes(parts[0], parts[1], parts[2], parts[3]);
    }

    public static string ColorToHex(Color color)
    {
        return Part(color.R) + Part(color.G) + Part(color.B) + Part(color.A);
        static string Part(float share) => ((int)MathF.Round(share * 255)).ToString("X2");
    }

    public bool HasInternet() => App.IsNetworkReachable;

    /// <summary>Under which the stores know the game.</summary>
    public string AppID() => App.PackageId;

    /// <summary>Takes over the remote settings, or what stands in their place.</summary>
    public void UpdateConstants()
    {
        adsInterval = ADUtils.AdsInterval = constants!.AdsInterval;
        useNewURI = constants.UseNewURI;
        isMoreGames = constants.MoreGames;
        Winter.Said = constants.Winter;
        EventCenter.Send(Winter.IsHere ? LocalMessageType.CC_REFRESH_SHOW_ACTIVITY_PAGE : LocalMessageType.CC_REFRESH_HIDE_ACTIVITY_PAGE);
        SetUpServerUrls();
    }

    /// <summary>Back from a run.</summary>
    public void SwitchToSceneMenu() => LaunchSequence.EnterMenuState();

    /// <summary>Makes the list of worlds anew from their table.</summary>
    public void RefreshLevelData()
    {
        m_viewPool!.m_worlds.Clear();
        foreach (var row in Singleton<TableRegistry>.Instance.GetLevelAttributeTable().GetAll())
            m_viewPool.m_worlds.Add(new WorldNode
            {
                m_levelNumber = row.LevelNumber,
                m_skinColors = new SkinColors
                {
                    m_levelName = HexToColor(row.LevelNameColor),
                    m_levelNameDisabled = HexToColor(row.LevelNameDisabledColor),
                    m_levelNameEffect = HexToColor(row.LevelNameEffectColor),
                    m_levelNameEffectDisabled = HexToColor(row.LevelNameEffectDisabledColor),
                    m_wroldFront = HexToColor(row.WorldFrontColor),
                },
                m_skinFonts = new SkinFonts(row.LevelNameFontSize, row.LevelNameLanguageId),
                m_levelType = row.LevelType,
                m_LevelDifficulty = (LevelDifficulty)row.LevelDifficulty,
                m_HideLanguage = row.HideLanguage,
            });
    }

    protected override void OnEnable()
    {
        if (m_gameLaunger != null && !ReferenceEquals(m_gameLaunger, this))
        {
            SceneObject.Destroy(Object);
            return;
        }
        m_gameLaunger = this;
        if (m_viewPool is not null) Views.SetViewPool(m_viewPool);
        Object.SurviveSceneLoads();
        Log.Enabled = m_debugEnable;
        DebugSettings.ReleaseMode = !GameProgram.Options.Debug;
        SetUpServerUrls();
    }

    protected override void OnStart() => LaunchSequence.Run(this);

    void SetUpServerUrls()
    {
        currentDataURL = constants!.dataURL;
        ServerUrls.VersionData = versionData;
        ServerUrls.UseNewUri = useNewURI;
        ServerUrls.BaseUrl = useNewURI ? currentDataURL + ServerUrls.DataPath : ServerUrls.Publisher;
    }
}
