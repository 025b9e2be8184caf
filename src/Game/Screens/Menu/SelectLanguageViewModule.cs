namespace Fivelane.Game;

public sealed record SelectLanguageUI(Transform LanguagesObject, PositionTween ball) : Widgets;

/// <summary>Lets the player choose a language. All texts follow at once, and the list stays, so that a wrong choice is soon mended.</summary>
public sealed class SelectLanguageViewModule() : View<SelectLanguageUI>(ViewNames.SelectLanguageViewModule)
{
    const int Columns = 2, Width = 292, Height = 137;

    /// <summary>The ball lies on the upper left corner of the chosen one.</summary>
    static readonly Vector3 corner = new(-121, 46, 0);

    readonly Dictionary<LanguageType, LanguageUIScript> entries = [];

    protected override LocalMessageType[] Events => [LocalMessageType.CC_REFRESH_LANGUAGE];

    public override void HandleEvent(UiEvent e)
    {
        if (IsOpen) RefreshSelection(hops: true);
    }

    public override void OnShow()
    {
        if (entries.Count == 0)
            foreach (var (i, row) in Singleton<TableRegistry>.Instance.GetLogogramTable().GetAll().Index())
                entries.Add((LanguageType)(row.id - 1),
                    new LanguageUIScript(row, ui.LanguagesObject, new Vector3(i % Columns * Width, i / Columns * -Height, 0)));
        RefreshSelection(hops: false);
    }

    public override void OnHide()
    {
        entries.Clear();
        base.OnHide();
    }

    [Click("CloseButton")]
    void OnCloseClicked() => Close();

    void RefreshSelection(bool hops)
    {
        var current = LanguageManager.CurrentLanguage;
        foreach (var (language, entry) in entries) entry.SetLanguageSelect(language == current);
        ui.ball.Object.SetActive(entries.ContainsKey(current));
        if (!entries.TryGetValue(current, out var chosen)) return;
        (ui.ball.From, ui.ball.To) = (ui.ball.Transform.LocalPosition, chosen.Place + corner);
        if (hops)
        {
            ui.ball.ResetToStart();
            ui.ball.PlayForward();
        }
        else ui.ball.Transform.LocalPosition = ui.ball.To;
    }
}
