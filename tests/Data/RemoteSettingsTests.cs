/*
 * Runs the launcher and the advertising banner against a LocalServer, so that answers can be good,
 * damaged or missing. Launch opens the game, waits until the launcher has an interval, and returns
 * what it then holds as strings; the settings tests compare that array as a whole. The banner test
 * builds its own scene instead and records the pages that would have been opened.
 */
namespace Fivelane.Tests;

public class RemoteSettingsTests
{
    /// <summary>
    /// The placeholder takes the base address. The spaces and capitals in USE_NEW_URI are
    /// deliberate input: the value must still read as true.
    /// </summary>
    const string Links = "<LINKS><DATA_URL>{0}</DATA_URL><ADI>12.5</ADI><USE_NEW_URI> TRUE </USE_NEW_URI><MGS>true</MGS><WINTER>false</WINTER></LINKS>";

    /// <summary>
    /// What the launcher knows once the settings have come: base address, interval,
    /// other games, winter, times launched. By the calendar it is winter.
    /// </summary>
    static string[] Launch(LocalServer server)
    {
        using var device = new Device();
        return device.Start(server.Address, static (game, address) =>
        {
            // The address has to be set before the game opens, or the launcher would not ask the
            // local server.
            ServerUrls.SettingsFile = address + "settings.xml";
            game.Open();
            // The interval turns positive with good settings (12.5) and with the defaults (600)
            // alike, so this wait ends in both kinds of test.
            game.RunUntil(() => GameLaunger.m_gameLaunger is { adsInterval: > 0 });
            var launcher = GameLaunger.m_gameLaunger!;
            return new[]
            {
                ServerUrls.BaseUrl, launcher.adsInterval.ToString(), launcher.isMoreGames.ToString(),
                Winter.IsHere.ToString(), Prefs.GetInt("LoginTimes").ToString(),
            };
        });
    }

    [Fact]
    public void Settings_from_the_server_take_effect()
    {
        using var server = new LocalServer();
        // Of two LINKS blocks the later one counts: the expected base address is the server's own
        // with "qx/" added, not the one from old.invalid.
        server.Answer("settings.xml", "<DATA>" + string.Format(Links, "https://old.invalid/") + string.Format(Links, server.Address) + "</DATA>");
        Assert.Equal([server.Address + "qx/", "12.5", "True", "False", "1"], Launch(server));
    }

    [Theory]
    [InlineData("<DATA><LINKS><DATA_URL>")]
    [InlineData("<DATA><LINKS><DATA_URL>https://a.invalid/</DATA_URL><ADI>soon</ADI><USE_NEW_URI>true</USE_NEW_URI><MGS>true</MGS></LINKS></DATA>")]
    [InlineData("<DATA><LINKS><DATA_URL>http://a.invalid/</DATA_URL><ADI>1</ADI><USE_NEW_URI>true</USE_NEW_URI><MGS>true</MGS></LINKS></DATA>")]
    [InlineData(null)]
    public void Without_good_settings_the_defaults_hold_and_the_menu_opens(string? text)
    {
        using var server = new LocalServer();
        if (text is not null) server.Answer("settings.xml", text);
        // Settings are taken as a whole or not at all. With "soon" as the interval, the readable
        // MGS of true beside it is dropped too, and isMoreGames stays False.
        Assert.Equal([ServerUrls.Publisher, "600", "False", "True", "1"], Launch(server));
    }

    [Fact]
    public void The_banner_shows_each_game_for_ten_seconds_and_opens_its_page()
    {
        using var server = new LocalServer();
        server.Answer("games.json",
            $$"""{"allRoundData":[{"URLPlaystore":"https://one.invalid/","URLImage":"{{server.Address}}a.png"},"""
            + $$"""{"URLPlaystore":"file:///bin/sh","URLImage":"{{server.Address}}b.png"}]}""");
        using var device = new Device();
        string[] opened = device.Start(server.Address, static (game, address) =>
        {
            var pages = new List<string>();
            Browser.Opener = page => pages.Add(page.ToString());
            DataController.ListAddress = address + "games.json";
            UiRoot.Create();
            GameLaunger.m_gameLaunger = new SceneObject("launcher").AddComponent<GameLaunger>(l =>
                (l.constants, l.m_viewPool, l.isMoreGames) = (l.Object.AddComponent<Constants>(), l.Object.AddComponent<ViewPool>(), true));
            var banner = new SceneObject("banner").AddComponent<DataController>(b =>
                (b.isHome, b.gameSprite) = (true, b.Object.AddComponent<TextureWidget>()));
            banner.ClickedAd(); // nothing to open yet
            // The click sits inside the condition, so it is repeated until the list has arrived
            // and the first page opens. That is the first of the two expected entries.
            game.RunUntil(() => { banner.ClickedAd(); return pages.Count > 0; });
            // Ten seconds bring up the second game, whose click adds nothing, and ten more lead
            // back to the first, which gives the second entry.
            game.Run(10);
            banner.ClickedAd(); // no web page
            game.Run(10);
            banner.ClickedAd();
            return pages.ToArray();
        });
        Assert.Equal(["https://one.invalid/", "https://one.invalid/"], opened);
    }
}
