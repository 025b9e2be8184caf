namespace Fivelane.Game;

// The heroes that the ball can be. Their button opens a row of four; a press on one chooses and closes, another on the button leads to all.
public sealed partial class GameHudView
{
    static readonly RoleKind[] inRow = [RoleKind.DefaultBall, RoleKind.ShieldBall, RoleKind.Basketball, RoleKind.EyeBall];

    /// <summary>As the layout shows them: the first one worn, the others not.</summary>
    (Color Worn, Color Other)? choiceColours;

    /// <summary>Hears whether the row is open: what a screen in front of this one says in its place would cover it.</summary>
    public static Action<bool>? RowToggled { get; set; }

    /// <summary>The row is open.</summary>
    public bool ballPanelOpen
    {
        get;
        private set
        {
            field = value;
            RowToggled?.Invoke(value);
        }
    }

    Sprite[] Choices => [ui.Icon_Defaultball, ui.Icon_shieldball, ui.Icon_basketball, ui.Icon_Eyeball];

    [Click("SwitchBall")]
    void OnHeroes()
    {
        if (ballPanelOpen) OpenRoleSelect(new RoleFragOpenRequest(RoleFragOpenSource.MainUI));
        else ToggleBallPanel();
    }

    [Click("Icon_Defaultball")]
    void OnClassic() => SelectBall(RoleKind.DefaultBall);

    [Click("Icon_shieldball")]
    void OnShieldBall() => SelectBall(RoleKind.ShieldBall);

    [Click("Icon_basketball")]
    void OnBasketball() => SelectBall(RoleKind.Basketball);

    [Click("Icon_Eyeball")]
    void OnEyeBall() => SelectBall(RoleKind.EyeBall);

    /// <summary>Whoever presses a locked hero sees how to get it.</summary>
    void SelectBall(RoleKind role)
    {
        if (!ballPanelOpen) return;
        if (BallDataModule.GetOwnership(role) is RoleOwnership.OWN or RoleOwnership.CAN_TEST)
        {
            BallDataModule.SelectRole(role);
            ToggleBallPanel();
        }
        else OpenRoleSelect(new RoleFragOpenRequest(RoleFragOpenSource.OutOfTest, role));
    }

    void ToggleBallPanel()
    {
        ballPanelOpen = !ballPanelOpen;
        UiInput.Renew(ui.SwitchBall); // it leads elsewhere now
        ui.Icon_Show.SetActive(ballPanelOpen);
        if (ballPanelOpen)
        {
            RefreshBallPanel();
            ui.SwitchBall_bg.Object.SetActive(true);
            ui.SwitchBall_bg.ClearFinished();
            ui.SwitchBall_bg.GetComponent<PlayTween>()!.Play();
        }
        else
        {
            ui.SwitchBall_bg.SetFinished(() => ui.SwitchBall_bg.Object.SetActive(false));
            ui.SwitchBall_bg.PlayReverse();
        }
    }

    /// <summary>At once, since the run begins or another screen takes the place.</summary>
    void CloseHeroes()
    {
        ballPanelOpen = false;
        ui.SwitchBall_bg.Object.SetActive(false);
    }

    /// <summary>Which one is worn, how often one may still be tried, and which are locked.</summary>
    void RefreshBallPanel()
    {
        var colours = choiceColours ??= (ui.Icon_Defaultball.Color, ui.Icon_shieldball.Color);
        for (int i = 0; i < inRow.Length; i++)
        {
            var (role, state) = (inRow[i], BallDataModule.GetOwnership(inRow[i]));
            bool isWorn = role == BallDataModule.WornRole;
            Choices[i].Color = isWorn ? colours.Worn : colours.Other;
            ui.worn_[i].SetActive(isWorn);
            ui.free_[i].Object.SetActive(!isWorn && state == RoleOwnership.CAN_TEST);
            ui.free_[i].Write("× " + BallDataModule.TrialsLeft(role));
            ui.lock_[i].SetActive(state is RoleOwnership.NOT_TEST or RoleOwnership.NOT_TEST_MERGE);
        }
    }

    void ShowBallIcon()
    {
        if (Modules.Get<RoleFragCollectDataModule>().roleRecords.TryGetValue(BallDataModule.WornRole, out var worn))
            ui.Icon_ball.SpriteName = worn.spriteName;
        ui.redpoint.SetActive(PrefsStore.GetFlag(PrefsKey.KEY_MAIN_VIEW_SHOW_RED));
    }

    void OpenRoleSelect(RoleFragOpenRequest request)
    {
        CloseHeroes();
        EventCenter.Send(LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE, request);
        Views.Open(ViewNames.RoleFragCollectViewModule);
        SetRedPoint(false);
    }

    void SetRedPoint(bool on)
    {
        PrefsStore.SetFlag(PrefsKey.KEY_MAIN_VIEW_SHOW_RED, on);
        ui.redpoint.SetActive(on);
    }

    /// <summary>Points a new player once to the other balls.</summary>
    void ShowShieldBallHint()
    {
        if (PrefsStore.GetFlag(PrefsKey.KEY_SHEILD_BALL_TEST_THREE_DIALOG)) return;
        PrefsStore.SetFlag(PrefsKey.KEY_SHEILD_BALL_TEST_THREE_DIALOG);
        SetRedPoint(true);
    }
}
