namespace Fivelane.Game;

/// <summary>Something that is paid for with diamonds.</summary>
public sealed class TokensProductRecord : TableReader
{
    public override string TableName => "Prop_tokensproduct";

    /// <summary>For whoever edits the table.</summary>
    public string label { get; private set; } = "";
    public int diamondCost { get; private set; }

    protected override bool ReadFields()
    {
        id = ReadInt();
        label = ReadString();
        diamondCost = ReadInt();
        return true;
    }
}
