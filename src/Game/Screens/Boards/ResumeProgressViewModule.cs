namespace Fivelane.Game;

public sealed record DialogResume : Widgets;

/// <summary>Offers to fetch better results from the server, for whoever has lost some or plays on a second device.</summary>
public sealed class ResumeProgressViewModule() : View<DialogResume>(ViewNames.ResumeProgressViewModule)
{
    [Click("ResumeProgress")]
    void OnClickResume()
    {
        if (!App.IsNetworkReachable)
        {
            UITools.ShowMessage(Texts.Offline);
            return;
        }
        Close();
        UITools.WaitFor<bool>(UserServerClient.RequestSync, static isFetched => UITools.ShowMessage(isFetched ? Texts.Fetched : Texts.NotFetched));
    }

    [Click("Feedback")]
    void OnClickFeedback()
    {
        Close();
        Views.Open(ViewNames.LetterViewModule);
    }

    [Click("All_close")]
    void OnClickClose() => Close();
}
