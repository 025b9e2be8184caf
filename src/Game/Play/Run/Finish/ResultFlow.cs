namespace Fivelane.Game;

/// <summary>Decides what follows a run. Until there are second chances and rewards, that is always the result.</summary>
public static class ResultFlow
{
    public static void ShowNextScreen()
    {
        if (!FinishManager.GoalReached) FinishManager.SaveProgress(false); // what was picked up counts after a death, too
        var views = Singleton<ViewManager>.Instance;
        views.SetUiActive(true);
        views.Open(ViewNames.ResultNormalViewModule);
    }
}
