namespace Fivelane.Game;

public sealed record MainUI(
    Button ReturnSprite, Sprite RecordSprite,
    SceneObject ShieldButton, Label ShieldNum, SceneObject ShieldFree,
    SceneObject SwitchBall, Sprite Icon_ball, SceneObject redpoint, WidthTween SwitchBall_bg, SceneObject Icon_Show,
    Sprite Icon_Defaultball, Sprite Icon_shieldball, Sprite Icon_basketball, Sprite Icon_Eyeball,
    SceneObject[] lock_, Label[] free_, SceneObject[] worn_,
    Sprite MainBackGround, SceneObject Paused, Label ScoreLabel,
    SceneObject drops, SceneObject plain, Label CrownsLabel, Label BallsLabel, Label ShieldsLabel, Label PlainCrownsLabel, Label GemsLabel,
    Label CountDownLabel, SceneObject Leave, Button HomeSprite, SceneObject leave_key,
    IconMover ShieldIcon, Transform ball, IconMover sp_ball_icon, Label label_ball_add) : Widgets;

/// <summary>Stands over a run before its first press, and while it is halted. What shows while the ball rolls is <see cref="RunHud"/>'s.</summary>
public sealed partial class GameHudView() : View<MainUI>(ViewNames.MainViewModule, isKept: true), IBackKeyScreen, IRunPage
{
    protected override LocalMessageType[] Events =>
    [
        LocalMessageType.CC_ON_GAMEPLAY_START, LocalMessageType.CC_MAINVIEW_DISPLAY_UNPAUSECOUNTDOWN, LocalMessageType.CC_VIEWMODULE_GAMEPAUSE,
        LocalMessageType.UNPAUSE_GAME, LocalMessageType.CC_SHIELD_ADD, LocalMessageType.CC_PROP_REFRESH, LocalMessageType.CC_CHANGE_BALL,
        LocalMessageType.CC_ON_OPEN_START_WELFARE,
    ];

    public override void HandleEvent(UiEvent e)
    {
        if (!IsOpen) return;
        switch (e.Id)
        {
            case LocalMessageType.CC_ON_GAMEPLAY_START: LetRoll(); break;
            case LocalMessageType.CC_VIEWMODULE_GAMEPAUSE: Halt(e.Payload is not false); break;
            case LocalMessageType.CC_MAINVIEW_DISPLAY_UNPAUSECOUNTDOWN: ui.CountDownLabel.Write(e.Payload!); break;
            case LocalMessageType.UNPAUSE_GAME: GoOn(); break;
            case LocalMessageType.CC_SHIELD_ADD or LocalMessageType.CC_PROP_REFRESH: ShowShields(); break;
            case LocalMessageType.CC_CHANGE_BALL: ShowBallIcon(); break;
            case LocalMessageType.CC_ON_OPEN_START_WELFARE: UseShield(); break;
        }
    }

    public override void OnShow()
    {
        var palette = MaterialManager.CurrentPalette;
        var veil = palette.GuiOverlayColor.color.WithAlpha(palette.GuiOverlayAlpha);
        ui.MainBackGround.Color = veil;
        WorldColours.Tint(ui.ReturnSprite, MaterialManager.PaletteOf(CurrentWorld.Num).GuiDarkColor);
        ShowHalted(false);
        SetStartControlsVisible(true);
        ShowRecording();
        ShowShields();
        ShowBallIcon();
        PlayBallAddAnimation();
        GameHud.ActiveMainUI(false);
        if (!ShowTemporaryUnlockToast()) ShowShieldBallHint();
    }

    /// <summary>What may help the run, and the way back. The tower allows no help.</summary>
    public void SetStartControlsVisible(bool visible)
    {
        ui.ReturnSprite.Object.SetActive(visible);
        ui.ShieldButton.SetActive(visible && !ClimbingTowerDataModule.InTowerMode);
        ui.SwitchBall.SetActive(visible && !ClimbingTowerDataModule.InTowerMode);
        CloseHeroes();
        if (!visible) ui.RecordSprite.Object.SetActive(false);
    }

    /// <summary>The first press: from here on the player hears only the run.</summary>
    void LetRoll()
    {
        SetStartControlsVisible(false);
        Views.SetUiActive(false);
        GameHud.ActiveMainUI(true);
    }

    [Click("ReturnSprite")]
    void OnReturn()
    {
        Views.CloseAll();
        OnHome();
    }

    [Click("HomeSprite")]
    void OnHome() => EventCenter.Send(LocalMessageType.CC_GAME_ESC);
}
