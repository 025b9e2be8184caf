namespace Fivelane.Game;

/// <summary>The game's texts by id, in the player's language.</summary>
public static class LanguageManager
{
    /// <summary>
    /// Follows <see cref="LocalMessageType.CC_REFRESH_LANGUAGE"/>, by which the player chooses; <see cref="LanguageDataModule"/> remembers it.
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
        Singleton<TableRegistry>.Instance.GetLanguageTextTable().GetById(id)?.GetText(language)
        ?? throw new KeyNotFoundException($"LanguageManager.GetInfoByID------>\n({language},{id})\nThere is no text with this id");

    /// <summary>"en", "zh_cn" and so on.</summary>
    public static string GetLanguageCode(LanguageType language) =>
        Singleton<TableRegistry>.Instance.GetLogogramTable().GetAll().FirstOrDefault(r => r.LanguageKey == (int)language)?.LanguageCode ?? "en";

    /// <summary>At the first launch the game takes the system's language and asks nobody.</summary>
    public static void InitLanguage()
    {
        if (!LanguageDataModule.TryMarkLanguageInitialised()) return;
        // The system's name of a language that the game knows is the game's own.
        var language = Enum.TryParse(App.Language.ToString(), out LanguageType known) ? known : LanguageType.English;
        Log.Message($"_type --------------->{language} ,system -----------------> {App.Language}");
        Singleton<EventCenter>.Instance.Dispatch(LocalMessageType.CC_REFRESH_LANGUAGE, language);
    }
}
