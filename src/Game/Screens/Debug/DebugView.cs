using System.Globalization;

namespace Fivelane.Game;

public sealed record DebugConfig(Toggle DebugLog, Toggle NotDeath, Toggle LevelUnlock, Toggle DebugDeath100, Toggle ChangeRole, Toggle AddProp,
    TextInput ID, TextInput Num, TextInput DebugSpeed) : Widgets;

/// <summary>Settings for testers, which hold until the program ends, and items in any amount.</summary>
public sealed class DebugView() : View<DebugConfig>(ViewNames.DebugView)
{
    const int Stock = 1000;
    const float Hurry = 1.25f; // when no speed is given

    public override void OnShow()
    {
        ui.DebugLog.Value = Log.Enabled;
        ui.NotDeath.Value = GameManager.Not_Death;
        ui.LevelUnlock.Value = DebugSettings.LevelUnlock;
        ui.DebugDeath100.Value = DebugSettings.DebugDeath100;
        ui.ChangeRole.Value = DebugSettings.ShowRunPanel;
        ui.ID.Filter = ui.Num.Filter = InputFilter.Integer;
        ui.DebugSpeed.Filter = InputFilter.Decimal;
    }

    [Click("Apply")]
    void Apply()
    {
        Log.Enabled = ui.DebugLog.Value;
        GameManager.Not_Death = ui.NotDeath.Value;
        DebugSettings.LevelUnlock = ui.LevelUnlock.Value;
        DebugSettings.DebugDeath100 = ui.DebugDeath100.Value;
        DebugSettings.ShowRunPanel = ui.ChangeRole.Value;
        if (ui.AddProp.Value)
            foreach (var item in Singleton<TableRegistry>.Instance.GetPropTable().GetAll()) PropUtil.addProp(item.id, Stock);
        if (Number(ui.ID) is { } id && Number(ui.Num) is { } count) PropUtil.addProp(id, count);
        if (ui.DebugSpeed.Value.Length == 0) Time.Scale = Hurry;
        else if (float.TryParse(ui.DebugSpeed.Value, CultureInfo.InvariantCulture, out float speed)) Time.Scale = speed;
    }

    [Click("Close")]
    void OnClickClose() => Close();

    static int? Number(TextInput input) => int.TryParse(input.Value, CultureInfo.InvariantCulture, out int number) ? number : null;
}
