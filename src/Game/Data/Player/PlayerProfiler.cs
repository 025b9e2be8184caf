namespace Fivelane.Game;

/// <summary>
/// Remembers how the player plays. The keys in the preferences stay as they are, misspelt ones too. This part counts runs and
/// what was shown or bought.
/// </summary>
public static partial class PlayerProfiler
{
    /// <summary>What is stored when premium mode was bought; anything else means it was not.</summary>
    const int PremiumMark = 3517;

    const int RunsToLearn = 4;

    static readonly PersistantInt games = new("Game", initial: 0), tutorials = new("Tutorial", initial: 0);

    // "Recording" is the switch in the settings.
    static readonly PersistantInt recordings = new("Recordings", initial: 0);

    static readonly PersistantBool
        explainedRecording = new("Recording Explained"),
        explainedAlerts = new("Alerts Explained"),
        explainedAutoPause = new("AutoPause Explained", "Auto-Pause Explained"),
        explainedRestore = new("Restore Explained"),
        explainedIaps = new("IAPs Explained");

    static readonly PersistantSecuredInt premium = new("Premium", "Premium Mode", initial: 0);

    /// <summary>The game was started for the first time on this device.</summary>
    public static bool m_Is_New_User;

    /// <summary>Number of the present run, from 1; 0 before the first.</summary>
    public static int GetGameNumber() => games.Get();
    public static int GetGamesPlayed() => Math.Max(GetGameNumber() - 1, 0);
    public static bool IsFirstGame => GetGameNumber() == 1;
    public static bool IsNotFirstGame => !IsFirstGame;

    /// <summary>Whoever has set so many balls rolling needs no words for it.</summary>
    public static bool KnowsHowToStart => GetGameNumber() >= RunsToLearn;

    public static int GetTutorialNumber() => tutorials.Get();
    public static int GetTutorialsShown() => Math.Max(GetTutorialNumber() - 1, 0);

    public static int GetRecordingNumber() => recordings.Get();
    public static int GetRecordingsMade() => Math.Max(GetRecordingNumber() - 1, 0);

    public static bool HaveExplainedRecording => explainedRecording.Get();
    public static bool HaveNotExplainedRecording => !HaveExplainedRecording;
    public static bool HaveExplainedAlerts => explainedAlerts.Get();
    public static bool HaveExplainedAutoPause => explainedAutoPause.Get();
    public static bool HaveNotExplainedAutoPause => !HaveExplainedAutoPause;
    public static bool HaveExplainedRestore => explainedRestore.Get();
    public static bool HaveNotExplainedRestore => !HaveExplainedRestore;
    public static bool HaveExplainedIaps => explainedIaps.Get();
    public static bool HaveNotExplainedIaps => !HaveExplainedIaps;

    public static bool HavePurchasedPermanentPremium => premium.Get() == PremiumMark;

    /// <summary>Bought for good, or for a day with the play package. The one test for unlimited balls and no adverts.</summary>
    public static bool HavePurchasedPremium =>
        HavePurchasedPermanentPremium || Modules.Find<PlayPackageDataModule>()?.IsActive() == true;

    public static bool HaveNotPurchasedPremium => !HavePurchasedPremium;

    public static void OnTutorial()
    {
        tutorials.Increment();
        Log.Message($"Player Profiler: Debug: Appending Tutorial Number to {GetTutorialNumber()} (Tutorials shown: {GetTutorialsShown()})");
    }

    public static void OnRecordingStart()
    {
        recordings.Increment();
        Log.Message($"Player Profiler: Debug: Appending Recording Number to {GetRecordingNumber()} (Recordings made: {GetRecordingsMade()})");
    }

    public static void OnExplainedRecording() => explainedRecording.Set(true);
    public static void OnExplainedAlerts() => explainedAlerts.Set(true);
    public static void OnExplainedAutoPause() => explainedAutoPause.Set(true);
    public static void OnExplainedRestore() => explainedRestore.Set(true);
    public static void OnExplainedIaps() => explainedIaps.Set(true);

    public static void OnPremiumModePurchase() => premium.Set(PremiumMark);
    public static void OnPremiumModeReturned() => premium.Set(0);
}
