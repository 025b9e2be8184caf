namespace Fivelane.Game;

/// <summary>Where the count of an item is kept.</summary>
public sealed class PropRecord : TableReader
{
    public override string TableName => "Prop_prop";

    public string countKey { get; private set; } = "";

    /// <summary>Preference that tells whether the count was given its first value.</summary>
    public string initFlagKey { get; private set; } = "";
    public int initialCount { get; private set; }

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // not used
        ReadString(); // not used
        ReadInt(); // not used
        countKey = ReadString();
        initFlagKey = ReadString();
        initialCount = ReadInt();
        return true;
    }
}
