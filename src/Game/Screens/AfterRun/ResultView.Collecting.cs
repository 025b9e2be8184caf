namespace Fivelane.Game;

// While things are collected: how many this run has found, and the way to the presents for them.
public sealed partial class ResultView
{
    static PresentGiftDataModule Collecting => Modules.Get<PresentGiftDataModule>();

    void ShowCollectFragment()
    {
        bool isOn = Collecting.IsActivityOn && !ui.container_tickets.ActiveSelf && !ui.container_health.ActiveSelf; // they stand there
        ui.sprite_frag.Object.SetActive(isOn);
        if (!isOn) return;
        ui.frag_num.SetActive(Collecting.collectedThisRun > 0);
        ui.label_frag_num.Write($"+{Collecting.collectedThisRun}");
        if (Collecting.collectedThisRun > 0) ui.sprite_frag.Play();
    }

    /// <summary>With its last present the event may be over.</summary>
    void HideCollectFragment()
    {
        if (!Collecting.IsActivityOn) ui.sprite_frag.Object.SetActive(false);
    }

    [Click("sprite_frag")]
    void OnClickFragment() => Views.Open(ViewNames.PresentGiftViewModule);
}
