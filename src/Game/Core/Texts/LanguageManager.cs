namespace Fivelane.Game;

/// <summary>The game's texts by id, in the player's language.</summary>
public static class LanguageManager
{
    /// <summary>
    /// Follows <see cref="LocalMessageType.CC_REFRESH_LANGUAGE"/>, by which the player chooses; <c>LanguageDataModule</c> remembers it.
    /// </summary>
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

    public static string CurrentLanguageCode => GetLanguageCode(CurrentLanguage);

    public static string GetText(int id) => GetInfoByID(CurrentLanguage, id);

    /// <summary>The text of an id that nobody wrote is a mistake and throws.</summary>
    public static string GetInfoByID(LanguageType language, int id) =>
        Singleton<LanguageTextTable>.Instance.GetById(id)?.GetText(language)
        ?? throw new KeyNotFoundException($"LanguageManager.GetInfoByID------>\n({language},{id})\nThere is no text with this id");

    /// <summary>"en", "zh_cn" and so on.</summary>
    public static string GetLanguageCode(LanguageType language) =>
        Singleton<LogogramTable>.Instance.GetAll().FirstOrDefault(r => r.LanguageKey == (int)language)?.LanguageCode ?? "en";
}
