namespace Fivelane.Game;

/// <summary>What a world's page tells a player who comes to it for the first time: one thing at a time, each once.</summary>
static class PageHints
{
    const string RankingTip = "RANKING_TIP";

    /// <summary>For a page that has come to rest; 0 is the home page. Who never rolled in a world has no rank there yet.</summary>
    public static void Show(int level)
    {
        if (level == 0 || !Views.IsInFront(ViewNames.LoginViewModule)) return;
        if (RewardLevelGuideViewModule.IsDue(level + 1)) EventCenter.Send(LocalMessageType.CC_OPEN_REWARD_LEVEL_GUIDE, level + 1);
        else if (UserServerClient.IsThere && WorldProgressStore.GetBestProgress(level - 1) > 0 && !PrefsStore.GetFlag(RankingTip))
        {
            PrefsStore.SetFlag(RankingTip);
            Views.Open(ViewNames.DialogAllScreenTipsViewModule);
        }
    }
}
