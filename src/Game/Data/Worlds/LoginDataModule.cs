namespace Fivelane.Game;

/// <summary>Knows which levels came with the game, which are complete on this device, and which ones the map shows.</summary>
public sealed class LoginDataModule : DataModule
{
    const string PerfectKey = "IsPerfectForLevel";
    const int Worlds = WorldNumbers.Last;

    static string hiddenLevelIds = "";
    static List<RecommendVideoEntry> recommendList = [];

    readonly List<int> m_builtInLevels = [], m_downloadLevels = [];

    public LoginDataModule() : base(DataModuleNames.LoginDataModule)
    {
        LoadLevelKinds();
        foreach (int level in m_builtInLevels)
            if (!IsLevelPerfect(level)) SetLevelPerfect(level, true);
    }

    /// <summary>Every level of the game, whether the map shows it or not.</summary>
    public static IReadOnlyList<WorldNode> AllWorlds => Views.m_viewPool?.m_worlds ?? [];

    /// <summary>Text id of any world's name.</summary>
    public static int NameOf(int level) =>
        WorldQueries.FindWorld(AllWorlds, level)?.m_skinFonts.m_levelNameLanguageID ?? WorldNumbers.NamesFollow + level;

    /// <summary>The number that its page bears. Players know a world by this one; 0 for a world without a place on the map.</summary>
    public static int PlaceOf(int level) => Array.IndexOf(Modules.Find<LoginDataModule>()?.GetShowLevelNumbers(withListed: false) ?? [], level) + 1;

    /// <summary>Ways from outside lead to it through the list of worlds.</summary>
    public static bool IsListed(int level) => Singleton<TableRegistry>.Instance.GetLevelTable().GetById(level) is { IsListed: true };

    /// <summary>Takes over which levels are to be left out for now.</summary>
    public static void LoadHiddenLevelIds() => hiddenLevelIds = CloudSettingKeys.GetHiddenLevelIds();

    /// <summary>Asks the server which films there are; without one, none.</summary>
    public static void FetchRecommendList(string address)
    {
        if (address.Length > 0)
            WWWLoader.Load(address, static (_, answer) =>
            {
                CloudSettingKeys.RecommendListJson = answer.Text;
                InitVideoRecommendList();
                EventCenter.Send(LocalMessageType.CC_REFRESH_LOADWORLDSBYLEVELNUMBER); // the pages may be there already
            }, null, 0);
    }

    /// <summary>Looks anew which worlds there are films about.</summary>
    public static void InitVideoRecommendList() => recommendList = RecommendVideoEntry.ReadList(CloudSettingKeys.RecommendListJson);

    public static bool TryGetRecommend(int level, out RecommendVideoEntry? entry) => (entry = recommendList.Find(r => r.Id == level)) is not null;

    public void LoadLevelKinds()
    {
        m_builtInLevels.Clear();
        m_downloadLevels.Clear();
        foreach (var row in Singleton<TableRegistry>.Instance.GetLevelTable().GetAll())
            (row.packaged == 1 ? m_builtInLevels : m_downloadLevels).Add(row.id);
    }

    public int[] BuiltInLevels => [.. m_builtInLevels];

    /// <summary>The level came with the game; others are downloaded.</summary>
    public bool IsBuiltInLevel(int level) => m_builtInLevels.Contains(level);

    /// <summary>All files of the level are there.</summary>
    public bool IsLevelPerfect(int level) => PrefsGate.GetInt(PerfectKey + level) != 0;
    public void SetLevelPerfect(int level, bool perfect) => PrefsGate.SetInt(PerfectKey + level, perfect ? 1 : 0);

    /// <summary>The complete levels: of the whole game, or only of those that had to be downloaded.</summary>
    public int[] GetPerfectLevels(bool all) => [.. (all ? Enumerable.Range(1, Worlds) : m_downloadLevels).Where(IsLevelPerfect)];

    /// <summary>The levels of the map in their order, each followed by its children.</summary>
    /// <param name="withListed">Also those that only the lists lead to.</param>
    public int[] GetShowLevelNumbers(bool withListed)
    {
        string[] hidden = hiddenLevelIds.Split(',', StringSplitOptions.RemoveEmptyEntries);
        var shown = new List<int>();
        foreach (var world in AllWorlds)
        {
            bool wanted = world.m_levelType == LevelType.LEVEL_MAIN || withListed && world.m_levelType == LevelType.LEVEL_HIDE_LIST;
            bool leftOut = world.m_HideLanguage != LanguageType.Normal && world.m_HideLanguage == LanguageManager.CurrentLanguage;
            if (!wanted || leftOut || hidden.Contains(world.m_levelNumber.ToString())) continue;
            shown.Add(world.m_levelNumber);
            shown.AddRange(world.m_childLevNums);
        }
        return [.. shown];
    }
}
