using System.Net.Http;
using System.Text.Json.Nodes;
using System.Threading.Tasks;
using Fivelane.Server;

namespace Fivelane.Tests.Server;

public sealed class ShopTests : IAsyncLifetime
{
    const int Buying = 100102, AskingOrders = 100103, Confirming = 100104;
    const string
        Keys = "com.bramblecove.keys3", Price = "$0.99",
        First = "00000000000000000000000000000001", Second = "00000000000000000000000000000002";

    readonly TempFolder folder = new();
    readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false });
    readonly Till till = new();
    GameServer server = null!;

    /// <summary>A payment service that counts what it takes.</summary>
    sealed class Till : IPayments
    {
        public HashSet<string> Taken { get; } = [];
        public List<Order> KnownHereAlone { get; } = [];
        public bool IsEmptyPurse { get; set; }

        public bool IsTrial => false;
        public Task<IReadOnlyList<Order>> HistoryAsync(Player player) => Task.FromResult<IReadOnlyList<Order>>(KnownHereAlone);

        public Task<bool> TakeAsync(Player player, Order order, ShopProduct product)
        {
            if (!IsEmptyPurse) Taken.Add(order.Id);
            return Task.FromResult(!IsEmptyPurse);
        }
    }

    public async ValueTask InitializeAsync()
    {
        ShopFeature.Kinds["till"] = () => till;
        server = await Open();
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        http.Dispose();
        folder.Dispose();
    }

    Task<GameServer> Open(string shop = "till") =>
        GameServer.StartAsync(new ServerOptions { Address = "http://127.0.0.1:0", DataFile = Path.Combine(folder.Path, "players.db"),
        Shop = shop });

    async Task<(string Code, JsonNode Data)> Ask(int action, string device, string data = "{}")
    {
        using var request = new HttpRequestMessage(HttpMethod.Post,
            server.Address + "/qx/shop") { Content = new FormUrlEncodedContent([new("data", data)]) };
        request.Headers.TryAddWithoutValidation("pv", action.ToString());
        request.Headers.TryAddWithoutValidation("aid", device);
        using var response = await http.SendAsync(request);
        var reply = JsonNode.Parse(await response.Content.ReadAsStringAsync())!;
        return ((string)reply["res_code"]!, reply["data"]!);
    }

    Task<(string Code, JsonNode Data)> Buy(string device, string order, string product = Keys, string price = Price) =>
        Ask(Buying, device, $$"""{"orderId":"{{order}}","productId":"{{product}}","price":"{{price}}"}""");

    /// <summary>Such as "100 …01 paid, 101 …02 confirmed back".</summary>
    static string Orders(JsonNode data) => string.Join(", ", data["orders"]!.AsArray().Select(static o =>
        $"{o!["status"]} {((string)o["orderId"]!)[^1]}{((bool)o["confirmed"]! ? " confirmed" : "")}{((bool)o["returned"]! ? " back" : "")}"));

    [Fact]
    public async Task An_order_costs_once_and_is_remembered_for_good()
    {
        Assert.Equal("100 1", Orders((await Buy("phone", First)).Data));
        Assert.Equal("100 1", Orders((await Buy("phone", First)).Data)); // the answer got lost
        Assert.Equal("101 1, 100 2", Orders((await Buy("phone", Second)).Data));
        await Ask(Confirming, "phone", $$"""{"orderId":"{{First}}"}""");
        await server.DisposeAsync();
        server = await Open();
        Assert.Equal("101 1 confirmed, 101 2", Orders((await Ask(AskingOrders, "phone")).Data));
        Assert.Equal(2, till.Taken.Count);
    }

    /// <summary>On a server of before, which didn't note where an order was paid: it only knew the trial.</summary>
    [Fact]
    public async Task What_was_had_on_trial_counts_with_the_trial_alone()
    {
        async Task<string> OrdersAt(string shop)
        {
            await server.DisposeAsync();
            server = await Open(shop);
            return Orders((await Ask(AskingOrders, "phone")).Data);
        }
        await OrdersAt("trial");
        await Buy("phone", First);
        await server.DisposeAsync();
        using (var data = new Session(Path.Combine(folder.Path, "players.db"))) data.Run($"ALTER TABLE orders DROP COLUMN payments");
        Assert.Equal("", await OrdersAt("till"));
        await Buy("phone", Second);
        Assert.Equal("101 1", await OrdersAt("trial"));
        Assert.Equal("101 2", await OrdersAt("till"));
    }

    [Fact]
    public async Task Nobody_gets_or_confirms_the_orders_of_another()
    {
        await Buy("phone", First);
        Assert.Equal("3", (await Buy("thief", First)).Code);
        await Ask(Confirming, "thief", $$"""{"orderId":"{{First}}"}""");
        Assert.Equal("", Orders((await Ask(AskingOrders, "thief")).Data));
        Assert.Equal("101 1", Orders((await Ask(AskingOrders, "phone")).Data));
    }

    [Fact]
    public async Task What_was_not_paid_does_not_come_and_cannot_be_confirmed()
    {
        till.IsEmptyPurse = true;
        Assert.Equal("200 1", Orders((await Buy("phone", First)).Data));
        await Ask(Confirming, "phone", $$"""{"orderId":"{{First}}"}""");
        Assert.Equal("", Orders((await Ask(AskingOrders, "phone")).Data));
        till.IsEmptyPurse = false;
        Assert.Equal("100 1", Orders((await Buy("phone", First)).Data));
    }

    [Fact]
    public async Task What_only_the_payment_service_knows_comes_too()
    {
        till.KnownHereAlone.AddRange([new(First, Keys), new(Second, Keys, IsReturn: true)]);
        Assert.Equal("101 1, 101 2 back", Orders((await Ask(AskingOrders, "phone")).Data));
    }

    [Theory]
    [InlineData(First, "com.bramblecove.moon", Price)]
    [InlineData(First, Keys, "$0.01")]
    [InlineData("1", Keys, Price)]
    [InlineData("0000000000000000000000000000000,", Keys, Price)]
    public async Task What_is_not_for_sale_is_not_sold(string order, string product, string price)
    {
        Assert.Equal("2", (await Buy("phone", order, product, price)).Code);
        Assert.Empty(till.Taken);
    }
}
