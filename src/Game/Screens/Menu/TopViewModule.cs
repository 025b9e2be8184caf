namespace Fivelane.Game;

public sealed record TopUI(Sprite cover, Sprite upper, WorldCard Loading, WorldPicture picture, SceneObject around, Sprite halo,
    PositionTween BarsLoading, Sprite bar, SceneObject head, Label Label_process, SceneObject btn_leave, PlayTween curtain,
    Sprite[] half, Sprite[] half_upper) : Widgets;

/// <summary>
/// Covers everything while the game goes from the menu into a world or back. On the way in it shows the world until that can begin; whoever
/// opened it takes it away. When a world takes long, there is a way back.
/// </summary>
public sealed class TopViewModule() : View<TopUI>(ViewNames.TopViewModule), IFadingScreen, IBackKeyScreen
{
    const float ToastSeconds = 4, GrowSeconds = 0.25f;
    const float StepSeconds = 0.05f, StepProgress = 0.1f, BarSpeed = 12, LastSteps = 0.75f;

    Action? onLoaded;
    int level;
    float progress;
    bool hasEntered;

    static LoginDataModule Levels => Modules.Get<LoginDataModule>();

    public override void OnShow() => ShowLoading(false, -1, null);

    public override void OnHide()
    {
        CoroutineManager.DestroyCoroutine(CoroutineManagerType.ENTER_GAME_LOADING);
        if (hasEntered) DrawCurtain();
        base.OnHide();
    }

    void DrawCurtain()
    {
        foreach (var half in ui.half) half.Color = ui.cover.Color;
        foreach (var upper in ui.half_upper) upper.Color = ui.upper.Color;
        var curtain = ui.curtain;
        curtain.Transform.SetParent(UiRoot.Instance!.Transform, keepWorldPose: false);
        curtain.Object.SetActive(true);
        curtain.SetFinished(() => SceneObject.Destroy(curtain.Object));
        curtain.Play();
    }

    /// <summary>Shows how a world loads, and calls back once it may begin.</summary>
    public void ShowLoading(bool showsProgress, int level, Action? loaded, float progress = 0)
    {
        (this.progress, this.level, onLoaded, hasEntered) = (progress, level, loaded, false);
        ui.Loading.Object.SetActive(showsProgress);
        ui.btn_leave.SetActive(false);
        int world = showsProgress ? level : CurrentWorld.Num;
        ui.cover.Color = MaterialManager.PaletteOf(world).GuiDarkColor;
        ui.upper.Color = MaterialManager.PaletteOf(world).GuiMidAltColor;
        if (!showsProgress) return;
        ui.Loading.Show(level);
        ui.halo.Color = MaterialManager.PaletteOf(level).GuiLightAltColor.color.WithAlpha(0.6f);
        ui.BarsLoading.ResetToStart();
        ui.BarsLoading.PlayForward();
        ShowPercent();
        ShowBar(progress);
        CoroutineManager.CreateCoroutine(CoroutineManagerType.ENTER_GAME_LOADING, Load());
    }

    public void Fade(Action finished, float seconds, float from, float to)
    {
        var fade = ui.cover.GetComponent<AlphaTween>()!;
        (fade.From, fade.To, fade.Duration) = (from, to, seconds);
        fade.ResetToStart();
        fade.SetFinished(finished);
        fade.PlayForward();
    }

    /// <summary>
    /// Nine quick steps, then as long as the music needs. With the last of them the picture comes nearer, until the player is in it.
    /// </summary>
    IEnumerator<Wait> Load()
    {
        Vector2 small = ui.picture.Frame, whole = new(UiRoot.ActiveWidth, UiRoot.ActiveHeight);
        var place = ui.picture.Transform.LocalPosition;
        float shown = progress, waited = 0, near = 0;
        double begun = Time.Real;
        for (bool isReady = false; !isReady || near < 1;)
        {
            yield return Wait.NextFrame;
            if (near == 0 && Time.Real - begun > WaitingView.SecondsToWayOut) ui.btn_leave.SetActive(true);
            shown += (progress - shown) * MathF.Min(1, Time.UnscaledDelta * BarSpeed);
            ShowBar(shown);
            if (progress > LastSteps && IsLevelReady()) Approach(near = MathF.Min(1, near + Time.UnscaledDelta / GrowSeconds));
            waited += Time.UnscaledDelta;
            if (waited < StepSeconds) continue;
            waited -= StepSeconds;
            if (progress <= 0.9f) progress += StepProgress;
            else isReady = IsLevelReady();
            ShowPercent();
        }
        hasEntered = true;
        try { onLoaded?.Invoke(); }
        catch (Exception e)
        {
            EngineLog.Error($"World {level} can't begin: {e}");
            Leave();
            UITools.ShowToast(LanguageManager.GetText(Texts.FilesDamaged), ToastSeconds, "warning");
        }

        void Approach(float share)
        {
            ui.around.SetActive(false);
            ui.btn_leave.SetActive(false);
            float way = Easing.Sine(share, true, true);
            ui.picture.Frame = Vector2.Lerp(small, whole, way);
            ui.picture.Transform.LocalPosition = place * (1 - way);
        }
    }

    public void OnBackKey()
    {
        if (ui.btn_leave.ActiveSelf) Leave();
    }

    /// <summary>Back to the world's page.</summary>
    [Click("btn_leave")]
    void Leave()
    {
        if (GameTools.IsInMenu)
        {
            Close();
            Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.PendingLevel = level;
            EventCenter.Send(LocalMessageType.CC_REFRESH_GAMETYPE, GameType.Ready);
        }
        else GameTools.ReturnToWorldMap(level);
    }

    void ShowBar(float share)
    {
        ui.bar.FillAmount = share;
        ui.head.Transform.LocalPosition = new Vector3((share - 0.5f) * ui.bar.Width, 0, 0);
    }

    bool IsLevelReady() => Levels.IsBuiltInLevel(level) || Motion.Approximately(MusicPlayer.mInstance.mAssetsLoadProcess, 1);

    /// <summary>A little more than was reached, so that the number seems to count; never all of it.</summary>
    void ShowPercent() => ui.Label_process.Write($"{Math.Min(99, (int)(progress * 100 + RandomSource.Ornaments.Below(9)))}%");
}
