namespace Fivelane.Game;

/// <summary>The offer of a day; its id is the day.</summary>
public sealed class OfferRow : TableReader
{
    public override string TableName => "Activity_offers";

    /// <summary>The screen that makes it.</summary>
    public string Screen { get; private set; } = "";

    /// <summary>What the shop must have for it; empty where no money is asked for.</summary>
    public string Product { get; private set; } = "";

    /// <summary>How much of it there is.</summary>
    public int Tier { get; private set; }

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // not used
        Screen = ReadString();
        Product = ReadString();
        Tier = ReadInt();
        return true;
    }
}
