using System.Net.Http;
using System.Threading.Tasks;
using Fivelane.Server;

namespace Fivelane.Tests;

/// <summary>What the publisher changes from afar, from the server's folder to the game.</summary>
public sealed class ServedSettingsTests : IAsyncLifetime
{
    readonly TempFolder folder = new();
    GameServer server = null!;

    public async ValueTask InitializeAsync()
    {
        folder.Write("settings/qx3config.xml",
            "<DATA><LINKS><DATA_URL>https://elsewhere.invalid/</DATA_URL><ADI>45</ADI>"
            + "<USE_NEW_URI>false</USE_NEW_URI><MGS>true</MGS><WINTER>false</WINTER></LINKS></DATA>");
        folder.Write("settings/config.txt", "\"Key\",\"Value\"\n\"LivesStarting\",\"7\"\n");
        folder.Write("settings/films.json", """{"recommendList":[{"id":3,"text":"A perfect run","url":"https://film.invalid/3","type":1}]}""");
        folder.Write("settings/qxdata.json",
            """{"allRoundData":[{"Name":"Another","URLPlaystore":"https://game.invalid/","URLImage":"","URLImage2":""}]}""");
        server = await GameServer.StartAsync(new ServerOptions
        {
            Address = "http://127.0.0.1:0",
            DataFile = Path.Combine(folder.Path, "players.db"),
        });
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        folder.Dispose();
    }

    [Fact]
    public void A_game_takes_over_what_lies_beside_the_players_file() => Device.Once(server.Address, static (game, address) =>
    {
        game.Open(new GameOptions { Server = address });
        game.RunUntil(static () => GameLaunger.m_gameLaunger is { isMoreGames: true, adsInterval: 45 });
        game.RunUntil(static () => ServerConfigs.GetIntFromLocalStore(3, "LivesStarting") == 7);
    });

    [Fact]
    public void A_worlds_page_leads_to_the_film_about_it_and_others_show_none() => Device.Once(server.Address, static (game, address) =>
    {
        string page = "";
        Browser.Opener = uri => page = uri.AbsoluteUri;
        game.Open(new GameOptions { Server = address });
        game.RunUntil(static () => Singleton<ViewManager>.Instance.IsOpen(ViewNames.LoginViewModule) && LoginDataModule.TryGetRecommend(3, out _));
        GameTools.FocusWorldMapOnLevel(3);
        game.Run(1);
        Assert.Null(Film(2));
        Singleton<ViewManager>.Instance.Close(ViewNames.DialogAllScreenTipsViewModule); // a hint to the ranking
        game.Tap(Film(3)!); // above the picture, which leads into the world
        Assert.Equal(("https://film.invalid/3", GameType.Ready), (page, MenuController.Current!.gameType));
        var film = TestGame.PlaceOf(Film(3)!);
        game.Drag(film, film - new Vector2(250, 0)); // it is no obstacle to turning the page
        game.Run(0.7);
        Assert.Equal(4, Singleton<ViewManager>.Instance.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.SelectedLevel);

        static SceneObject? Film(int world) =>
            Scene.Find($"worldNode{world}")!.GetComponentsBelow<Button>().FirstOrDefault(static b => b.Object.Name == "film")?.Object;
    });

    [Fact]
    public void Another_game_of_the_maker_is_shown_on_the_home_page_and_beyond_the_list_of_worlds() =>
        Device.Once(server.Address, static (game, address) =>
    {
        string page = "";
        Browser.Opener = uri => page = uri.AbsoluteUri;
        game.Open(new GameOptions { Server = address });
        foreach (string screen in (string[])[ViewNames.LoginViewModule, ViewNames.LevelListViewModule])
        {
            game.RunUntil(() => Singleton<ViewManager>.Instance.IsOpen(screen));
            game.Run(1);
            page = "";
            Singleton<ViewManager>.Instance.GetViewRoot(screen)!.GetComponentsBelow<DataController>().Single().ClickedAd();
            Assert.Equal("https://game.invalid/", page);
            EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.LevelList);
        }
    });

    [Fact]
    public async Task Nobody_is_asked_for_consent_unless_the_server_says_so()
    {
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        Assert.Equal("""{"is_request_in_eea_or_unknown":false}""", await http.GetStringAsync(server.Address + "/getconfig/pubvendors"));
    }

    [Fact]
    public async Task The_example_of_settings_puts_the_prize_wheel_on_the_home_page()
    {
        await using var example = await GameServer.StartAsync(new ServerOptions
        {
            Address = "http://127.0.0.1:0",
            DataFile = Path.Combine(folder.Path, "others.db"),
            Settings = Path.Combine(AppContext.BaseDirectory, "Settings/example"),
        });
        using var device = new Device();
        for (int start = 0; start < 2; start++)
            device.Start((example.Address, start), static (game, at) =>
            {
                string page = "";
                Browser.Opener = uri => page = uri.AbsoluteUri;
                game.OpenReadyMenu(at.Address);
                game.Run(1);
                var picture = RunDriver.Part(ViewNames.LoginViewModule, "HomePicture");
                Assert.Equal(at.start > 0, picture.Active); // a newcomer has enough to look at
                if (at.start == 0) return;
                foreach (string greeting in (string[])[ViewNames.LocalPlumageViewModule, ViewNames.ReminderViewModule])
                    Singleton<ViewManager>.Instance.Close(greeting);
                game.Tap(picture);
                Assert.StartsWith("http://127.0.0.1:", page);
            });
    }
}
