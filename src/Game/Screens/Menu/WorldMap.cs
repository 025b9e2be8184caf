namespace Fivelane.Game;

/// <summary>What stays in place while the worlds' pages go by: the way in, the arrows, and how long a world is open.</summary>
public sealed partial class WorldMap
{
    const float Seconds = 0.3f;

    static readonly DayMark lastChoice = new("key_driftmoor_games_chooselevel");

    readonly LoginUI ui;
    readonly LoginViewModule pages;

    public WorldMap(LoginUI ui, LoginViewModule pages)
    {
        (this.ui, this.pages) = (ui, pages);
        ui.RightButton.SetClick(OnClickRightButton);
        ui.LeftButton.SetClick(OnClickLeftButton);
        ui.backToStartBtn.SetClick(OnClickBackToStart);
        ui.CloseButton.SetClick(() => pages.LeaveWorldPage(Seconds));
        ui.LevelButton.SetClick(EnterSelectedLevel);
    }

    static LoginDataModule Levels => Modules.Get<LoginDataModule>();

    /// <summary>The last page has been reached.</summary>
    bool AtLastWorld => pages.SelectedKey == pages.Nodes.Count;

    /// <summary>Shows the controls, in the colours of the world in view.</summary>
    public void Show(bool visible, SelectType openedFrom)
    {
        ui.m_selectLevelForDontMove.SetActive(visible);
        if (!visible) return;
        var colour = MaterialManager.PaletteOf(pages.SelectedLevel).GuiDarkColor;
        WorldColours.Tint(ui.WorldRankingButton.GetComponent<Button>()!, colour);
        foreach (var button in (ReadOnlySpan<Button>)[ui.RightButton, ui.LeftButton, ui.backToStartBtn, ui.CloseButton])
        {
            WorldColours.Tint(button, colour);
            button.Object.SetActive(openedFrom == SelectType.DefaultIn || button == ui.CloseButton);
        }
    }

    /// <summary>After the last world comes the first.</summary>
    public void OnClickRightButton()
    {
        if (AtLastWorld) Focus(1);
        else StepForward();
    }

    /// <summary>Before the first world comes the last.</summary>
    public void OnClickLeftButton()
    {
        if (pages.SelectedKey == 1) Focus(pages.Nodes.Count);
        else pages.FocusPreviousKey(Seconds);
    }

    /// <summary>The list lies behind the last world.</summary>
    public void SwipeForward()
    {
        if (AtLastWorld) pages.ShowTab(HomeTab.LevelList);
        else StepForward();
    }

    public void OnClickBackToStart()
    {
        pages.SetSelectType(SelectType.DefaultIn);
        pages.ShowTab(HomeTab.LevelList);
    }

    /// <summary>Back to the list or set that the page was opened from.</summary>
    public void OnClickClose()
    {
        var tab = pages.GetSelectType == SelectType.ListIn ? HomeTab.LevelList : HomeTab.LevelSet;
        pages.SetSelectType(SelectType.DefaultIn);
        pages.ShowTab(tab);
    }

    void StepForward()
    {
        Log.Message("----------> OnClickRightButton");
        pages.FocusNextKey(Seconds);
        lastChoice.SetToday();
    }

    void Focus(int key) => pages.Focus(key, false, Seconds);
}
