namespace Fivelane.Game;

// The strip of pages.
public sealed partial class LoginViewModule
{
    /// <summary>From one page to the next, so that a wide window shows the neighbours.</summary>
    const int PageWidth = 1000;

    const int Cells = 3;

    /// <summary>The world whose colours stand in for one that is not complete on this device.</summary>
    const int OtherColours = 13;

    readonly List<WorldNodeScript> cells = [];

    /// <summary>By level, where something was said about it.</summary>
    readonly Dictionary<int, NodeWindowState> savedWindowStates = [];

    /// <summary>Shows, for the time of a long slide, the world that is left in a place that isn't its own.</summary>
    WorldNodeScript? standIn;

    static LoginDataModule Levels => Modules.Get<LoginDataModule>();

    /// <summary>Shows a page; one that doesn't exist is ignored.</summary>
    public void Focus(int key, bool isSmooth, float seconds)
    {
        if (key < 0 || key > nodes.Count) return;
        int before = SelectedKey;
        SelectedKey = key;
        Log.Message($"currentKey = {before} key = {key}");
        PlaceCells(key);
        if (isSmooth) home!.SetVisible(true); // both pages are seen on the way
        WorldMapModel!.Show(false, GetSelectType);
        StartColours(before, key);
        var to = -PlaceOf(key);
        if (!isSmooth)
        {
            ui.Move.Enabled = false;
            ui.Move.Transform.LocalPosition = to;
            Arrive();
            return;
        }
        if (Math.Abs(before - key) > 1) BringNear(before, key);
        (ui.Move.From, ui.Move.To, ui.Move.Duration) = (ui.Move.Transform.LocalPosition, to, seconds);
        ui.Move.ResetToStart();
        ui.Move.SetFinished(Arrive);
        ui.Move.PlayForward();
    }

    /// <summary>However far the way is, only one page slides: the old one takes the place beside the new one until that has come.</summary>
    void BringNear(int before, int key)
    {
        int beside = key + Math.Sign(before - key);
        if (CellOf(beside) is not { } cell || !nodes.TryGetValue(before, out var world)) return;
        Fill(standIn = cell, before, world);
        cell.PlaceAt(PlaceOf(beside));
        ui.Move.Transform.LocalPosition = -PlaceOf(beside);
    }

    /// <summary>Shows the page of a world. From there the way back leads to where the player came from.</summary>
    public void ShowWorld(int level, WayIn openedFrom)
    {
        if (WorldMapModel is null) return; // never shown yet
        OpenPagesFor(openedFrom);
        ShowPageOf(level);
        if (openedFrom != WayIn.Page) EventCenter.Send(LocalMessageType.CC_REFRESH_LEVELLISTVIEWNUMBER, level);
    }

    /// <summary>Some worlds have a page only where the list leads.</summary>
    void ShowPageOf(int level)
    {
        if (level > 0 && GetNodeIndex(level) == 0) OpenPagesFor(WayIn.List);
        Focus(GetNodeIndex(level), false, 0);
    }

    public void SetSelectType(SelectType openedFrom) =>
        OpenPagesFor(openedFrom switch { SelectType.ListIn => WayIn.List, SelectType.LevelSetIn => WayIn.NightPage, _ => WayIn.Page });

    void OpenPagesFor(WayIn way)
    {
        CurrentWorld.Origin = CurrentWorld.Origin with { By = way };
        LoadPages();
    }

    static Vector3 PlaceOf(int key) => new(PageWidth * key, 0, 0);

    /// <summary>From a world's page to where it was opened from, from a page of the bar to the home page.</summary>
    public void OnBackKey()
    {
        const float Unhurried = 0.5f;
        if (MenuController.Current is not { rootBackEnabled: true }) return;
        if (SelectedKey > 0) LeaveWorldPage(Unhurried);
        else if (home!.currentTab != HomeTab.Home) ShowTab(HomeTab.Home);
        else Downloads.Present.StopDownloadQueues();
    }

    /// <summary>What the back key and the button in the corner do on a world's page.</summary>
    public void LeaveWorldPage(float seconds)
    {
        if (GetSelectType == SelectType.DefaultIn) Focus(0, true, seconds);
        else WorldMapModel!.OnClickClose();
    }

    /// <summary>A page keeps its state while others are in view.</summary>
    public void SetNodeWindowStateByLevel(int level, NodeWindowState state)
    {
        savedWindowStates[level] = state;
        CellOf(GetNodeIndex(level))?.SetWindowActive(state);
    }

