namespace Fivelane.Game;

public sealed record LevelListUI(ScrollView Scroll_View, SceneObject LevelListGroup, Sprite ScrollViewBackground, SceneObject MoreGamesContainer,
    SceneObject GamelogoContainer) : Widgets;

/// <summary>
/// The list of all worlds. There are only a few rows, which are moved to the worlds around the one in the middle and, while the list moves by itself,
/// on to where it comes to rest: the keys are there already. The one in the middle glows, and a click on any leads to its page.
/// </summary>
public sealed class LevelListViewModule() : View<LevelListUI>(ViewNames.LevelListViewModule, isKept: true), IBackKeyScreen
{
    const int Nowhere = -1, Spacing = 500, SideMargin = 20, TabBar = 80;
    const float RowScale = 1.2f;

    /// <summary>Over which way a row's glow fades, in units of the scene.</summary>
    const float GlowRange = 0.6f;

    readonly List<LevelListItem> used = [], free = [];
    List<int> levels = [];
    bool hasLayout;

    /// <summary>Places in the list: of the row in the middle, and of the one that is on its way there.</summary>
    int middle = Nowhere, goal = Nowhere;

    Vector3 listStart;
    Vector2 clipStart;

    /// <summary>The world to open at; -1 for none in particular.</summary>
    int pendingLevel = -1;

    static WorldListDataModule Data => Modules.Get<WorldListDataModule>();

    protected override LocalMessageType[] Events =>
        [LocalMessageType.CC_REFRESH_LANGUAGE, LocalMessageType.CC_REFRESH_LEVELLISTVIEWNUMBER, LocalMessageType.CC_CLOSE_VIEW];

