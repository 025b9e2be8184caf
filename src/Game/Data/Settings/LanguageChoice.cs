namespace Fivelane.Game;

/// <summary>Chooses the language of the texts that widgets look up by key.</summary>
public static class LanguageChoice
{
    public const string StoredKey = "cache_language";
    const string Otherwise = "English";

    /// <summary>The language chosen before, else that of the system, else English. "Chinese" alone is taken for simplified.</summary>
    public static void Apply()
    {
        string wanted = Prefs.GetText(StoredKey) is { Length: > 0 } stored ? stored : App.Language.ToString();
        string? language = Languages.All.Select(static l => l.ToString()).FirstOrDefault(l => l.Contains(wanted, StringComparison.Ordinal));
        Localization.Language = language ?? Otherwise;
        if (language is not null) Prefs.SetText(StoredKey, language);
    }
}
