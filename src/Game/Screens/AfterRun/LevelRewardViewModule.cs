namespace Fivelane.Game;

public sealed record LevelRewardUI(Sprite texture_gift_box, SceneObject bg_front, RewardPanel percent50, RewardPanel percent100,
    Label label_guidence, Button btn_go) : Widgets;

/// <summary>A gift box that shakes and opens. What it holds is the player's before he sees it.</summary>
public sealed class LevelRewardViewModule() : View<LevelRewardUI>(ViewNames.LevelRewardViewModule)
{
    const float Rest = 0.6f, Shaking = 1, Swings = 5, MostDegrees = 5, BeforeGoingOn = 0.6f;

    /// <summary>How far two rewards lie from the place of a single one.</summary>
    const float Apart = 172;

    RewardEntry entry = new(RewardKind.Level);

    /// <summary>What a gift of somebody else holds; null for those that the game draws.</summary>
    IReadOnlyList<(int Item, int Count)>? given;

    /// <summary>Shows what the player has just been given.</summary>
    /// <param name="text">says what for</param>
    public static void ShowGift(IReadOnlyList<(int Item, int Count)> things, int text = Texts.YourReward)
    {
        var box = Views.GetView<LevelRewardViewModule>(ViewNames.LevelRewardViewModule)!;
        box.given = things;
        Views.Open(ViewNames.LevelRewardViewModule);
        box.ui.label_guidence.Say(text);
    }

    protected override LocalMessageType[] Events => [LocalMessageType.CC_OPEN_LEVEL_REWARD_VIEW];

    public override void HandleEvent(UiEvent e)
    {
        if (e.Payload is RewardEntry next) entry = next;
    }

    public override void OnShow()
    {
        if (given is not null) ui.percent50.Show(given);
        else if (entry.kind == RewardKind.Level) TakeGift();
        else TakeTowerRewards();
        ui.texture_gift_box.SpriteName = LevelRewardDataModule.BoxOf(entry.level).Closed;
        CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_RECOMMEND_LEVEL_REWARD_SHAKE, OpenBox());
    }

    public override void OnHide()
    {
        CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_RECOMMEND_LEVEL_REWARD_SHAKE);
        given = null;
        base.OnHide();
        EventCenter.Send(LocalMessageType.CC_CLOSE_LEVEL_REWARD_VIEW);
    }

    void TakeGift()
    {
        var kind = LevelRewardDataModule.DrawReward(out int count);
        ui.percent50.Show([(LevelRewardDataModule.ItemOf(kind), count)]);
    }

    /// <summary>All that the floor owes: for half of it, for its end, or for both.</summary>
    void TakeTowerRewards()
    {
        var due = ClimbingTowerDataModule.DueRewards;
        for (int i = 0; i < due.Count; i++)
        {
            var panel = due[i].Percent == 100 ? ui.percent100 : ui.percent50;
            panel.Show([.. due[i].Reward.Items], due[i].Percent, isAlone: due.Count == 1);
            if (due.Count > 1) panel.Transform.LocalPosition += new Vector3(0, i == 0 ? Apart : -Apart, 0);
        }
        ClimbingTowerDataModule.PayRewards();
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
        ui.texture_gift_box.SpriteName = LevelRewardDataModule.BoxOf(entry.level).Emptied;
        ui.bg_front.SetActive(true);
        yield return Wait.Seconds(BeforeGoingOn);
        ui.label_guidence.Object.SetActive(true);
        ui.btn_go.Object.SetActive(true);
    }

    [Click("btn_go")]
    void OnClickGo() => Close();
}
