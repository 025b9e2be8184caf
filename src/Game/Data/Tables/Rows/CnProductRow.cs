namespace Fivelane.Game;

/// <summary>Product of a second store; nothing asks for this table.</summary>
public sealed class CnProductRow : TableReader
{
    public override string TableName => "Prop_cnproduct";

    public int ItemId { get; private set; }
    public int Amount { get; private set; }
    public int GiftId { get; private set; }
    public string StoreProductId { get; private set; } = "";

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // not used
        ItemId = ReadInt();
        Amount = ReadInt();
        GiftId = ReadInt();
        StoreProductId = ReadString();
        ReadString(); // not used
        ReadInt(); // not used
        return true;
    }
}
