using Fivelane.Server;

namespace Fivelane.Journeys;

/// <summary>The other players: rankings, a name and a flag. Then the settings, behind which gift codes can be typed in.</summary>
static class Others
{
    public static readonly Journey Journey = new("others", Compare, Settle) { HasServer = true, Others = Invite };

    const string Code = "snow";
    const int Shields = 2;

    static void Invite(string dataFile)
    {
        Rivals.Join(dataFile);
        using var data = GameServer.OpenAsync(new ServerOptions { DataFile = dataFile }).Result;
        data.WriteAsync(static d => Gifts.Add(d, Code, [new GiftItem(PropUtil.ID_SHIELD, Shields)])).Wait();
    }

    static void Compare(Player p)
    {
        p.ComeHome();
        WorldProgressStore.SaveProgress(0, 100, true);
        WorldProgressStore.SaveGemsAndCrowns(0, 19, 2);
        p.Choose("LogeSprite");
        p.ReadHint(); // where the ranking is
        p.Choose("LevelButton");
        p.TurnBack();
        p.Look("page-1");
        p.Choose("WorldRankingButton");
        p.See(ViewNames.DialogChangeNameViewModule);
        p.Wait(1);
        p.Look("name");
        p.Choose("Input");
        p.Type("ada");
        p.Look("name-written");
        p.Choose("pic_drop_sprite");
        p.See(ViewNames.DialogChoiceCountryViewModule);
        p.Wait(1);
        p.Choose("DE");
        p.Wait(0.5);
        p.Look("flag-chosen");
        p.Choose("yesButton");
        p.See(ViewNames.DialogChangeNameViewModule);
        p.Choose("yesButton");
        p.See(ViewNames.SingleLeaderboardViewModule);
        p.Wait(1);
        p.Look("ranking-of-world");
        p.Choose("close");
        p.Choose("CloseButton");
        p.Wait(1);
        p.Look("home");
        p.Choose("RankingButton");
        p.See(ViewNames.LeaderboardViewModule);
        p.Wait(1);
        p.Look("ranking");
        p.Choose("wenhao");
        p.See(ViewNames.DialogYesViewModule);
        p.Look("rules");
        p.Choose("yesButton");
        p.Choose("close");
    }

    static void Settle(Player p)
    {
        p.ComeHome();
        p.Choose("SettingButton");
        p.See(ViewNames.SettingsViewModule);
        p.Wait(1);
        p.Look("settings");
        p.Choose("MusicBgSprite");
        p.Choose("LanguageBgSprite");
        p.See(ViewNames.SelectLanguageViewModule);
        p.Wait(1);
        p.Look("languages");
        p.Choose("Deutsch");
        p.Wait(1);
        p.Look("german");
        Redeem(p);
        p.Choose("CloseButton");
        p.Wait(0.5);
        p.Look("settings-german");
        p.Choose("HomeButton");
        p.Wait(1);
        p.Look("home-german");
    }
    static void Redeem(Player p)
    {
        int shields = PropUtil.Get_Shield;
        for (int click = 1; click < 5; click++) p.Choose("Deutsch"); // the language that is chosen, five times in all
        p.See(ViewNames.RedeemViewModule);
        p.Choose("Input");
        p.Type(Code);
        p.Look("code");
        p.Choose("RedeemButton_bg");
        p.See(ViewNames.LevelRewardViewModule);
        p.Wait(3);
        p.Wait(0.5);
        p.Look("gift-arrived");
        p.Choose("btn_go");
        p.Check(PropUtil.Get_Shield == shields + Shields);
    }
}
