namespace Fivelane.Game;

// The way from a world's page into the world.
public sealed partial class WorldMap
{
    const string LastKey = "Last_Come_In_Level", BeforeLastKey = "Last_Last_Come_In_Level";

    /// <summary>The world entered last; -1 for a newcomer.</summary>
    public static int GetLastEnteredWorld() => PrefsGate.GetInt(LastKey, -1);

    public static void SetLastEnteredWorld(int level)
    {
        PrefsGate.SetInt(BeforeLastKey, GetLastEnteredWorld());
        PrefsGate.SetInt(LastKey, level);
    }

    public static bool HasEnteredWorld(int level) => UserStatsDataModule.HasEntered(level);
    public static void MarkWorldEntered(int level) => UserStatsDataModule.SetEntered(level);

    /// <summary>Enters the world in view as soon as its files are there.</summary>
    public void EnterSelectedLevel()
    {
        if (!pages.Nodes.TryGetValue(pages.SelectedKey, out var world)) return;
        int level = world.m_levelNumber;
        if (MaterialManager.m_materialManager.IsReadCmr || Levels.IsBuiltInLevel(level) || Levels.IsLevelPerfect(level))
            GameTools.WhenFilesAreThere(level, () => StartWorld(level));
        else
        {
            Levels.SetLevelPerfect(level, true);
            Focus(pages.SelectedKey);
        }
    }

    public void StartWorld(int level)
    {
        pages.SetNodeWindowStateByLevel(level, NodeWindowState.PERFECT);
        GameTools.EnterGame(level);
    }

    /// <summary>Leaves the menu for a world, behind its picture.</summary>
    public void EnterWorld(int level)
    {
        pages.ShowTab(HomeTab.Home);
        MusicPlayer.mInstance.Stop();
        GameTools.CoverWhileLoading(level, () => SwitchToWorldScene(level));
    }

    void SwitchToWorldScene(int level)
    {
        string[] ofMenu = [.. Views.Keys.Where(Views.IsOpen)]; // offers may still stand behind the one that led here
        pages.DestroyNodeObjects();
        Views.GetView<LevelListViewModule>(ViewNames.LevelListViewModule)?.DestroyRows();
        MidgroundManager.TryClear();
        GameManager.SetWorldNum(level, fadeIn: true);
        GameHud.CheckBallsHaveRecharged();
        MaterialManager.EndLerping(level);
        GameManager.EnterRun();
        GameTools.CloseNextFrame(CoroutineManagerType.REFRESH_PASTLEVELVIEWMODULE, ofMenu);
        Log.Message("跳转场景！！");
    }

    /// <summary>The world in view has just been opened.</summary>
    public void OnLevelUnlocked()
    {
        int level = pages.SelectedLevel;
        GameTools.RequestWorldEntry(level);
        if (!HasEnteredWorld(level)) MarkWorldEntered(level);
    }
}
