namespace Fivelane.Game;

// While things are collected: how many this run has found, and the way to the presents for them.
public sealed partial class ResultView
{
    static PresentGiftDataModule Presents => Modules.Get<PresentGiftDataModule>();
    static bool AreThereAny => Presents.IsActivityOn || Presents.CanTakeAny;

    void ShowCollectFragment()
    {
        bool isShown = AreThereAny && !ui.container_tickets.ActiveSelf && !ui.container_health.ActiveSelf; // they stand there
        ui.sprite_frag.Object.SetActive(isShown);
        if (!isShown) return;
        ui.frag_point.SetActive(Presents.CanTakeAny);
        ui.frag_num.SetActive(Presents.collectedThisRun > 0);
        ui.label_frag_num.Write($"+{Presents.collectedThisRun}");
        if (Presents.collectedThisRun > 0) ui.sprite_frag.Play();
    }

    /// <summary>With its last present the event may be over.</summary>
    void HideCollectFragment()
    {
        ui.frag_point.SetActive(Presents.CanTakeAny);
        if (!AreThereAny) ui.sprite_frag.Object.SetActive(false);
    }

    [Click("sprite_frag")]
    void OnClickFragment() => PresentGiftView.Open(EOpenType.Result);
}
