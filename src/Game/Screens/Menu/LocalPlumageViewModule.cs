namespace Fivelane.Game;

public sealed record LocalPlumageUI : Widgets;

/// <summary>Presents the newest world.</summary>
public sealed class LocalPlumageViewModule() : View<LocalPlumageUI>(ViewNames.LocalPlumageViewModule)
{
    const int NewestWorld = WorldNumbers.Last;

    public override void OnShow()
    {
        NewLevelDataModule.RecordLocalPlumageShown();
        ui.Root.GetComponent<WorldCard>()!.Show(NewestWorld);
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
