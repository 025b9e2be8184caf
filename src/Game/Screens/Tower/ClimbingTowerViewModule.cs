namespace Fivelane.Game;

public sealed record ClimbingTowerUI(SceneObject all_bg, WorldPicture[] texture_level_, Sprite[] mask_, Sprite[] gift_,
    SceneObject[] percent_50_, SceneObject[] done_, SceneObject[] link_, Transform here, SceneObject health, Label health_num, Label label_explain,
    SceneObject restore, Label time) : Widgets;

/// <summary>
/// The board of the climbing tower. What the last run earned fills its floor and opens its gift here; whoever is out of hearts sees the
/// tower empty itself, and waits or pays with keys.
/// </summary>
public sealed partial class ClimbingTowerViewModule() : View<ClimbingTowerUI>(ViewNames.ClimbingTowerViewModule), IBackKeyScreen
{
    /// <summary>The board goes back to its button on the home page; a press finds nothing on it any more.</summary>
    bool isClosing;

    /// <summary>Hearts were filled: the run that lies below can't go on as if nothing had been.</summary>
    public bool healthRefilled { get; set; }

    static bool IsComplete => ClimbingTowerDataModule.IsTowerComplete;
    ClimbingTowerMono Board => ui.Root.GetComponent<ClimbingTowerMono>()!;

    protected override LocalMessageType[] Events => [LocalMessageType.CC_HEALTH_CHANGE, LocalMessageType.CC_CLOSE_LEVEL_REWARD_VIEW];

    public override void OnShow()
    {
        healthRefilled = isClosing = false;
        if (PropUtil.health < 1) ClimbingTowerDataModule.ResetPending = true;
        foreach (var (number, floor) in ClimbingTowerDataModule.Floors)
        {
            ui.texture_level_[number - 1].Show(floor.level);
            ButtonOf(number).SetClick(() => OnFloorClick(number));
        }
        shownFloor = CurrentFloor;
        ShowFloors();
        RefreshGiftBoxes();
        RefreshHealthArea();
        if (ClimbingTowerDataModule.HasPendingReward) FillFloor();
        else GoOn();
    }

    public override void OnHide()
    {
        Board.Stop();
        base.OnHide();
    }

    public override void HandleEvent(UiEvent e)
    {
        if (!IsOpen) return;
        if (e.Id == LocalMessageType.CC_HEALTH_CHANGE) RefreshHealthArea();
        else ShowFloors();
        if (!ClimbingTowerDataModule.HasPendingReward) GoOn();
    }

    /// <summary>Nothing is owed: the climb goes on where it stands, or begins anew.</summary>
    void GoOn()
    {
        if (ClimbingTowerDataModule.ResetPending) ResetTower();
        else PointToFloor();
        RefreshGiftBoxes();
    }

    void RefreshHealthArea()
    {
        int hearts = PropUtil.health;
        bool mustWait = hearts < 1 && !IsComplete;
        ui.health.SetActive(!IsComplete);
        ui.health_num.Write($"{hearts}/{ClimbingTowerDataModule.FullHealth}");
        ui.label_explain.Object.SetActive(!mustWait);
        ui.restore.SetActive(mustWait);
        if (IsComplete) ui.label_explain.Say(Texts.TowerDone);
        else ui.label_explain.Say(static () => $"{LanguageManager.GetText(Texts.TowerFall)}\n{LanguageManager.GetText(Texts.TowerStartOver)}");
        if (mustWait) Board.PlayTime(ui.time);
        else Board.StopTime();
    }

    [Click("btn_fill")]
    void OnFillClick()
    {
        if (isClosing) return;
        if (PropUtil.Get_YaoShi < ClimbingTowerDataModule.KeysForHearts) Views.Open(ViewNames.FillHealthViewModule);
        else FillHearts();
    }

    /// <summary>Takes keys for hearts, whoever offers it. They may have come back by themselves while the player got the keys.</summary>
    public void FillHearts()
    {
        if (PropUtil.health >= ClimbingTowerDataModule.FullHealth) return;
        PropUtil.addProp(PropUtil.ID_KEY, -ClimbingTowerDataModule.KeysForHearts);
        healthRefilled = true;
        PropUtil.health = ClimbingTowerDataModule.FullHealth;
    }

    void OnFloorClick(int floor)
    {
        if (isClosing || floor != CurrentFloor || ClimbingTowerDataModule.HasPendingReward || PropUtil.health < 1) return;
        Close();
        GameTools.EnterNow(ClimbingTowerDataModule.CurrentFloorLevel, WayIn.Tower);
    }

    void IBackKeyScreen.OnBackKey() => OnCloseClick();

    /// <summary>A result below is left as well, unless the same floor can be played again from it.</summary>
    [Click("close")]
    void OnCloseClick()
    {
        if (isClosing) return;
        if (GameTools.IsInMenu)
        {
            ShrinkAway();
            return;
        }
        Close();
        if (!ClimbingTowerDataModule.InTowerMode) return;
        bool canGoOn = !IsComplete && PropUtil.health > 0 && !healthRefilled && !ClimbingTowerDataModule.HasPendingReward
            && ClimbingTowerDataModule.CurrentFloorLevel == CurrentWorld.Num;
        if (canGoOn) return;
        Views.CloseAll();
        EventCenter.Send(LocalMessageType.CC_GAME_ESC);
    }

    void ShrinkAway()
    {
        isClosing = true;
        ui.all_bg.SetActive(false);
        ui.Root.GetComponent<ScaleTween>()!.PlayForward();
        var way = ui.Root.GetComponent<PositionTween>()!;
        way.SetFinished(Close);
        way.PlayForward();
    }
}
