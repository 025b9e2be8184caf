/*
 * Checks the publisher's picture on the menu: fetching it, counting its shows and taps, and
 * getting by when the answer or the folder is bad. A LocalServer gives out the picture, and
 * Announce hands HomePageManager an offer that points there. Downloads run in the background, so
 * the tests wait for the stored file, for the picture or for WebPump to fall idle before they
 * look.
 */
namespace Fivelane.Tests;

public class HomePageTests
{
    /// <summary>
    /// Builds an offer whose picture and target lie under the given address, which must therefore
    /// end in a slash. The text in more goes inside the object and has to begin with a comma.
    /// </summary>
    static string Offer(string address, string id, string more = "") =>
        $$"""{"messeng_show_id":"{{id}}","messeng_icon":"{{address}}icon.png","messeng_show_type":4,"messeng_jump_to":"{{address}}more","messeng_reddot_show":"1","messeng_start_time":"20251231:00","messeng_stop_time":"20260102:00","messeng_new_show":1{{more}}}""";

    [Fact]
    public void The_picture_is_fetched_and_counted_up_to_its_limit()
    {
        using var server = new LocalServer();
        server.Answer("icon.png", Pictures.EncodePng(new Texture(8, 8)));
        using var device = new Device();
        int[] shows = device.Start(server.Address, static (game, address) =>
        {
            game.Open();
            game.RunUntil(() => Scene.Find(StartScenes.MenuRoot) != null, 8);
            // The limit is 2, so the third show of the first offer leaves the count at 2; a new id
            // starts again at 1. ToArray makes the lazy steps run while the game is still there.
            return ((string[])["first", "first", "first", "second"]).Select(id =>
            {
                Announce(Offer(address, id, ""","messeng_icon_show":"2" """));
                game.RunUntil(() => File.Exists(Path.Combine(LogPaths.ResourcesFolder, id, "icon", "icon.png")));
                game.Run(0.1);
                HomePageManager.Instance.ShowHomePageIcon();
                return HomePageDataModule.ShowCount;
            }).ToArray();
        });
        Assert.Equal([1, 2, 2, 1], shows);
    }

    [Fact]
    public void The_picture_leads_where_the_publisher_says_and_loses_its_dot()
    {
        using var server = new LocalServer();
        server.Answer("icon.png", Pictures.EncodePng(new Texture(8, 8)));
        using var device = new Device();
        string[] opened = device.Start(server.Address, static (game, address) =>
        {
            var pages = new List<string>();
            // Pages are noted down here instead of being opened in a browser.
            Browser.Opener = page => pages.Add(page.ToString());
            game.OpenMenu();
            game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready }, 8);
            Announce(Offer(address, "first"));
            var picture = RunDriver.Part(ViewNames.LoginViewModule, "HomePicture");
            var dot = RunDriver.Part(ViewNames.LoginViewModule, "point_home_picture");
            // The picture becomes active only after it was fetched, and until then there is
            // nothing to tap.
            game.RunUntil(() => picture.Active);
            Assert.True(dot.Active);
            game.Run(1);
            game.Tap(picture);
            Assert.Equal((1, false), (HomePageDataModule.ClickCount, dot.Active));
            return pages.ToArray();
        });
        Assert.Equal([server.Address + "more"], opened);
    }

    [Fact]
    public void A_login_page_in_place_of_the_picture_costs_one_launch()
    {
        using var server = new LocalServer();
        // The server answers, but not with a picture. The file is stored all the same, yet nothing
        // must be shown.
        server.Answer("icon.png", "<html>Welcome to the hotel");
        using var device = new Device();
        Assert.False(device.Start(server.Address, ShowsPicture));
        server.Answer("icon.png", Pictures.EncodePng(new Texture(8, 8)));
        // The second start on the same device gets a real picture, which shows that the useless
        // answer is not kept for good.
        Assert.True(device.Start(server.Address, ShowsPicture));

        static bool ShowsPicture(TestGame game, string address)
        {
            game.OpenReadyMenu();
            Announce(Offer(address, "first"));
            // The file alone would not do as a sign, since one left by an earlier start would
            // satisfy it at once; no download may be running either.
            game.RunUntil(static () => File.Exists(Path.Combine(LogPaths.ResourcesFolder, "first", "icon", "icon.png")) && WebPump.Running == 0);
            game.Run(0.5);
            return RunDriver.Part(ViewNames.LoginViewModule, "HomePicture").Active;
        }
    }

    [Fact]
    public void A_folder_that_cannot_be_written_costs_only_the_picture()
    {
        using var server = new LocalServer();
        server.Answer("icon.png", Pictures.EncodePng(new Texture(8, 8)));
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            game.Open();
            game.RunUntil(() => Scene.Find(StartScenes.MenuRoot) != null, 8);
            Directory.CreateDirectory(App.DataFolder);
            Directory.CreateDirectory(Path.GetDirectoryName(LogPaths.ResourcesFolder)!);
            // A file under the folder's own name keeps the folder from being created. Its parent
            // must exist first for this file to be written.
            File.WriteAllText(LogPaths.ResourcesFolder, "in the way");
            Announce(Offer(address, "first"));
            game.RunUntil(() => WebPump.Running == 0);
            // The download has come to nothing by now, and the menu must open regardless.
            game.RunUntil(() => Singleton<ViewManager>.Instance.IsOpen(ViewNames.LoginViewModule), 8);
        });
    }

    /// <summary>
    /// The data must be set first, as preparing the icon works from the offer that was stored last.
    /// </summary>
    static void Announce(string offer)
    {
        HomePageManager.Instance.SetHomePageData(offer);
        HomePageManager.Instance.PrepareHomePageIcon();
    }

    /// <summary>
    /// Each row has one fault: an id that climbs out of its folder, an address that is a file, and
    /// one without a scheme. Read returns null for them.
    /// </summary>
    [Theory]
    [InlineData("http://a.invalid/", "../../x")]
    [InlineData("file:///etc/", "x")]
    [InlineData("nowhere/", "x")]
    public void An_offer_that_reaches_for_other_places_is_none(string address, string id) => Assert.Null(HomePage.Read(Offer(address, id)));
}
