using Fivelane.Server;

namespace Fivelane.Tests.Screens;

/// <summary>What costs money, against the real server.</summary>
public sealed class PurchaseScreenTests : IDisposable
{
    readonly TempFolder folder = new();
    readonly GameServer server;

    public PurchaseScreenTests() =>
        server = GameServer.StartAsync(new ServerOptions { Address = "http://127.0.0.1:0", DataFile = Path.Combine(folder.Path, "players.db"), Shop = "trial" }).GetAwaiter().GetResult();

    public void Dispose()
    {
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        folder.Dispose();
    }

    static ViewManager Views => Singleton<ViewManager>.Instance;

    static void OpenShop(TestGame game, string address)
    {
        game.Open(new GameOptions { Server = address });
        game.RunUntil(static () => IAPManager.IsThere && MenuController.Current is { gameType: GameType.Ready });
    }

    /// <summary>The game is killed before anything of the purchase has reached its disk.</summary>
    [Fact]
    public void A_purchase_survives_a_killed_game()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) => OpenShop(game, address));
        device.StartAndCrash(server.Address, static (game, address) =>
        {
            OpenShop(game, address);
            IAPManager.PurchaseProduct(IAPManager.Find(IAPManager.Product_ID_3_Keys), static _ => { }, static _ => { });
            game.RunUntil(static () => PropUtil.Get_YaoShi == 3);
        });
        for (int start = 0; start < 2; start++)
            device.Start(server.Address, static (game, address) =>
            {
                OpenShop(game, address);
                game.RunUntil(static () => PropUtil.Get_YaoShi > 0);
                game.Run(1);
                Assert.Equal(3, PropUtil.Get_YaoShi);
            });
    }
}
