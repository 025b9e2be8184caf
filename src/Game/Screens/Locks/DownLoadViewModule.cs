using System.Globalization;

namespace Fivelane.Game;

public sealed record DownLoadUI(Sprite icon, Label tip, SceneObject bar, Sprite PausesloadSliderTop, Label PausesloadSliderLabel,
    Button noButton, Label noLabel, Button yesButton, Label yesLabel) : Widgets;

/// <summary>
/// Fetches a world that did not come with the game, and leads on once all of it is there. <see cref="GameTools.WhenFilesAreThere"/> opens it.
/// </summary>
public sealed class DownLoadViewModule() : View<DownLoadUI>(ViewNames.DownLoadViewModule), IBackKeyScreen
{
    /// <summary>What a state looks like, and what its buttons do; a button without a text is missing.</summary>
    readonly record struct Face(string Icon, int[] Tips, bool HasBar, int NoText = 0, Action? No = null, int YesText = 0, Action? Yes = null);

    /// <summary>The one sign that has colours of its own.</summary>
    const string Warning = "warning";

    static readonly Color sign = Color.Bytes(0x4a, 0x58, 0xb0);

    /// <summary>Of several attempts only the last one counts, and none once the screen has closed.</summary>
    int attempt, level;

    Action loaded = static () => { };

    Action? leave;

    static LoginDataModule Levels => Modules.Get<LoginDataModule>();

    protected override LocalMessageType[] Events => [LocalMessageType.CC_REFRESHDOWNLOADVIEW_STATE];

    public override void HandleEvent(UiEvent e)
    {
        if (e.Payload is DownLoadState state) SetState(state);
    }

    /// <summary>Of itself it is about the world in view.</summary>
    public override void OnShow()
    {
        var pages = Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!;
        Prepare(pages.SelectedLevel, () => pages.WorldMapModel?.EnterSelectedLevel());
    }

    public override void OnHide()
    {
        attempt++;
        base.OnHide();
    }

    /// <param name="loaded">called when all files of the world have come</param>
    public void Prepare(int level, Action loaded) => (this.level, this.loaded) = (level, loaded);

    public void SetState(DownLoadState state)
    {
        if (!IsOpen) return;
        var face = FaceOf(state);
        leave = face.No;
        (ui.icon.SpriteName, ui.icon.Color) = (face.Icon, face.Icon == Warning ? Color.White : sign);
        ui.tip.Say(() => string.Join('\n', face.Tips.Select(LanguageManager.GetText)));
        ui.bar.SetActive(face.HasBar);
        Offer(ui.noButton, ui.noLabel, face.NoText, face.No);
        Offer(ui.yesButton, ui.yesLabel, face.YesText, face.Yes);
        // Alone it stands in the middle.
        float aside = face.YesText == 0 ? 0 : -ui.yesButton.Transform.LocalPosition.X;
        ui.noButton.Transform.LocalPosition = ui.noButton.Transform.LocalPosition with { X = aside };

        static void Offer(Button button, Label label, int text, Action? act)
        {
            button.Object.SetActive(text != 0);
            label.Say(text);
            button.SetClick(act ?? (static () => { }));
        }
    }

    /// <summary>Does what the button that leads out does.</summary>
    public void OnBackKey() => leave?.Invoke();

    Face FaceOf(DownLoadState state) => state switch
    {
        DownLoadState.LOAD => new("download", [Texts.WorldToLoad], false, Texts.Leave, Cancel, Texts.Load, OnClickLoadButton),
        DownLoadState.WAITLOAD => new("download", [Texts.OthersLoadFirst], true, Texts.Waiting),
        DownLoadState.PAUSESLOAD =>
            new("download", [Texts.WorldToLoad, Texts.StayUntilLoaded], true, Texts.Leave, () => SetState(DownLoadState.PAUSESLOADCONFIRM)),
        DownLoadState.PAUSESLOADCONFIRM =>
            new("download", [Texts.StopLoading], true, Texts.Leave, Cancel, Texts.NotNow, () => SetState(DownLoadState.PAUSESLOAD)),
        DownLoadState.FILEDAMAGE =>
            new(Warning, [Texts.FilesDamaged, Texts.WorldToLoad], false, Texts.Leave, Cancel, Texts.LoadAgain, OnClickLoadButton),
        DownLoadState.RETRY =>
            new("network_off", [Texts.LoadBrokeOff, Texts.WorldToLoad], false, Texts.Leave, Cancel, Texts.TryAgain, OnClickLoadButton),
        _ => new("", [], false),
    };

    /// <summary>Starts to fetch the world, or starts again.</summary>
    public void OnClickLoadButton()
    {
        if (level == 0) return;
        Downloads.Present.CancelLevelDownload(level); // an earlier attempt may still be at work
        int own = ++attempt;
        SetState(DownLoadState.PAUSESLOAD);
        SetProgress(0);
        Downloads.Present.DownLoad(
            level,
            () => { if (own == attempt) Finish(); },
            _ => { if (own == attempt) SetState(DownLoadState.RETRY); },
            percent => { if (own == attempt) SetProgress(percent); });
    }

    void SetProgress(float percent)
    {
        ui.PausesloadSliderTop.FillAmount = percent / 100;
        ui.PausesloadSliderLabel.Write(percent.ToString("0.00", CultureInfo.InvariantCulture) + "%");
    }

    void Finish()
    {
        Levels.SetLevelPerfect(level, true);
        Close();
        loaded();
    }

    void Cancel()
    {
        Downloads.Present.CancelLevelDownload(level);
        Close();
    }
}
