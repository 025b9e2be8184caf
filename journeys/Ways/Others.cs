namespace Fivelane.Journeys;

/// <summary>Settings, and the other players: rankings, a name and a flag.</summary>
static class Others
{
    public static readonly Journey Journey = new("others", Compare, Settle) { HasServer = true, Others = Rivals.Join };

    static void Compare(Player p)
    {
        p.RefuseAdverts();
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
        p.Choose("CloseButton");
        p.Wait(0.5);
        p.Look("settings-german");
        p.Choose("HomeButton");
        p.Wait(1);
        p.Look("home-german");
    }
}
