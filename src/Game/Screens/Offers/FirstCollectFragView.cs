namespace Fivelane.Game;

public sealed record FirstCollectFragUI(Label label_num) : Widgets;

/// <summary>Begins the collecting event with the first things that a run has brought, and leads to its presents.</summary>
public sealed class FirstCollectFragView() : View<FirstCollectFragUI>(ViewNames.FirstCollectFragUI)
{
    static PresentGiftDataModule Data => Modules.Get<PresentGiftDataModule>();

    /// <summary>For the results of a run.</summary>
    public static void OpenIfDue()
    {
        if (!Data.CanStartActivity || CurrentWorld.Num != LevelSetDataModule.FirstNight || Data.collectedThisRun == 0) return;
        Views.Open(ViewNames.FirstCollectFragUI);
        Data.StartActivity();
    }

    public override void OnShow() => ui.label_num.Write($"× {Data.collectedThisRun}");

    [Click("KnowButton")]
    void OnKnow()
    {
        PresentGiftView.Open(EOpenType.Result);
        Close();
    }

    [Click("close")]
    void OnClose() => Close();
}
