namespace Fivelane.Game;

/// <summary>Counters of what the publisher shows and sells. Each is reported by its name alone when it goes up.</summary>
public static class PromoCounterKeys
{
    public const string
        Instance = "INSTANCE",
        PlumageDownloaded = "PLUMAGEDOWNLOADNUMBER",
        PlumageShown = "PLUMAGESHOWNUMBER",
        PlumageFollowed = "PLUMAGECLICKJUMPNUMBER",
        PlumageSkipped = "PLUMAGECLICKSKIPNUMBER",
        PlumageTimedOut = "PLUMAGECLICKOVERTIMENUMBER",
        PlumageLeft = "PLUMAGECLICKBACKNUMBER",
        PlumageDownloadStarted = "PLUMAGESTARTDOWNLOADNUMBER",
        HomePageDownloadStarted = "HOMEPAGESTARTDOWNLOADNUMBER",
        HomePageDownloaded = "HOMEPAGEDOWNLOADNUMBER",
        HomePageShown = "HOMEPAGESHOWNUMBER",
        HomePageFollowed = "HOMEPAGECLICKJUMPNUMBER",
        AdNetShowTiming = "ADNETSHOWTIMING",
        AdNetShown = "ADNETSHOW",
        VideoShown = "VIDEOSHOW",
        NoBall = "NOBALL",
        GetTheBallClicked = "CLICKGETTHEBALL",
        GetFreeClicked = "CLICKGETFREE",
        GetInfiniteClicked = "CLICKGETINFINITE",
        BuyClicked = "CLICKBUY",
        Bought = "BUYSUCCESS",
        FreeButtonShown = "SHOWFREEBUTTON",
        LevelsProgress = "LEVELSPROGRESS";
}
