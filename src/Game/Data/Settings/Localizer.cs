using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// Short texts that are known by their English wording. They follow the player's choice of a language from the next start on; all other
/// texts of the game have numbers (see <see cref="LanguageManager"/>).
/// </summary>
public static class Localizer
{
    public enum Language { English, Spanish, ChineseSimplified, ChineseTraditional, Japanese, French, German, Italian, Dutch, Russian, Arabic, Korean }

    const string Source = "Localizer";

    static readonly string[] m_languageNames =
        ["English", "Español", "简体中文", "繁體中文", "日本語", "Français", "Deutsche", "Italiano", "Nederlands", "русский", "ﺔﻴﺑﺮﻌﻟﺍ", "한국어"];
    static readonly string[] codes = ["en", "es", "zh_cn", "zh_tw", "ja", "fr", "de", "it", "nl", "ru", "ar", "ko"];

    /// <summary>Each text in all languages, English first; what a language lacks is said in English.</summary>
    static readonly string[][] m_terms, m_lines, m_numbers = [.. Enumerable.Range(1, 20).Select(n => new[] { Decimal(n) })];

    static readonly PersistantInt m_chosenLanguage = new("Chosen Language", "Chosen Language (index)", initial: 0);

    static Localizer()
    {
        var rows = Csv.Read(Assets.Load<DataAsset>(Source)?.Text ?? "");
        m_terms = Of("term");
        m_lines = Of("line");

        string[][] Of(string kind) => [.. rows.Where(r => r[0] == kind).Select(r => r[1..])];
    }

    public static string? GetTerm(string? key) => Translate(key, m_terms);
    public static string? GetTermCapitalized(string? key) => GetTerm(key)?.ToUpperInvariant();
    public static string? GetLine(string? key) => Translate(key, m_lines);
    public static string? GetLineCapitalized(string? key) => GetLine(key)?.ToUpperInvariant();
    public static string GetNumber(int number) => Translate(Decimal(number), m_numbers)!;

    public static string GetCurrentLanguage() => GetCurrentLanguageEnum().ToString();
    public static string GetCurrentLanguageCapitalized() => GetCurrentLanguage().ToUpperInvariant();
    public static Language GetCurrentLanguageEnum() => (Language)m_chosenLanguage.Get();

    public static void SetLanguageTo(int language) => m_chosenLanguage.Set(language);
    public static void SetLanguageTo(Language language) => SetLanguageTo((int)language);
    public static void NextLanguage() => SetLanguageTo(EnumUtils<Language>.NextEnum(GetCurrentLanguageEnum()));

    /// <summary>What each language calls itself.</summary>
    public static string[] GetLanguages() => m_languageNames;
    public static string[] GetLanguagesCapitalized() => Array.ConvertAll(m_languageNames, static n => n.ToUpperInvariant());

    public static string GetJaneByLanguage(Language language) => codes.ElementAtOrDefault((int)language) ?? codes[0];

    /// <summary>At the first launch, the system's language.</summary>
    public static void SetDefaultSystemLanguageFirstLaunch()
    {
        if (!LanguageDataModule.TryMarkLanguageInitialised()) return;
        Log.Message($"DeviceSystemLanguageToLanguage-----------------------{App.Language}");
        SetLanguageTo(Enum.TryParse(App.Language.ToString(), out Language known) ? known : Language.English);
    }

    /// <summary>English is not looked up: it is the key itself.</summary>
    static string? Translate(string? key, string[][] table)
    {
        int language = m_chosenLanguage.Get();
        if (language == (int)Language.English) return key;
        if (string.IsNullOrEmpty(key))
        {
            Log.Message("Localizer: ERROR: Parsed NULL string for Get() - unable to translate");
            return null;
        }
        var texts = Array.Find(table, t => t[0] == key) ?? Array.Find(table, t => t[0].Equals(key, StringComparison.OrdinalIgnoreCase));
        if (texts is not null) return (uint)language < texts.Length ? texts[language] : texts[0];
        Log.Warning($"Localizer: Warning: Was not able to find the english Translatable: '{key}' in Localizer's stored Translatables. Please add '{key}' to Translatables");
        return key;
    }

    static string Decimal(int number) => number.ToString(CultureInfo.InvariantCulture);
}