    /// <summary>Frees what the pages take; they are made anew when the menu comes back.</summary>
    public void DestroyNodeObjects()
    {
        foreach (var cell in cells) cell.Destroy();
        cells.Clear();
    }

    /// <summary>The page has come to rest.</summary>
    void Arrive()
    {
        PlaceCells(SelectedKey);
        home!.SetVisible(SelectedKey == 0);
        if (SelectedKey > 0) WorldMapModel!.Show(true, GetSelectType);
        MenuController.Current?.EndLerp();
        RefreshNodeLock();
        PlayMenuMusic(SelectedKey == 0 ? WorldNumbers.HomePage : SelectedLevel);
        PageHints.Show(SelectedLevel);
    }

    void StartColours(int before, int key)
    {
        int from = Own(LevelOf(before)), to = Own(LevelOf(key));
        MenuController.Current?.StartLerp(from, to, 0);
        int Own(int level) => level == 0 || Levels.IsLevelPerfect(level) ? level : OtherColours;
    }

    /// <summary>Reads anew which worlds have a page; the one in view stays so if it still has, and else gives way to the home page.</summary>
    void LoadPages()
    {
        int level = SelectedLevel;
        nodes.Clear();
        foreach (int shown in Levels.GetShowLevelNumbers(withListed: GetSelectType != SelectType.DefaultIn))
            if (WorldQueries.FindWorld(LoginDataModule.AllWorlds, shown) is { } world) nodes[nodes.Count + 1] = world;
        if (level != 0) SelectedKey = GetNodeIndex(level);
        if (level != 0 && SelectedKey == 0) Focus(0, false, 0);
        PlaceCells(SelectedKey);
        RefreshPages();
    }

    /// <summary>Gives the page and its neighbours a cell; those that are already in place keep theirs.</summary>
    void PlaceCells(int key)
    {
        standIn?.Free();
        standIn = null;
        if (cells.Count == 0)
        {
            for (int i = 0; i < Cells; i++) cells.Add(new WorldNodeScript(ui.Worlds.Transform));
            BindSwipes([.. ui.Worlds.GetComponentsBelow<Button>(includeInactive: true).Select(b => b.Object)]);
            Views.SetPanelDepths(this, ui.Root.GetComponent<Panel>()!.Depth); // the screen was lifted before they came
        }
        int first = Math.Clamp(key - 1, 1, Math.Max(1, nodes.Count - Cells + 1));
        for (int wanted = first; wanted < first + Cells; wanted++)
            if (CellOf(wanted) is null && nodes.TryGetValue(wanted, out var world))
                Fill(cells.First(c => c.Key < first || c.Key >= first + Cells), wanted, world);
    }

    void RefreshPages()
    {
        foreach (var cell in cells)
            if (nodes.TryGetValue(cell.Key, out var world)) Fill(cell, cell.Key, world);
    }

    void Fill(WorldNodeScript cell, int key, WorldNode world)
    {
        cell.Show(key, world, nodes.Count);
        cell.SetWindowActive(savedWindowStates.GetValueOrDefault(world.m_levelNumber));
        cell.SetLevelPageLabelActive(GetSelectType == SelectType.DefaultIn);
        cell.PlaceAt(PlaceOf(key));
    }

    WorldNodeScript? CellOf(int key) => key == 0 ? null : cells.Find(c => c.Key == key);

    /// <summary>Shows whether the world in view is closed, or for how long it is open.</summary>
    void RefreshNodeLock()
    {
        CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_MENU_COUNT_DOWN);
        if (CellOf(SelectedKey) is not { } cell) return;
        bool isOpen = UnlockDataModule.IsOpen(cell.levelNumber);
        cell.SetLockActive(!isOpen);
        bool isTimed = UnlockDataModule.GetLockState(cell.levelNumber) == LockState.REWARD_TEMPORARY_UNLOCK
            && UnlockDataModule.RewardTime(cell.levelNumber).Start is not null;
        cell.setCountDownActive(isTimed);
        if (isOpen && !UnlockDataModule.IsOwned(cell.levelNumber))
            CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_MENU_COUNT_DOWN, WaitForLock(cell, isTimed));
    }

    /// <summary>A world that isn't the player's may close before his eyes: after a while, at midnight, or once its free visit is over.</summary>
    IEnumerator<Wait> WaitForLock(WorldNodeScript cell, bool isTimed)
    {
        while (UnlockDataModule.IsOpen(cell.levelNumber))
        {
            if (isTimed) cell.ShowTimeLeft(UnlockDataModule.RewardTime(cell.levelNumber).Left);
            yield return Wait.Seconds(1);
        }
        RefreshNodeLock();
    }
}
