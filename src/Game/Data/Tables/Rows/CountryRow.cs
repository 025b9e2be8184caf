namespace Fivelane.Game;

/// <summary>A country that a player can choose as flag.</summary>
public sealed class CountryRow : TableReader
{
    public override string TableName => "CountryList_country";

    public string CountryCode { get; private set; } = "";

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // not used
        CountryCode = ReadString();
        return true;
    }
}
