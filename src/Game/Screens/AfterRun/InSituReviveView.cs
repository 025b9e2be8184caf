namespace Fivelane.Game;

public sealed record InSituResurrectionUI(Transform place, Sprite ball, ItemChange label_change, Label progress,
    Label explain_1, Label explain_2, Button btn, Label btn_label, Button close) : Widgets;

/// <summary>Offers to go on where the ball fell, for super hearts or by the privilege. A super heart won a moment ago is used at once.</summary>
public sealed class InSituReviveView() : View<InSituResurrectionUI>(ViewNames.InSituResurrectionViewModule), IBackKeyScreen
{
    /// <summary>The open place stays beside the words and on the screen.</summary>
    const float Farthest = 170, Lowest = 148, Highest = 240;

    /// <summary>What the button does, as it says: the privilege may end while the offer is read.</summary>
    Action goOn = static () => { };

    static int Cost => RevivePrivilegeDataModule.SuperHeartReviveCost;
    static bool InTower => ClimbingTowerDataModule.InTowerMode;

    protected override LocalMessageType[] Events =>
    [
        LocalMessageType.CC_CLOSE_PURCHASE_SUPER_HEART_UI, LocalMessageType.CC_CHANGE_TIME_FORWARD, LocalMessageType.CC_REFRESH_TIME,
        LocalMessageType.CC_PROP_REFRESH,
    ];

    public override void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_CLOSE_PURCHASE_SUPER_HEART_UI) OnSuperHeartsAdded((int)e.Payload!);
        else if (IsOpen) SetUpOffer();
    }

    public override void OnShow()
    {
        PlaceOverBall();
        ui.ball.SpriteName = Modules.Get<RoleFragCollectDataModule>().roleRecords[BallDataModule.RunRole].spriteName;
        ui.progress.Write(FinishManager.ProgressPercentage + "%");
        SetUpOffer();
        LockButtons(false);
    }

    public void OnBackKey()
    {
        if (RevivePrivilegeDataModule.reviveBackKeyEnabled) OnClose();
    }

    /// <summary>The veil opens where the ball fell.</summary>
    void PlaceOverBall()
    {
        if (Ball.Present.OrNull() is not { } ball || Camera.Main is not { } eye) return;
        var pixel = eye.WorldToScreen(ball.Transform.Position);
        float unit = UiRoot.ActiveHeight / Screen.Height;
        float x = (pixel.X - Screen.Width / 2f) * unit, y = (pixel.Y - Screen.Height / 2f) * unit;
        ui.place.LocalPosition = new Vector3(Math.Clamp(x, -Farthest, Farthest), Math.Clamp(y, Lowest, Highest), 0);
    }

    void SetUpOffer()
    {
        if (RevivePrivilegeDataModule.CanUsePrivilegeRevive)
        {
            var left = RevivePrivilegeDataModule.Privilege.Left + TimeSpan.FromHours(1); // a begun hour counts
            ui.explain_1.Say(Texts.FreeRevivesLeft, RevivePrivilegeDataModule.privilegeRevivesLeft);
            ui.explain_2.Say(Texts.PrivilegeTimeLeft, left.Days, left.Hours);
            ui.btn_label.Say(Texts.RollOnFree);
            goOn = OnUseFree;
        }
        else
        {
            ui.explain_1.Say(Texts.ReviveHere);
            ui.explain_2.Say(Texts.SuperHeartsExplained);
            ui.btn_label.Say(static () => $"{LanguageManager.GetText(Texts.RollOn)} (−{Cost})");
            goOn = OnUseSuperHearts;
        }
    }

    [Click("btn")]
    void OnClick() => goOn();

    void OnUseFree()
    {
        RevivePrivilegeDataModule.CountFree();
        ContinueInPlace();
    }

    /// <summary>Hearts were won where there are some, or free revives bought.</summary>
    void OnSuperHeartsAdded(int won)
    {
        Views.Open(ViewNames.InSituResurrectionViewModule);
        if (won == 0 || PropUtil.Super_Heart < Cost) return; // revives are free now, or further hearts can be won
        LockButtons(true);
        ui.label_change.Show(won, OnUseSuperHearts);
    }

    void OnUseSuperHearts()
    {
        int cost = Cost;
        if (PropUtil.Super_Heart < cost)
        {
            Close();
            Views.Open(ViewNames.PurchaseSuperHeartViewModule);
            return;
        }
        LockButtons(true);
        ui.label_change.Show(-cost, () =>
        {
            PropUtil.Super_Heart -= cost;
            RevivePrivilegeDataModule.CountPaid();
            ContinueInPlace();
        });
    }

    /// <summary>What the fall has cost comes back, too.</summary>
    void ContinueInPlace()
    {
        if (InTower) PropUtil.health++;
        else PropUtil.addProp(PropUtil.ID_BALL, 1);
        Close();
        SecondChances.Revive(EArchivingType.InSitu);
    }

    /// <summary>Leaving the tower's floor asks once more.</summary>
    [Click("close")]
    void OnClose()
    {
        if (InTower) EventCenter.Send(LocalMessageType.CC_OPEN_RETAIN_VIEW, RetainType.ClimbTower);
        else
        {
            Close();
            SecondChances.DeclineOnTheSpot();
        }
    }

    void LockButtons(bool locked)
    {
        RevivePrivilegeDataModule.reviveBackKeyEnabled = !locked;
        ui.btn.Enabled = ui.close.Enabled = !locked;
    }
}
