using System.Globalization;

namespace Fivelane.Game;

public sealed record DebugConfig(Toggle DebugLog, Toggle NotDeath, Toggle LevelUnlock, Toggle DebugDeath100, Toggle DisableInterstitial,
    Toggle DisableNeitui, Toggle DisableMediation, Toggle ChangeRole, Toggle AddProp, TextInput ID, TextInput Num, TextInput DebugSpeed) : Widgets;

/// <summary>The switches of <see cref="DebugSettings"/>, and items in any amount.</summary>
public sealed class DebugView() : View<DebugConfig>(ViewNames.DebugView)
{
    const int Stock = 1000;
    const float Hurry = 1.25f; // when no speed is given

    readonly record struct Switch(Func<DebugConfig, Toggle> Toggle, Func<bool> IsOn, Action<bool> Set);

    static readonly Switch[] switches =
    [
        new(static ui => ui.DebugLog, static () => DebugSettings.DebugLog, static on => DebugSettings.DebugLog = on),
        new(static ui => ui.NotDeath, static () => DebugSettings.NotDeath, static on => DebugSettings.NotDeath = on),
        new(static ui => ui.LevelUnlock, static () => DebugSettings.LevelUnlock, static on => DebugSettings.LevelUnlock = on),
        new(static ui => ui.DebugDeath100, static () => DebugSettings.DebugDeath100, static on => DebugSettings.DebugDeath100 = on),
        new(static ui => ui.DisableInterstitial, static () => DebugSettings.DisableInterstitial, static on => DebugSettings.DisableInterstitial = on),
        new(static ui => ui.DisableNeitui, DebugSettings.GetNeituiDisabled, DebugSettings.SetNeituiDisabled),
        new(static ui => ui.DisableMediation, DebugSettings.GetMediationDisabled, DebugSettings.SetMediationDisabled),
        new(static ui => ui.ChangeRole, static () => DebugSettings.ChangeRole, static on => DebugSettings.ChangeRole = on),
    ];

    public override void OnShow()
    {
        foreach (var each in switches) each.Toggle(ui).Value = each.IsOn();
        ui.ID.Filter = ui.Num.Filter = InputFilter.Integer;
        ui.DebugSpeed.Filter = InputFilter.Decimal;
    }

    [Click("Apply")]
    void Apply()
    {
        foreach (var each in switches) each.Set(each.Toggle(ui).Value);
        if (ui.AddProp.Value)
            foreach (var item in Singleton<TableRegistry>.Instance.GetPropTable().GetAll()) PropUtil.addProp(item.id, Stock);
        DebugSettings.GrantItem(ui.ID.Value, ui.Num.Value);
        if (ui.DebugSpeed.Value.Length == 0) Time.Scale = Hurry;
        else if (float.TryParse(ui.DebugSpeed.Value, CultureInfo.InvariantCulture, out float speed)) Time.Scale = speed;
    }

    [Click("Close")]
    void OnClickClose() => Close();
}
