namespace Fivelane.Game;

public sealed record LevelRewardUI(Sprite texture_gift_box, SceneObject bg_front, GridLayout grid, Sprite[] thing, Label[] label_num, Label label_guidence, Button btn_go) : Widgets;

/// <summary>A gift box that shakes and opens. What it holds is the player's before he sees it.</summary>
public sealed class LevelRewardViewModule() : View<LevelRewardUI>(ViewNames.LevelRewardViewModule)
{
    const float Rest = 0.6f, Shaking = 1, Swings = 5, MostDegrees = 5, BeforeGoingOn = 0.6f;

    /// <summary>The size of several things beside each other.</summary>
    const float Together = 0.5f;

    RewardEntry entry = new(RewardKind.Level);

    protected override LocalMessageType[] Events => [LocalMessageType.CC_OPEN_LEVEL_REWARD_VIEW];

    public override void HandleEvent(UiEvent e)
    {
        if (e.Payload is RewardEntry next) entry = next;
    }

    public override void OnShow()
    {
        var things = entry.kind == RewardKind.Level ? [LevelRewardDataModule.DrawReward()] : TakeTowerRewards();
        for (int i = 0; i < ui.thing.Length; i++)
        {
            ui.thing[i].Object.SetActive(i < things.Count);
            if (i >= things.Count) continue;
            ui.thing[i].SpriteName = ItemPictures.Of(things[i].Item);
            ui.label_num[i].Write($"× {things[i].Count}");
        }
        if (things.Count > 1) ui.grid.Transform.LocalScale = new Vector3(Together, Together, 1);
        ui.grid.Reposition();
        ui.texture_gift_box.SpriteName = Box(isOpen: false);
        CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_RECOMMEND_LEVEL_REWARD_SHAKE, OpenBox());
    }

    public override void OnHide()
    {
        CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_RECOMMEND_LEVEL_REWARD_SHAKE);
        base.OnHide();
        EventCenter.Send(LocalMessageType.CC_CLOSE_LEVEL_REWARD_VIEW);
    }

    /// <summary>All that the floor owes, each thing once.</summary>
    static List<(int Item, int Count)> TakeTowerRewards()
    {
        List<(int, int)> things = [.. ClimbingTowerDataModule.DueRewards.SelectMany(static r => r.Items).GroupBy(static i => i.Item, static (item, all) => (item, all.Sum(static i => i.Count)))];
        ClimbingTowerDataModule.PayRewards();
        return things;
    }

    IEnumerator<Wait> OpenBox()
    {
        yield return Wait.Seconds(Rest);
        for (float t = 0; t < Shaking; t += Time.Delta)
        {
            ui.texture_gift_box.Transform.LocalAngles = new Vector3(0, 0, MostDegrees * MathF.Sin(Swings * MathF.Tau * t));
            yield return Wait.NextFrame;
        }
        ui.texture_gift_box.Transform.LocalAngles = Vector3.Zero;
        ui.texture_gift_box.SpriteName = Box(isOpen: true);
        ui.bg_front.SetActive(true);
        yield return Wait.Seconds(BeforeGoingOn);
        ui.label_guidence.Object.SetActive(true);
        ui.btn_go.Object.SetActive(true);
    }

    /// <summary>The higher the floor, the warmer its box.</summary>
    string Box(bool isOpen)
    {
        string hue = (entry.kind, entry.level) switch { (RewardKind.Level, _) or (_, > 4) => "red", (_, > 2) => "blue", _ => "green" };
        return $"gift_{hue}_{(isOpen ? "open" : "closed")}";
    }

    [Click("btn_go")]
    void OnClickGo() => Close();
}
