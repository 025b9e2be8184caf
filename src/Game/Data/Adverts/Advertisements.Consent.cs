namespace Fivelane.Game;

/// <summary>What the player said of adverts that suit him, or of his data being sold.</summary>
public enum UserConsent { Unset, Accept, Deny }

// What the player allows, remembered and passed on.
public sealed partial class Advertisements
{
    const string USER_CONSENT_KEY = "UserConsent", CCPA_CONSENT_KEY = "CcpaConsent";

    public static bool UserConsentWasSet => PrefsGate.HasKey(USER_CONSENT_KEY);
    public static bool UserCCPAWasSet => PrefsGate.HasKey(CCPA_CONSENT_KEY);

    /// <summary>Whether adverts may suit the player.</summary>
    public static void SetUserConsent(bool accept) => ApplyConsent(Remember(USER_CONSENT_KEY, accept));

    /// <summary>Whether the player makes use of his right that his data isn't sold.</summary>
    public static void SetCCPAConsent(bool accept) => ApplyCcpaConsent(Remember(CCPA_CONSENT_KEY, accept));

    /// <summary>Tells the service what the player has answered. Without an answer adverts may suit him only where nobody has to be asked.</summary>
    public static void PassConsentOn(bool mustAsk)
    {
        if (UserConsentWasSet) ApplyConsent((UserConsent)PrefsGate.GetInt(USER_CONSENT_KEY));
        else ApplyConsent(mustAsk ? UserConsent.Deny : UserConsent.Unset);
    }

    static void ApplyConsent(UserConsent consent) => Service.SetConsent(consent != UserConsent.Deny);

    static void ApplyCcpaConsent(UserConsent consent) => Service.SetMetaData("do_not_sell", consent == UserConsent.Deny ? "false" : "true");

    static UserConsent Remember(string key, bool accept)
    {
        var consent = accept ? UserConsent.Accept : UserConsent.Deny;
        PrefsGate.SetInt(key, (int)consent);
        return consent;
    }
}
