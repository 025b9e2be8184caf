namespace Fivelane.Game;

/// <summary>Passes the events about revives on to their stored counts.</summary>
public sealed class PropsDataModule() : DataModule(DataModuleNames.PropsDataModule,
    LocalMessageType.CC_REFRESH_PROPSDATAMODULE, LocalMessageType.CC_ENTER_LEVEL, LocalMessageType.CC_SET_REVIVEONCE,
    LocalMessageType.CC_RESET_SHOWBUYREVIVECOUNT, LocalMessageType.CC_SET_SHOWBUYREVIVEONCE, LocalMessageType.CC_EXPEND_REVIVEPROP,
    LocalMessageType.CC_SET_REVIVEPROP)
{
    readonly PropArchiveRecord propRecord = new();

    public override void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_REFRESH_PROPSDATAMODULE) propRecord.Refresh();
        else if (e.Id == LocalMessageType.CC_SET_SHOWBUYREVIVEONCE) Views.Open(ViewNames.ShoppingViewModule);
        else propRecord.OnEvent(e);
    }
}
