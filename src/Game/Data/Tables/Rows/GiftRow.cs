namespace Fivelane.Game;

/// <summary>An amount of an item of the inventory.</summary>
public readonly record struct ItemGrant(int ItemId, int Amount);

/// <summary>Several items that a product grants together.</summary>
public sealed class GiftRow : TableReader
{
    const int Places = 5;

    readonly List<ItemGrant> grants = [];

    public override string TableName => "Prop_gift";

    public IReadOnlyList<ItemGrant> Grants => grants;

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // not used
        ReadString(); // not used
        for (int i = 0; i < Places; i++)
        {
            var grant = new ItemGrant(ReadInt(), ReadInt());
            if (grant.ItemId != -1) grants.Add(grant);
            ReadInt(); // not used
        }
        ReadInt(); // not used
        return true;
    }
}
