namespace Fivelane.Game;

// The floors: what is climbed is golden, and the hand points to where it goes on.
public sealed partial class ClimbingTowerView
{
    static readonly string[] hues = ["green", "green", "blue", "blue", "red", "red"];

    void ShowBoard()
    {
        int current = ClimbingTowerDataModule.CurrentFloor;
        bool fills = ClimbingTowerDataModule.HasPendingReward && ClimbingTowerDataModule.MaskChangePending;
        for (int floor = 1; floor <= ui.mask_.Length; floor++)
        {
            bool isClimbed = floor < current;
            ui.mask_[floor - 1].Show(isClimbed ? 1 : floor == current ? fills ? FilledBefore : Filled : 0);
            ui.gift_[floor - 1].SpriteName = $"gift_{hues[floor - 1]}_{(isClimbed ? "open" : "closed")}";
            ui.done_[floor - 1].SetActive(isClimbed);
            if (floor <= ui.link_.Length) ui.link_[floor - 1].SetActive(isClimbed);
        }
        PointTo(current);
    }

    static float Filled => ClimbingTowerDataModule.ProgressStep / 100f;

    /// <summary>How far the floor was filled before the run that has just earned something.</summary>
    static float FilledBefore => ClimbingTowerDataModule.CurrentState == TowerState.Reward_100 ? 0.5f : 0;

    void PointTo(int floor)
    {
        bool isOnBoard = floor <= ui.mask_.Length;
        ui.here.Object.SetActive(isOnBoard);
        ShowHand();
        if (!isOnBoard) return;
        ui.here.LocalPosition = ui.texture_level_[floor - 1].Transform.Parent!.LocalPosition;
        var place = ClimbingTowerDataModule.HandPositions[floor - 1];
        (ui.hand.From, ui.hand.To) = (ui.hand.Transform.LocalPosition, place);
        ui.hand.ResetToStart();
        ui.hand.PlayForward();
    }

    /// <summary>Only where a press would start a run.</summary>
    void ShowHand() => ui.hand.Object.SetActive(!IsComplete && !ClimbingTowerDataModule.HasPendingReward && PropUtil.health > 0);

    /// <summary>The gift waits for the floor to fill.</summary>
    void FillFloor()
    {
        int floor = ClimbingTowerDataModule.CurrentFloor;
        ui.gift_[floor - 1].GetComponent<RotationTween>()!.PlayForward();
        if (ClimbingTowerDataModule.MaskChangePending) ui.mask_[floor - 1].Run(Filled, () => OpenGift(floor));
        else OpenGift(floor);
        ClimbingTowerDataModule.MaskChangePending = false;
    }

    void OpenGift(int floor)
    {
        if (!IsOpen || !ClimbingTowerDataModule.HasPendingReward) return;
        EventCenter.Send(LocalMessageType.CC_OPEN_LEVEL_REWARD_VIEW, new RewardEntry(RewardKind.ClimbTower, floor));
        Views.Open(ViewNames.LevelRewardViewModule);
        ShowHealth();
    }

    /// <summary>Without hearts the climb begins anew: all floors run empty.</summary>
    void StartOverAgain()
    {
        ClimbingTowerDataModule.Reset();
        if (IsComplete) return;
        foreach (var mask in ui.mask_) mask.Run(0, static () => { });
        ui.mask_[0].Run(0, () => { if (IsOpen) ShowBoard(); });
    }
}
