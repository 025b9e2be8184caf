using System.Threading.Tasks;
using Fivelane.Server;
using GiftAnswer = Fivelane.Game.GiftAnswer;

namespace Fivelane.Tests;

public class RedeemTests
{
    [Theory]
    [InlineData("""{"res_code":0,"protocol_ver":"200027","data":{"state":1,"prop":[{"id":3,"count":"2"},{"id":"12","count":40}]}}""", "3x2 12x40")]
    [InlineData("""{"res_code":"0","protocol_ver":"200027","data":{"state":"1","prop":[]}}""", "")]
    [InlineData("""{"res_code":"0","protocol_ver":"200027","data":{"state":"1","prop":[{"id":3,"count":2},{"id":"x","count":1}]}}""", null)]
    [InlineData("""{"res_code":"0","protocol_ver":"200027","data":{"state":"1"}}""", null)]
    [InlineData("""{"res_code":"0","protocol_ver":"200028","data":{"state":"1","prop":[{"id":3,"count":2}]}}""", null)]
    [InlineData("<html>", null)]
    public void An_answer_grants_all_of_its_items_or_none(string answer, string? items) =>
        Assert.Equal(items, RedeemRequest.Read(answer) is { } read ? string.Join(' ', read.Items.Select(i => $"{i.Item}x{i.Count}")) : null);

    [Fact]
    public void An_accepted_code_fills_the_purse_and_closes()
    {
        using var server = new LocalServer();
        server.Answer("znserver/get/req?protocol_ver=200027&data=%7B%22c%22:%22ABC123%22%7D",
            """{"res_code":"0","protocol_ver":"200027","data":{"state":"1","prop":[{"id":12,"count":40}]}}""");
        Device.Once(server.Address.TrimEnd('/'), static (game, address) =>
        {
            game.OpenPath();
            ServerUrls.Redeem = address;
            var views = Singleton<ViewManager>.Instance;
            views.Open(ViewNames.RedeemViewModule);
            game.Step();
            int before = PropUtil.Get_Diamond;
            RunDriver.Part(ViewNames.RedeemViewModule, "Input").GetComponent<TextInput>()!.Value = "ABC123";
            game.Tap(RunDriver.Part(ViewNames.RedeemViewModule, "RedeemButton_bg"));
            game.RunUntil(() => !views.IsOpen(ViewNames.RedeemViewModule));
            Assert.Equal((before + 40, false), (PropUtil.Get_Diamond, views.IsOpen(ViewNames.ProcessingViewModule)));
            game.Run(3);
            Assert.Contains(
                "× 40",
                views.GetViewRoot(ViewNames.LevelRewardViewModule)!.GetComponentsBelow<Label>(includeInactive: false).Select(static l => l.Text));
            Assert.Equal(before + 40, PropUtil.Get_Diamond); // to be seen, not to be had again
        });
    }

    [Fact]
    public async Task The_servers_own_codes_are_worth_something_once_and_each_answer_is_told()
    {
        using var folder = new TempFolder();
        var options = new ServerOptions { Address = "http://127.0.0.1:0", DataFile = Path.Combine(folder.Path, "players.db") };
        await using var server = await GameServer.StartAsync(options);
        using (var data = await GameServer.OpenAsync(options)) await GiftCommand.RunAsync(["PARTY", "12=40"], data);
        Device.Once(server.Address, static (game, address) =>
        {
            game.Open(new GameOptions { Server = address });
            game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready }, 8);
            int before = PropUtil.Get_Diamond;
            Assert.Equal([GiftAnswer.Unknown, GiftAnswer.Granted, GiftAnswer.Used], ((string[])["PARTIES", "party", "PARTY"]).Select(code =>
            {
                GiftAnswer? answer = null;
                RedeemRequest.Send(code, (a, _) => answer = a);
                game.RunUntil(() => answer is not null);
                return answer!.Value;
            }));
            Assert.Equal(before + 40, PropUtil.Get_Diamond);
        });
    }
}
