namespace Fivelane.Game;

public sealed record ReceiveCollectionRewardUI(SceneObject lowreward, SceneObject mediumreward, SceneObject mediumreward_cn, SceneObject highreward,
    SceneObject highrewardwithball) : Widgets;

/// <summary>Shows which present of the collecting event the player has just been given.</summary>
public sealed class ReceiveCollectionRewardViewModule() : View<ReceiveCollectionRewardUI>(ViewNames.ReceiveCollectionRewardViewModule)
{
    /// <summary>Set before it opens.</summary>
    public EGiftType giftType;

    public override void OnShow() => (giftType switch
    {
        EGiftType.low => ui.lowreward,
        EGiftType.medium => ui.mediumreward,
        EGiftType.medium_cn => ui.mediumreward_cn,
        EGiftType.high_with_ball => ui.highrewardwithball,
        _ => ui.highreward,
    }).SetActive(true);

    [Click("btn_get")]
    void OnGet() => Close();
}
