namespace Fivelane.Game;

// The floors: what is climbed is golden, and the hand points to where it goes on.
public sealed partial class ClimbingTowerViewModule
{
    /// <summary>The floor that the hand pointed to last.</summary>
    int shownFloor;

    static int CurrentFloor => ClimbingTowerDataModule.CurrentFloor;
    static float Filled => ClimbingTowerDataModule.ProgressStep / 100f;

    /// <summary>How far the floor was filled before the run that has just earned something.</summary>
    static float FilledBefore => ClimbingTowerDataModule.CurrentState == TowerState.Reward_100 ? 0.5f : 0;

    /// <summary>The ball of a floor whose half is climbed waits there; it goes on from there.</summary>
    void ShowFloors()
    {
        for (int floor = 1; floor <= ui.mask_.Length; floor++)
        {
            ClimbingTowerMono.Draw(ui.mask_[floor - 1], floor < CurrentFloor ? 1 : floor == CurrentFloor ? Filled : 0);
            ui.percent_50_[floor - 1].SetActive(floor == CurrentFloor && ClimbingTowerDataModule.ProgressStep == 50);
        }
    }

    /// <summary>Boxes are open below the floor that is next, and the way up to it is golden.</summary>
    void RefreshGiftBoxes()
    {
        for (int floor = 1; floor <= ui.gift_.Length; floor++)
        {
            bool isClimbed = floor < CurrentFloor;
            var box = LevelRewardDataModule.BoxOf(floor);
            ui.gift_[floor - 1].SpriteName = isClimbed ? box.Open : box.Closed;
            ui.done_[floor - 1].SetActive(isClimbed);
            if (floor <= ui.link_.Length) ui.link_[floor - 1].SetActive(isClimbed);
            ButtonOf(floor).IsMain = ButtonOf(floor).Enabled = floor == CurrentFloor; // the others are only there to be seen
        }
        ui.here.Object.SetActive(!IsComplete);
        if (!IsComplete) ui.here.LocalPosition = ButtonOf(CurrentFloor).Transform.LocalPosition;
    }

    Button ButtonOf(int floor) => ui.texture_level_[floor - 1].Transform.Parent!.Object.GetComponent<Button>()!;

    void PointToFloor()
    {
        Board.PlayHandAni(fromBelow: CurrentFloor == shownFloor + 1);
        shownFloor = CurrentFloor;
    }

    /// <summary>The gift shakes; it opens once the floor is filled as far as it was climbed.</summary>
    void FillFloor()
    {
        int floor = CurrentFloor - 1;
        Board.PlayShakeAni(ui.gift_[floor].Transform);
        bool fills = ClimbingTowerDataModule.MaskChangePending;
        ClimbingTowerDataModule.MaskChangePending = false;
        if (!fills)
        {
            OpenFloorReward();
            return;
        }
        var half = ui.percent_50_[floor];
        half.SetActive(false);
        Board.PlayMaskAni(ui.mask_[floor], FilledBefore, Filled, OpenFloorReward, ClimbingTowerDataModule.ProgressStep == 50 ? half : null);
    }

    void OpenFloorReward()
    {
        if (isClosing || !ClimbingTowerDataModule.HasPendingReward) return;
        Board.StopShake();
        EventCenter.Send(LocalMessageType.CC_OPEN_LEVEL_REWARD_VIEW, new RewardEntry(RewardKind.ClimbTower, CurrentFloor));
        Views.Open(ViewNames.LevelRewardViewModule);
        RefreshHealthArea();
    }

    /// <summary>Without hearts the climb begins anew: all floors run empty.</summary>
    void ResetTower()
    {
        var (climbed, last) = (CurrentFloor, Filled);
        ClimbingTowerDataModule.Reset();
        if (IsComplete) return;
        Board.StopHandAni();
        Board.StopShake();
        foreach (var half in ui.percent_50_) half.SetActive(false);
        Board.PlayResetAni(ui.mask_[..climbed], last);
        shownFloor = CurrentFloor;
    }
}
