namespace Fivelane.Game;

/// <summary>What a run may bring besides its result. It lies over the result, one thing at a time; what has to wait comes with a later one.</summary>
static class AfterResult
{
    static readonly Action[] surprises =
        [FirstCollectFragView.OpenIfDue, PresentGiftView.OpenIfDue, FragPopupView.OpenIfDue, StartWelfareView.GiveIfDue];

    /// <summary>For a result that the player sees for the first time.</summary>
    public static void Show()
    {
        foreach (var open in surprises)
            if (Views.IsInFront(ViewNames.ResultNormalViewModule)) open();
    }
}
