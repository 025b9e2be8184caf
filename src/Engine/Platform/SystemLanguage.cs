namespace Fivelane.Engine;

/// <summary>Languages a system can be set to; the member's name is the language's name.</summary>
public enum SystemLanguage
{
    Unknown, English, Spanish, ChineseSimplified, ChineseTraditional, Japanese, French, German, Italian, Dutch, Russian, Arabic, Korean,
    Portuguese, Polish, Turkish, Swedish, Danish, Finnish, Norwegian, Czech, Greek, Hungarian, Romanian, Ukrainian, Vietnamese, Thai, Indonesian,
}

public static class SystemLanguages
{
    static readonly Dictionary<string, SystemLanguage> codes = new()
    {
        ["en"] = SystemLanguage.English, ["es"] = SystemLanguage.Spanish, ["ja"] = SystemLanguage.Japanese, ["fr"] = SystemLanguage.French,
        ["de"] = SystemLanguage.German, ["it"] = SystemLanguage.Italian, ["nl"] = SystemLanguage.Dutch, ["ru"] = SystemLanguage.Russian,
        ["ar"] = SystemLanguage.Arabic, ["ko"] = SystemLanguage.Korean, ["pt"] = SystemLanguage.Portuguese, ["pl"] = SystemLanguage.Polish,
        ["tr"] = SystemLanguage.Turkish, ["sv"] = SystemLanguage.Swedish, ["da"] = SystemLanguage.Danish, ["fi"] = SystemLanguage.Finnish,
        ["nb"] = SystemLanguage.Norwegian, ["cs"] = SystemLanguage.Czech, ["el"] = SystemLanguage.Greek, ["hu"] = SystemLanguage.Hungarian,
        ["ro"] = SystemLanguage.Romanian, ["uk"] = SystemLanguage.Ukrainian, ["vi"] = SystemLanguage.Vietnamese, ["th"] = SystemLanguage.Thai,
        ["id"] = SystemLanguage.Indonesian,
    };

    /// <summary>That of a language by its name, as fonts are asked for it: "ja", "zh-TW".</summary>
    public static string CodeOf(string language) => language switch
    {
        nameof(SystemLanguage.ChineseSimplified) => "zh-CN",
        nameof(SystemLanguage.ChineseTraditional) => "zh-TW",
        _ => codes.FirstOrDefault(c => c.Value.ToString() == language).Key ?? "en",
    };

    /// <summary>The user's language; English when the system doesn't say.</summary>
    public static SystemLanguage Detect() => FromCode(PreferredLanguage.Find());

    /// <summary>"zh_TW.UTF-8" and the like; plain Chinese counts as simplified.</summary>
    public static SystemLanguage FromCode(string code)
    {
        code = code.Replace('-', '_');
        if (code.StartsWith("zh", StringComparison.OrdinalIgnoreCase))
            return code.Contains("TW") || code.Contains("HK") || code.Contains("Hant") ? SystemLanguage.ChineseTraditional
                : SystemLanguage.ChineseSimplified;
        return code.Length >= 2 && codes.TryGetValue(code[..2].ToLowerInvariant(), out var found) ? found : SystemLanguage.English;
    }
}
