/*
 * Tests gift codes from the command that creates them to the game that receives the items.
 * InitializeAsync starts a server and, through a second opening of the same data file, lets
 * GiftCommand add the code Welcome-1. Redeem then asks the server over HTTP as a given device and
 * folds the reply into a short text, such as "1 4x3 6x2" for a state of 1, three of item 4 and two
 * of item 6. Two tests run the whole game on a Device instead and type the code into its view.
 */
using System.Net;
using System.Net.Http;
using System.Text.Json.Nodes;
using System.Threading.Tasks;
using Fivelane.Server;

namespace Fivelane.Tests;

public sealed class GiftTests : IAsyncLifetime
{
    readonly TempFolder folder = new();
    readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false });
    GameServer server = null!;

    /// <summary>
    /// Made anew at each call, but with the same data file, so OpenAsync reaches the data of the
    /// running server.
    /// </summary>
    ServerOptions Options => new() { Address = "http://127.0.0.1:0", DataFile = Path.Combine(folder.Path, "players.db") };

    public async ValueTask InitializeAsync()
    {
        server = await GameServer.StartAsync(Options);
        using var beside = await GameServer.OpenAsync(Options); // as the command does, while the server runs
        await GiftCommand.RunAsync(["Welcome-1", "keys=3", "super hearts=2"], beside);
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        http.Dispose();
        folder.Dispose();
    }

    /// <summary>The state of the answer and what there is to grant.</summary>
    async Task<string> Redeem(string code, string device, string attempt = "")
    {
        // The escaped part is a small JSON object with the code under "c". The code itself is
        // escaped too, so spaces survive the trip.
        using var request = new HttpRequestMessage(HttpMethod.Get,
            $"{server.Address}/znserver/get/req?protocol_ver=200027&data=%7B%22c%22:%22{Uri.EscapeDataString(code)}%22%7D");
        request.Headers.Add("aid", device);
        request.Headers.Add("try", attempt);
        using var response = await http.SendAsync(request);
        // Any other status is returned by its name, which lets a test expect "TooManyRequests"
        // like any other result.
        if (response.StatusCode != HttpStatusCode.OK) return response.StatusCode.ToString();
        var reply = JsonNode.Parse(await response.Content.ReadAsStringAsync())!;
        Assert.Equal("200027", (string)reply["protocol_ver"]!);
        if ((string)reply["res_code"]! != "0") return "refused";
        // With no items the text is the state alone, such as "2" or "0".
        return string.Join(' ',
            reply["data"]!["prop"]!.AsArray().Select(static p => $"{p!["id"]}x{p["count"]}").Prepend((string)reply["data"]!["state"]!));
    }

    [Fact]
    public async Task A_code_is_worth_its_items_once_for_each_player()
    {
        string[] atOnce = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Redeem("WELCOME-1", "phone")));
        // Eight requests at once may not each win: one gets the items and seven hear that the code
        // is used. Sorting makes the order of arrival irrelevant. All of them send an empty
        // attempt, which therefore doesn't count as the same attempt repeated.
        Assert.Equal(["1 4x3 6x2", .. Enumerable.Repeat("2", 7)], atOnce.Order());
        // Spaces around the code and the case of its letters don't matter, and another device has
        // its own turn.
        Assert.Equal("1 4x3 6x2", await Redeem(" welcome-1 ", "tablet"));
        Assert.Equal("0", await Redeem("WELCOME-2", "phone"));
        Assert.Equal("refused", await Redeem("WELCOME-1", ""));
    }

    [Fact]
    public async Task A_lost_answer_is_given_again_to_the_same_attempt_alone()
    {
        Assert.Equal("1 4x3 6x2", await Redeem("WELCOME-1", "phone", "first"));
        // Same device, code and attempt: the items are named again, for a game that never got the
        // first reply. A new attempt gets state 2 instead.
        Assert.Equal("1 4x3 6x2", await Redeem("WELCOME-1", "phone", "first"));
        Assert.Equal("2", await Redeem("WELCOME-1", "phone", "second"));
    }

    [Fact]
    public void A_player_who_types_a_code_has_its_items_and_not_twice() => Device.Once(server.Address, static (game, address) =>
    {
        game.Open(new GameOptions { Server = address });
        game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready }, 8);
        var views = Singleton<ViewManager>.Instance;
        int before = PropUtil.getPropCount(PropUtil.ID_KEY);
        // In the first round the code is accepted and the redeem view closes. In the second it is
        // refused, and despite the variable's name the dialog is then the view that opens.
        foreach (string closes in new[] { ViewNames.RedeemViewModule, ViewNames.DialogYesViewModule })
        {
            views.Open(ViewNames.RedeemViewModule);
            game.Step();
            RunDriver.Part(ViewNames.RedeemViewModule, "Input").GetComponent<TextInput>()!.Value = "welcome-1";
            game.Tap(RunDriver.Part(ViewNames.RedeemViewModule, "RedeemButton_bg"));
            // Waits for a change: in the first round until the redeem view is no longer open, in
            // the second until the dialog is.
            game.RunUntil(() => views.IsOpen(closes) != (closes == ViewNames.RedeemViewModule)); // accepted, or refused with a word
            // Three more keys after the first round, and still only three after the second.
            Assert.Equal(before + 3, PropUtil.getPropCount(PropUtil.ID_KEY));
        }
    });

    /// <summary>Each shows its picture and its name. What is left lies in a box.</summary>
    [Fact]
    public async Task Heroes_and_worlds_from_a_code_show_themselves()
    {
        // The command's database is closed before the game starts; the server reads the new code
        // from the file they share.
        using (var beside = await GameServer.OpenAsync(Options))
            await GiftCommand.RunAsync(["HERO", "keys=1", "basketball ball=1", "level 47=1"], beside);
        Device.Once(server.Address, static (game, address) =>
        {
            game.Open(new GameOptions { Server = address });
            game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready }, 8);
            var views = Singleton<ViewManager>.Instance;
            views.Open(ViewNames.RedeemViewModule);
            game.Step();
            RunDriver.Part(ViewNames.RedeemViewModule, "Input").GetComponent<TextInput>()!.Value = "HERO";
            game.Tap(RunDriver.Part(ViewNames.RedeemViewModule, "RedeemButton_bg"));
            // The ball and the world come one after the other, in the order of the command. Each
            // view has to be tapped away before the next can show, and the key comes last, in the
            // box.
            foreach (string shown in new[] { LanguageManager.GetText(503), LanguageManager.GetText(LoginDataModule.NameOf(47)) })
            {
                game.RunUntil(static () => Singleton<ViewManager>.Instance.IsOpen(ViewNames.RedeemPresentViewModule));
                Assert.Contains(shown, RunDriver.Part(ViewNames.RedeemPresentViewModule, "label_title").GetComponent<Label>()!.Text);
                game.Tap(RunDriver.Part(ViewNames.RedeemPresentViewModule, "seen"));
            }
            game.RunUntil(static () => Singleton<ViewManager>.Instance.IsOpen(ViewNames.LevelRewardViewModule));
            Assert.Equal((true, true), (PropUtil.HasBall(PropUtil.ID_BASKETBALL), UnlockDataModule.IsOwned(47)));
        });
    }

    [Fact]
    public async Task Codes_cannot_be_guessed_by_trying()
    {
        // Each wrong guess is answered with state 0. After twenty of them even a good code is
        // turned away, though this device never used it.
        for (int i = 0; i < 20; i++) Assert.Equal("0", await Redeem($"GUESS-{i}", "phone"));
        Assert.Equal("TooManyRequests", await Redeem("WELCOME-1", "phone"));
    }

    /// <summary>
    /// In turn: a code that exists already, no items at all, an unknown item, a count of 0, no
    /// count, and an item that can't be given this way.
    /// </summary>
    [Theory]
    [InlineData("WELCOME-1", "keys=1")]
    [InlineData("NEW")]
    [InlineData("NEW", "kees=1")]
    [InlineData("NEW", "keys=0")]
    [InlineData("NEW", "keys")]
    [InlineData("NEW", "a day of balls=1")]
    public async Task A_mistyped_gift_is_none(params string[] words)
    {
        using var data = await GameServer.OpenAsync(Options);
        await Assert.ThrowsAsync<ArgumentException>(() => GiftCommand.RunAsync(words, data));
        // Without words the command lists the codes. Only the first gift is there, unchanged, so a
        // refused one leaves nothing half written.
        Assert.Equal("WELCOME-1: 3 keys, 2 super hearts; used by 0", await GiftCommand.RunAsync([], data));
    }
}
