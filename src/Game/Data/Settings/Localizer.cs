using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// Short texts that are known by their English wording. They follow the player's choice of a language from the next start on; all other
/// texts of the game have numbers (see <see cref="LanguageManager"/>).
/// </summary>
public static class Localizer
{
    const string Source = "Localizer";

    static readonly string[] m_languageNames;

    /// <summary>Each text in all languages, English first; what a language lacks is said in English.</summary>
    static readonly string[][] m_terms, m_lines, m_numbers = [.. Enumerable.Range(1, 20).Select(n => new[] { Decimal(n) })];

    static readonly PersistantInt m_chosenLanguage = new("Chosen Language", "Chosen Language (index)", initial: 0);

    static Localizer()
    {
        var rows = Csv.Read(Assets.Load<DataAsset>(Source)?.Text ?? "");
        m_terms = Of("term");
        m_lines = Of("line");
        m_languageNames = Of("name").FirstOrDefault() ?? [];

        string[][] Of(string kind) => [.. rows.Where(r => r[0] == kind).Select(r => r[1..])];
    }

    public static string? GetTerm(string? key) => Translate(key, m_terms);
    public static string? GetTermCapitalized(string? key) => GetTerm(key)?.ToUpperInvariant();
    public static string? GetLine(string? key) => Translate(key, m_lines);
    public static string? GetLineCapitalized(string? key) => GetLine(key)?.ToUpperInvariant();
    public static string GetNumber(int number) => Translate(Decimal(number), m_numbers)!;

    public static string GetCurrentLanguage() => GetCurrentLanguageEnum().ToString();
    public static string GetCurrentLanguageCapitalized() => GetCurrentLanguage().ToUpperInvariant();
    public static LanguageType GetCurrentLanguageEnum() => (LanguageType)m_chosenLanguage.Get();

    public static void SetLanguageTo(int language) => m_chosenLanguage.Set(language);
    public static void SetLanguageTo(LanguageType language) => SetLanguageTo((int)language);
    public static void NextLanguage() => SetLanguageTo(m_chosenLanguage.Get() + 1 is var next && next < Languages.All.Count ? next : 0);

    /// <summary>What each language calls itself.</summary>
    public static string[] GetLanguages() => m_languageNames;
    public static string[] GetLanguagesCapitalized() => Array.ConvertAll(m_languageNames, static n => n.ToUpperInvariant());

    public static string GetJaneByLanguage(LanguageType language) => LanguageManager.GetLanguageCode(language);

    /// <summary>At the first launch, the system's language.</summary>
    public static void SetDefaultSystemLanguageFirstLaunch()
    {
        if (!LanguageDataModule.TryMarkLanguageInitialised()) return;
        Log.Message($"DeviceSystemLanguageToLanguage-----------------------{App.Language}");
        SetLanguageTo(Enum.TryParse(App.Language.ToString(), out LanguageType known) ? known : LanguageType.English);
    }

    /// <summary>English is not looked up: it is the key itself.</summary>
    static string? Translate(string? key, string[][] table)
    {
        int language = m_chosenLanguage.Get();
        if (language == (int)LanguageType.English) return key;
        if (string.IsNullOrEmpty(key))
        {
            EngineLog.Error("Localizer: ERROR: Parsed NULL string for Get() - unable to translate");
            return null;
        }
        var texts = Array.Find(table, t => t[0] == key) ?? Array.Find(table, t => t[0].Equals(key, StringComparison.OrdinalIgnoreCase));
        if (texts is not null) return (uint)language < texts.Length ? texts[language] : texts[0];
        Log.Warning($"Localizer: Warning: Was not able to find the english Translatable: '{key}' in Localizer's stored Translatables. "
            + $"Please add '{key}' to Translatables");
        return key;
    }

    static string Decimal(int number) => number.ToString(CultureInfo.InvariantCulture);
}
