namespace Fivelane.Game;

/// <summary>Remembers the player's language, and is the first to hear of another one.</summary>
public sealed class LanguageDataModule : DataModule
{
    const string Key = "Chosen Language", FirstChoiceKey = "l_idlc";

    public LanguageDataModule() : base(DataModuleNames.LanguageDataModule, LocalMessageType.CC_REFRESH_LANGUAGE) =>
        LanguageManager.CurrentLanguage = GetLanguage();

    public static LanguageType GetLanguage() => (LanguageType)Prefs.GetInt(Key);

    public static void SetLanguage(LanguageType language)
    {
        Prefs.SetInt(Key, (int)language);
        LanguageManager.CurrentLanguage = language;
        TansySDKScript.ChangeGameLanguage(LanguageManager.CurrentLanguageCode);
    }

    /// <summary>True once for each installation.</summary>
    public static bool TryMarkLanguageInitialised()
    {
        if (Prefs.Has(FirstChoiceKey)) return false;
        Prefs.SetInt(FirstChoiceKey, 1);
        return true;
    }

    /// <summary>At the first launch the game takes the system's language and asks nobody.</summary>
    public static void InitLanguage()
    {
        if (!TryMarkLanguageInitialised()) return;
        // The system's name of a language that the game knows is the game's own.
        var language = Enum.TryParse(App.Language.ToString(), out LanguageType known) ? known : LanguageType.English;
        Log.Message($"_type --------------->{language} ,system -----------------> {App.Language}");
        EventCenter.Send(LocalMessageType.CC_REFRESH_LANGUAGE, language);
    }

    public override void HandleEvent(UiEvent e)
    {
        SetLanguage((LanguageType)e.Payload!);
        EventCenter.Send(LocalMessageType.CC_REFRESH_LOADWORLDSBYLEVELNUMBER); // some worlds are left out in some languages
    }
}
