namespace Fivelane.Game;

public sealed record LanguageUI(Button bgSprite, Label languageLabel) : Widgets;

/// <summary>One language of the list. Who keeps pressing the same one is asked for a gift code.</summary>
public sealed class LanguageUIScript(LogogramRow row, Transform list, Vector3 place)
{
    const int ClicksForRedeem = 5;

    static readonly Color chosen = Color.Bytes(0xff, 0xc8, 0x4e);

    readonly LanguageUI ui = Widgets.Make<LanguageUI>(list);

    /// <summary>Clicks since the last question for a code.</summary>
    public int mRedeemClick { get; private set; }

    public Vector3 Place => place;
    public LanguageType Language => (LanguageType)(row.id - 1);

    public LanguageUIScript Instantiate()
    {
        ui.Root.Transform.LocalPosition = place;
        ui.languageLabel.Write(row.DisplayName);
        ui.bgSprite.SetClick(OnLanguageClick);
        return this;
    }

    public void SetLanguageSelect(bool selected) => ui.bgSprite.NormalColor = selected ? chosen : Color.White;

    void OnLanguageClick()
    {
        if (++mRedeemClick >= ClicksForRedeem)
        {
            Singleton<ViewManager>.Instance.Open(ViewNames.RedeemViewModule);
            mRedeemClick = 0;
        }
        Singleton<EventCenter>.Instance.Dispatch(LocalMessageType.CC_REFRESH_LANGUAGE, Language);
    }
}
