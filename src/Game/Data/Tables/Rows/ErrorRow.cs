namespace Fivelane.Game;

/// <summary>The dialog that tells about an error.</summary>
public sealed class ErrorRow : TableReader
{
    public override string TableName => "Error_errorTable";

    public int FirstTextId { get; private set; }

    /// <summary>{0} in the text is the number that came with the error.</summary>
    public int MessageTextId { get; private set; }
    public int ThirdTextId { get; private set; }

    /// <summary>Answers after which the dialog stays away.</summary>
    public int RepeatLimit { get; private set; }

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // not used
        FirstTextId = ReadInt();
        MessageTextId = ReadInt();
        ThirdTextId = ReadInt();
        RepeatLimit = ReadInt();
        return true;
    }
}
