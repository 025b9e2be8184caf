using System.Globalization;

namespace Fivelane.Game;

/// <summary>Knows which worlds stand in the list, in which order, and when the list opens at the newest one.</summary>
public sealed class WorldListDataModule() : DataModule(DataModuleNames.LevelListDataModule,
    LocalMessageType.CC_REFRESH_LOADWORLDSBYLEVELNUMBER, LocalMessageType.CC_REFRESH_LEVELLISTVIE_SHOWNEWLEVEL)
{
    public const int NewestLevelNumber = WorldNumbers.Last;

    /// <summary>So many worlds are looked at; what lies behind them is for a later version.</summary>
    public const int WorldNodeCount = WorldNumbers.Last;

    const int MostShowings = 3;

    static readonly string showingsKey = PrefsKey.KEY_LEVELLISTLOGINDATA_.For(NewestLevelNumber);

    readonly Dictionary<int, WorldNode> m_worldNodes = [];
    bool m_newLevelShown;

    public override void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_REFRESH_LOADWORLDSBYLEVELNUMBER) LoadWorldsByLevelNumber();
        else
        {
            m_newLevelShown = true;
            SetNewLevelShowCount(GetNewLevelShowCount() + 1);
        }
    }

    /// <summary>Leaves out the worlds that there are not in the player's language.</summary>
    public void LoadWorldsByLevelNumber()
    {
        m_worldNodes.Clear();
        var language = LanguageManager.CurrentLanguage;
        foreach (var world in LoginDataModule.AllWorlds.Take(WorldNodeCount))
            if (language == LanguageType.Normal || world.m_HideLanguage != language) m_worldNodes[world.m_levelNumber] = world;
    }

    public List<int> GetListLevelNumbers() =>
    [
        .. from row in Singleton<TableRegistry>.Instance.GetWorldListTable().GetAll()
           from piece in row.LevelNumbers.Split('-')
           let level = int.TryParse(piece, CultureInfo.InvariantCulture, out int n) ? n : 0
           where m_worldNodes.ContainsKey(level)
           select level,
    ];

    public WorldNode? GetWorldNode(int level) => m_worldNodes.GetValueOrDefault(level);

    /// <summary>On the first start of a day, once a start and three times in all.</summary>
    public bool ShouldShowNewLevel() =>
        NewLevelDataModule.IsNews && Modules.Find<UserStatsDataModule>()?.IsSameDay() == false
            && !m_newLevelShown && GetNewLevelShowCount() < MostShowings;

    public static int GetNewLevelShowCount() => PrefsStore.GetSecuredNumber(showingsKey, 0);
    public static void SetNewLevelShowCount(int count) => PrefsStore.SetSecuredNumber(showingsKey, count);
}
