namespace Fivelane.Game;

// What the player sees or is asked before he has done anything.
public sealed partial class StartupFlow
{
    /// <summary>What greets the player at the start of play, the later before the earlier.</summary>
    static void ShowOffers()
    {
        if (WelcomeBack.Take() is { Count: > 0 } gift)
        {
            LevelRewardViewModule.ShowGift([.. gift.Select(static g => (g.ItemId, g.Amount))], Texts.WelcomeBack);
            return; // news can wait for the next start
        }
        if (NewLevelDataModule.ShouldShowLocalPlumage()) Views.Open(ViewNames.LocalPlumageViewModule);
        if (ClimbingTowerDataModule.ShouldAutoShow())
        {
            if (PrefsStore.GetNumber(PrefsKey.KEY_SHOW_CLIMB_TOWER_DAYS, 2) == 2)
                EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.LevelSet);
            else Views.Open(ViewNames.ClimbingTowerViewModule);
        }
        if (RecommendLevelDataModule.ShouldShowAtStart())
            Views.Open(ViewNames.RecommendLevelViewModule);
    }

    /// <summary>Asks whether a newcomer is to hear of the publisher's other games, unless he has put them away.</summary>
    static void RequestPlumageActivity()
    {
        bool isOffered = !Modules.Get<PlumageDataModule>().IsActivityHidden()
            && TansySDKScript.ShowPlumageActivity(Modules.Get<UserStatsDataModule>().GetLoginTimes());
        Log.Message($"Plumage activity: {isOffered}");
    }

    /// <summary>Asks how adverts may use the player's data, once it is known that he has to be asked.</summary>
    static void ScheduleConsentPopup()
    {
        if (!Advertisements.UserConsentWasSet) CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_SHOW_GDPR, ConsentPopupTask());
    }

    static IEnumerator<Wait> ConsentPopupTask()
    {
        yield return Wait.Seconds(2);
        yield return Wait.Until(static () => !EEAChecker.IsAsking);
        if (ADUtils.MustAskForConsent) QuietMoments.Tell(AskForConsent);
    }

    static void AskForConsent()
    {
        if (ADUtils.MustAskForConsent) Views.Open(ViewNames.GDPRPopUp);
    }
}
