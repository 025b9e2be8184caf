using System.Globalization;

namespace Fivelane.Server;

/// <summary>Something for sale. What it brings is the game's business.</summary>
sealed record ShopProduct(string Id, string Title, decimal Price, bool IsForGood)
{
    const string Currency = "USD";

    /// <summary>Everything for sale, by id; from the table that the game has, too.</summary>
    public static readonly IReadOnlyDictionary<string, ShopProduct> All = Read();

    public string PriceText => string.Create(CultureInfo.InvariantCulture, $"${Price:0.00}");

    /// <summary>As games are told of it. The member names are the protocol's.</summary>
    public object Describe(bool isTrial) => new
    {
        productId = Id,
        type = isTrial ? "trial" : "inapp",
        price = PriceText,
        price_amount_micros = ((long)(Price * 1_000_000)).ToString(CultureInfo.InvariantCulture),
        price_currency_code = Currency,
        title = Title,
        description = "",
    };

    static Dictionary<string, ShopProduct> Read()
    {
        string[][] rows = [.. TextResource.Lines("Prop_product.tsv").Select(static l => l.Split('\t'))];
        string[] names = [.. rows[0].Select(static n => n.Split(':')[0])];
        int id = Column("storeProductId"), title = Column("label"), price = Column("priceText"), item = Column("itemId");
        var products = new Dictionary<string, ShopProduct>();
        foreach (string[] row in rows.Skip(1))
        {
            decimal dollars = decimal.Parse(row[price].TrimStart('$'), CultureInfo.InvariantCulture);
            products.TryAdd(row[id], new(row[id], row[title], dollars, IsOwned(int.Parse(row[item], CultureInfo.InvariantCulture))));
        }
        return products;

        int Column(string name) =>
            Array.IndexOf(names, name) is >= 0 and var at ? at : throw new FormatException($"The table of products has no column \"{name}\"");
    }

    /// <summary>Balls without end, heroes and worlds are had once. Everything else is used up.</summary>
    static bool IsOwned(int item) => item is 2 or 15 or >= 100 and < 1000 or > 2000;
}
