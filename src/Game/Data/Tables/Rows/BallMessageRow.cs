namespace Fivelane.Game;

/// <summary>How a ball is presented on the fragment screen.</summary>
public sealed class BallMessageRow : TableReader
{
    public override string TableName => "Balls_ballMessage";

    public int BallId { get; private set; }

    /// <summary>-1 for none.</summary>
    public int NameTextId { get; private set; }

    /// <summary>-1 for none; {0} in the text is the role's percentage.</summary>
    public int DescriptionTextId { get; private set; }
    public string IconSprite { get; private set; } = "";
    public int IconX { get; private set; }

    /// <summary>Price in role fragments; the screen lists the balls by it.</summary>
    public int RequiredFragments { get; private set; }

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // not used
        BallId = ReadInt();
        NameTextId = ReadInt();
        DescriptionTextId = ReadInt();
        IconSprite = ReadString();
        IconX = ReadInt();
        RequiredFragments = ReadInt();
        return true;
    }
}
