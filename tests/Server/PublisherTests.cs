using System.Threading.Tasks;
using Fivelane.Server;

namespace Fivelane.Tests;

/// <summary>What a player is asked, told and may write, against the real server.</summary>
public sealed class PublisherTests : IAsyncLifetime
{
    readonly TempFolder folder = new();
    GameServer server = null!;

    ServerOptions Options => new() { Address = "http://127.0.0.1:0", DataFile = Path.Combine(folder.Path, "players.db"), AskConsent = true };

    static ViewManager Views => Singleton<ViewManager>.Instance;

    public async ValueTask InitializeAsync() => server = await GameServer.StartAsync(Options);

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        folder.Dispose();
    }

    static void OpenMenu(TestGame game, string address)
    {
        game.Open(new GameOptions { Server = address });
        game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready }, 8);
    }

    static void Tap(TestGame game, string view, string button)
    {
        game.Run(1);
        game.Tap(RunDriver.Part(view, button));
        game.Run(0.5);
    }

    [Fact]
    public void A_player_reads_what_leaves_his_device_before_he_answers_and_is_asked_once()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            game.RunUntil(static () => Views.IsOpen(ViewNames.GDPRPopUp));
            Tap(game, ViewNames.GDPRPopUp, "privacy");
            Assert.Equal(
                (true, false),
                (RunDriver.Part(ViewNames.PrivacyPopUp, "server").Active, RunDriver.Part(ViewNames.PrivacyPopUp, "alone").Active));
            Tap(game, ViewNames.PrivacyPopUp, "btn_ok");
            Tap(game, ViewNames.GDPRPopUp, "no");
            Assert.Equal((false, (int)UserConsent.Deny), (Views.IsOpen(ViewNames.GDPRPopUp), Prefs.GetInt("UserConsent")));
        });
        device.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            game.Run(6);
            Assert.False(Views.IsOpen(ViewNames.GDPRPopUp));
        });
    }

    [Fact]
    public async Task A_letter_stays_until_the_server_has_it()
    {
        using var device = new Device();
        using var hotel = new LocalServer();
        hotel.Answer("qx/letter", "<html>"); // its log-in page comes whatever is asked
        device.Start((server.Address, Hotel: hotel.Address.TrimEnd('/')), static (game, at) =>
        {
            OpenMenu(game, at.Address);
            Views.Open(ViewNames.LetterViewModule);
            RunDriver.Part(ViewNames.LetterViewModule, "text").GetComponent<TextInput>()!.Value = "More ghosts & \"nights\"";
            foreach (string lost in (ReadOnlySpan<string>)["http://127.0.0.1:1", at.Hotel])
            {
                UserServerClient.ServerAddress = lost;
                Send("not_sent");
                Tap(game, ViewNames.LetterViewModule, "btn_ok");
            }
            UserServerClient.ServerAddress = at.Address;
            Send("sent");

            void Send(string end)
            {
                Tap(game, ViewNames.LetterViewModule, "btn_send");
                game.RunUntil(() => RunDriver.Part(ViewNames.LetterViewModule, end).Active);
            }
        });
        using var data = await GameServer.OpenAsync(Options);
        Assert.Equal(["More ghosts & \"nights\" English"],
            await data.ReadAsync(static d => d.Read($"SELECT content, language FROM letters", static r => $"{r.GetString(0)} {r.GetString(1)}")));
    }
}