    public override void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_REFRESH_LEVELLISTVIEWNUMBER) pendingLevel = (int)e.Payload!;
        else if (e.Id == LocalMessageType.CC_CLOSE_VIEW)
            foreach (var row in used) row.ShowLock(); // a way past it may have been taken
        else if (ui is not null) Refresh();
    }

    public override void OnShow()
    {
        if (!hasLayout) BindLayout();
        Refresh();
        PositionOnOpen();
        UpdateRows();
        var centring = ui.LevelListGroup.GetComponent<CentreOnChild>()!;
        centring.Enabled = true;
        centring.Recentre(); // it still holds on to where the row was that is now elsewhere
        UpdateDelegate.Get(ui.Scroll_View.Object).m_onLateUpdate = UpdateRows;
        PrefsStore.SetFlag(PrefsKey.KEY_Show_Level_List);
    }

    public override void OnHide()
    {
        UpdateDelegate.Get(ui.Scroll_View.Object).m_onLateUpdate = null;
        ReleaseAllRows();
    }

    public void OnBackKey() => Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.OnBackKey();

    /// <summary>Lets go of the rows and the pictures on them; whoever leaves the menu for a world needs the room.</summary>
    public void DestroyRows()
    {
        ReleaseAllRows();
        foreach (var row in free) SceneObject.Destroy(row.Root);
        free.Clear();
    }

    void BindLayout()
    {
        hasLayout = true;
        Data.LoadWorldsByLevelNumber();
        bool showsOthers = App.IsNetworkReachable && DataController.AreWanted && !PlayerProfiler.HavePurchasedPremium;
        ui.MoreGamesContainer.SetActive(showsOthers);
        ui.GamelogoContainer.SetActive(!showsOthers);
        (listStart, clipStart) = (ui.Scroll_View.Transform.LocalPosition, ui.Scroll_View.Panel.ClipOffset);
        UiAnchor.FitToScreen(ui.Scroll_View, 0, 0, 0, TabBar);

        // The middle row draws the list to it, but only once nothing moves any more.
        var centring = ui.LevelListGroup.GetComponent<CentreOnChild>()!;
        ui.Scroll_View.DragStarted = () =>
        {
            centring.Enabled = false;
            goal = Nowhere;
        };
        ui.Scroll_View.StoppedMoving = () => centring.Enabled = true;
        centring.Centred = row =>
        {
            goal = used.Find(r => ReferenceEquals(r.Root, row))?.Index ?? Nowhere;
            MoveRows();
        };
    }

    LevelListItem MakeRow()
    {
        var row = Widgets.Make<LevelListItem>(ui.LevelListGroup.Transform);
        row.Root.Name = $"item_{used.Count + 1}";
        row.Root.Transform.LocalScale = new Vector3(RowScale, RowScale, 1);
        row.card.AddClick(() => GameTools.FocusWorldMapOnLevel(row.Level, WayIn.List));
        return row;
    }

    void Refresh()
    {
        levels = Data.GetListLevelNumbers();
        var view = ui.Scroll_View.Panel.ViewSize;
        int height = (int)view.Y + Spacing * (levels.Count - 1);
        (ui.ScrollViewBackground.Width, ui.ScrollViewBackground.Height) = ((int)view.X - SideMargin, height);
        ui.ScrollViewBackground.Transform.LocalPosition = new Vector3(0, (view.Y - height) / 2, 1);
    }

    void PositionOnOpen()
    {
        // Whoever has finished no world yet looks for the first.
        bool showsNewest = pendingLevel == -1 && Data.ShouldShowNewLevel() && PlayerTotals.Now.Worlds > 0;
        int level = showsNewest ? WorldListDataModule.NewestLevelNumber : pendingLevel != -1 ? pendingLevel : WorldMap.GetLastEnteredWorld();
        JumpToIndex(Math.Max(0, levels.IndexOf(level)));
        if (showsNewest) EventCenter.Send(LocalMessageType.CC_REFRESH_LEVELLISTVIE_SHOWNEWLEVEL);
        pendingLevel = -1;
    }

    void JumpToIndex(int index)
    {
        ReleaseAllRows();
        BindRow(index);
        var place = PlaceOf(index);
        ui.Scroll_View.Transform.LocalPosition = listStart - place;
        ui.Scroll_View.Panel.ClipOffset = clipStart + new Vector2(place.X, place.Y);
        if (ui.Scroll_View.GetComponent<SpringMove>() is { } spring) spring.Enabled = false;
    }

    /// <summary>Once a frame: lets the rows glow towards the middle, and brings them to where the list has moved on.</summary>
    void UpdateRows()
    {
        var centre = ui.Scroll_View.Panel.WorldCorners.Centre;
        int before = middle;
        float least = float.MaxValue;
        foreach (var row in used)
        {
            float distance = Vector3.Distance(row.Root.Transform.Position, centre);
            row.bglight.Alpha = Math.Max(0, 1 - distance / GlowRange);
            if (distance > least) continue;
            (middle, least) = (row.Index, distance);
        }
        foreach (var row in used) row.card.IsMain = row.Index == middle;
        if (middle != before) MoveRows();
    }

    /// <summary>The worlds from the middle to where the list goes, and the ones before and behind, have rows, and no others.</summary>
    void MoveRows()
    {
        if (middle == Nowhere) return;
        int end = goal == Nowhere ? middle : goal;
        int first = Math.Max(0, Math.Min(middle, end) - 1), last = Math.Min(levels.Count - 1, Math.Max(middle, end) + 1);
        for (int i = used.Count - 1; i >= 0; i--)
            if (used[i].Index < first || used[i].Index > last) ReleaseRow(used[i]);
        for (int i = first; i <= last; i++)
            if (!IsBound(i)) BindRow(i);
    }

    bool IsBound(int index)
    {
        foreach (var row in used)
            if (row.Index == index) return true;
        return false;
    }

    void BindRow(int index)
    {
        var row = free.Count > 0 ? free[^1] : MakeRow();
        free.Remove(row);
        used.Add(row);
        row.Index = index;
        row.Root.Transform.LocalPosition = PlaceOf(index);
        row.Root.SetActive(true);
        row.bglight.Alpha = 0;
        row.SetData(levels[index], levels.Count);
    }

    void ReleaseRow(LevelListItem row)
    {
        row.Index = Nowhere;
        row.Root.SetActive(false);
        used.Remove(row);
        free.Add(row);
    }

    /// <summary>Lets go of the worlds' pictures too.</summary>
    void ReleaseAllRows()
    {
        foreach (var row in used.ToArray())
        {
            ReleaseRow(row);
            ThumbnailMaterials.ReleaseWorldTextures(row.Level);
        }
        middle = goal = Nowhere;
    }

    static Vector3 PlaceOf(int index) => new(0, -index * Spacing, 0);
}
