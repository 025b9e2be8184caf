namespace Fivelane.Game;

public sealed record TutorialUI(Button btn_yes) : Widgets;

/// <summary>Explains the steering once, over a run that waits. The way on appears when there was time to read, and sets the run up anew.</summary>
public sealed class TutorialViewModule() : View<TutorialUI>(ViewNames.TutorialViewModule), IBackKeyScreen
{
    protected override LocalMessageType[] Events => [LocalMessageType.CC_TUORIAL_BUTTON_SHOW];

    public override void HandleEvent(UiEvent e)
    {
        if (IsOpen) ui.btn_yes.Object.SetActive(true);
    }

    public override void OnShow()
    {
        foreach (string below in (ReadOnlySpan<string>)[ViewNames.MainViewModule, ViewNames.PromptViewModule])
            if (Views.IsOpen(below)) Views.Close(below);
    }

    /// <summary>Like its button, once there was time to read.</summary>
    public void OnBackKey()
    {
        if (ui.btn_yes.Object.ActiveSelf) OnClickOk();
    }

    [Click("btn_yes")]
    void OnClickOk()
    {
        if (GameManager.m_archivingController is { m_currentArchivingData: not null } or { m_archivingInSituData: not null })
            GameManager.ArchivingEndGame();
        else GameManager.SetEndGame(true);
        Close();
    }
}
