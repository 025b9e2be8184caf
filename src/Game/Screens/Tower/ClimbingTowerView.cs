namespace Fivelane.Game;

public sealed record ClimbingTowerUI(WorldPicture[] texture_level_, TowerFill[] mask_, Sprite[] gift_, SceneObject[] done_, SceneObject[] link_, Transform here, PositionTween hand,
    SceneObject health, Label health_num, Label label_explain, SceneObject restore, Label time) : Widgets;

/// <summary>
/// The board of the climbing tower. What the last run earned fills its floor and opens its gift here; whoever is out of hearts sees the
/// tower empty itself, and waits or pays with keys.
/// </summary>
public sealed partial class ClimbingTowerView() : View<ClimbingTowerUI>(ViewNames.ClimbingTowerViewModule), IBackKeyScreen
{
    /// <summary>Hearts were filled: the run that lies below can't go on as if nothing had been.</summary>
    public bool healthRefilled { get; set; }

    static bool IsComplete => ClimbingTowerDataModule.IsTowerComplete;

    protected override LocalMessageType[] Events => [LocalMessageType.CC_HEALTH_CHANGE, LocalMessageType.CC_CLOSE_LEVEL_REWARD_VIEW];

    public override void OnShow()
    {
        healthRefilled = false;
        if (PropUtil.health < 1) ClimbingTowerDataModule.ResetPending = true;
        foreach (var (number, floor) in ClimbingTowerDataModule.Floors)
        {
            ui.texture_level_[number - 1].Show(floor.level);
            ui.texture_level_[number - 1].Transform.Parent!.Object.GetComponent<Button>()!.SetClick(() => PlayFloor(number));
        }
        ShowBoard();
        ShowHealth();
        if (ClimbingTowerDataModule.HasPendingReward) FillFloor();
        else if (ClimbingTowerDataModule.ResetPending) StartOverAgain();
    }

    public override void HandleEvent(UiEvent e)
    {
        if (!IsOpen) return;
        if (e.Id == LocalMessageType.CC_HEALTH_CHANGE) ShowHealth();
        else ShowBoard();
        if (ClimbingTowerDataModule.ResetPending && !ClimbingTowerDataModule.HasPendingReward) StartOverAgain();
    }

    void ShowHealth()
    {
        int hearts = PropUtil.health;
        bool mustWait = hearts < 1 && !IsComplete;
        ui.health.SetActive(!IsComplete);
        ui.health_num.Write($"{hearts}/{ClimbingTowerDataModule.FullHealth}");
        ui.label_explain.Object.SetActive(!mustWait);
        ui.restore.SetActive(mustWait);
        ShowHand();
        if (IsComplete) ui.label_explain.Say(Texts.TowerDone);
        else ui.label_explain.Say(static () => $"{LanguageManager.GetText(Texts.TowerFall)}\n{LanguageManager.GetText(Texts.TowerStartOver)}");
        if (mustWait) WaitForHearts();
    }

    /// <summary>They come back at a time that was set when the last one was lost.</summary>
    void WaitForHearts() => TweenTime.Run(ui.time.Object, PropUtil.HealthReturns, static () => PropUtil.health = ClimbingTowerDataModule.FullHealth);

    [Click("btn_fill")]
    void OnFillClick()
    {
        if (PropUtil.Get_YaoShi < ClimbingTowerDataModule.KeysForHearts) Views.Open(ViewNames.FillHealthViewModule);
        else FillHearts();
    }

    /// <summary>Takes keys for hearts, whoever offers it.</summary>
    public void FillHearts()
    {
        PropUtil.addProp(PropUtil.ID_KEY, -ClimbingTowerDataModule.KeysForHearts);
        healthRefilled = true;
        PropUtil.health = ClimbingTowerDataModule.FullHealth;
    }

    void PlayFloor(int floor)
    {
        if (floor != ClimbingTowerDataModule.CurrentFloor || ClimbingTowerDataModule.HasPendingReward || PropUtil.health < 1) return;
        Close();
        ClimbingTowerDataModule.InTowerMode = true;
        GameTools.EnterNow(ClimbingTowerDataModule.CurrentFloorLevel);
    }

    /// <summary>A result below is left as well, unless the same floor can be played again from it.</summary>
    [Click("close")]
    public void OnBackKey()
    {
        Close();
        if (GameTools.IsInMenu || !ClimbingTowerDataModule.InTowerMode) return;
        bool canGoOn = !IsComplete && PropUtil.health > 0 && !healthRefilled && !ClimbingTowerDataModule.HasPendingReward && ClimbingTowerDataModule.CurrentFloorLevel == CurrentWorld.Num;
        if (canGoOn) return;
        Views.CloseAll();
        EventCenter.Send(LocalMessageType.CC_GAME_ESC);
    }
}
