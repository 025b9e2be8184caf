namespace Fivelane.Game;

public sealed record LocalPlumageUI : Widgets;

/// <summary>Presents the newest world.</summary>
public sealed class LocalPlumageViewModule() : View<LocalPlumageUI>(ViewNames.LocalPlumageViewModule), IBackKeyScreen
{
    const int NewestWorld = WorldListDataModule.NewestLevelNumber;

    public override void OnShow()
    {
        NewLevelDataModule.RecordLocalPlumageShown();
        ui.Root.GetComponent<WorldCard>()!.Show(NewestWorld);
    }

    /// <summary>The tower is presented next, while there is something to climb.</summary>
    public void OnBackKey()
    {
        Close();
        if (!ClimbingTowerDataModule.IsTowerComplete) Views.Open(ViewNames.ClimbingTowerViewModule);
    }

    [Click("btn_go")]
    void OnGoClick()
    {
        Close();
        EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.LevelSet);
    }

    [Click("close")]
    void OnCloseClick() => Close();
}
