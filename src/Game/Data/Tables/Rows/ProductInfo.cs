namespace Fivelane.Game;

/// <summary>A product of the store and what it grants.</summary>
public sealed class ProductInfo : TableReader
{
    public override string TableName => "Prop_product";

    public int itemId { get; private set; }
    public int itemCount { get; private set; }

    /// <summary>Gift granted instead of the item, or -1.</summary>
    public int giftId { get; private set; }
    public string storeProductId { get; private set; } = "";

    /// <summary>Shown until the store tells its own price.</summary>
    public string priceText { get; private set; } = "";

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // not used
        ReadString(); // not used
        itemId = ReadInt();
        itemCount = ReadInt();
        giftId = ReadInt();
        storeProductId = ReadString();
        ReadString(); // not used
        ReadInt(); // not used
        priceText = ReadString();
        ReadString(); // not used
        return true;
    }
}
