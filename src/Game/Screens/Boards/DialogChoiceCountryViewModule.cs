namespace Fivelane.Game;

public sealed record DialogChoiceCountry(ScrollView Scroll_View) : Widgets;

/// <summary>Lets the player choose a flag for the dialog below, which stores it with the name.</summary>
public sealed class DialogChoiceCountryViewModule() : View<DialogChoiceCountry>(ViewNames.DialogChoiceCountryViewModule)
{
    const string RowTemplate = "Prefab/UI/ChoiceCountryItem";

    /// <summary>The one that is marked; none when the stored flag isn't in the list.</summary>
    public CountryCodeItem? m_currentItem { get; private set; }

    public override void OnShow()
    {
        var template = ResourceLoader.Load<SceneObject>(RowTemplate)!;
        foreach (var (i, row) in Singleton<TableRegistry>.Instance.GetCountryTable().GetAll().Index())
        {
            var item = SceneObject.Instantiate(template, ui.Scroll_View.Transform).GetComponent<CountryCodeItem>()!;
            item.Transform.LocalPosition = new Vector3(i % 2 == 0 ? -158 : 158, 280 - 110 * (i / 2), 0);
            item.setText(row.CountryCode, PlayerName.Flag, this);
        }
        ui.Scroll_View.ResetPosition();
    }

    public override void OnHide()
    {
        m_currentItem = null;
        base.OnHide();
    }

    /// <summary>Marks one row instead of another.</summary>
    public void Choose(CountryCodeItem item)
    {
        m_currentItem?.reset();
        m_currentItem = item;
        item.Mark();
    }

    [Click("All_close")]
    void OnClickClose() => Close();

    [Click("yesButton")]
    void OnClickOk()
    {
        if (m_currentItem is { } chosen) Views.GetView<DialogChangeNameViewModule>(ViewNames.DialogChangeNameViewModule)?.SetFlag(chosen.m_Code);
        Close();
    }
}
