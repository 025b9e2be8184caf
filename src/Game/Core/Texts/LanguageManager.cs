namespace Fivelane.Game;

/// <summary>The game's texts by id, in the player's language.</summary>
public static class LanguageManager
{
    public static LanguageType CurrentLanguage
    {
        get;
        set
        {
            field = value;
            Localization.Language = value.ToString();
            LocalText.RefreshAll();
        }
    } = LanguageType.English;

    public static string GetText(int id) => Singleton<TableRegistry>.Instance.GetLanguageTextTable().GetById(id)?.GetText(CurrentLanguage) ?? "";
}
