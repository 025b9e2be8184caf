namespace Fivelane.Game;

public sealed record LanguageUI(Button bgSprite, Label languageLabel) : Widgets;

/// <summary>One language of the list. Who keeps pressing the same one is asked for a gift code.</summary>
public sealed class LanguageUIScript
{
    const int ClicksForRedeem = 5;

    readonly LanguageUI ui;
    readonly LanguageType language;

    /// <summary>Clicks since the last question for a code.</summary>
    int mRedeemClick;

    public LanguageUIScript(LogogramRow row, Transform list, Vector3 place)
    {
        ui = Widgets.Make<LanguageUI>(list);
        language = (LanguageType)(row.id - 1);
        ui.Root.Transform.LocalPosition = place;
        ui.languageLabel.Write(row.DisplayName);
        ui.bgSprite.AddClick(OnLanguageClick);
    }

    public Vector3 Place => ui.Root.Transform.LocalPosition;

    public void SetLanguageSelect(bool selected) => ui.bgSprite.NormalColor = selected ? Color.Bytes(0xff, 0xc8, 0x4e) : Color.White;

    void OnLanguageClick()
    {
        if (++mRedeemClick >= ClicksForRedeem)
        {
            Views.Open(ViewNames.RedeemViewModule);
            mRedeemClick = 0;
        }
        EventCenter.Send(LocalMessageType.CC_REFRESH_LANGUAGE, language);
        Prefs.SetText(LanguageChoice.StoredKey, language.ToString());
    }
}
