namespace Fivelane.Game;

/// <summary>A special level that can be tried before it is unlocked with fragments.</summary>
public sealed class LevelExperienceRecord : TableReader
{
    public override string TableName => "Levels_LevelExperience";

    /// <summary>For whoever edits the table.</summary>
    public string Remark { get; private set; } = "";
    public int Level { get; private set; }

    /// <summary>Share of the level that may be played while it is locked.</summary>
    public float TrialProgress { get; private set; }
    public int FragmentsNeeded { get; private set; }
    public string CoverTexture { get; private set; } = "";

    /// <summary>Shown as it stands, not a text id.</summary>
    public string Title { get; private set; } = "";
    public string Subtitle { get; private set; } = "";
    public string TitleColor { get; private set; } = "";
    public string SubtitleColor { get; private set; } = "";
    public int Order { get; private set; }
    public string GiftTexture { get; private set; } = "";

    /// <summary>Store product that unlocks the level.</summary>
    public int ProductId { get; private set; }

    protected override bool ReadFields()
    {
        id = ReadInt();
        Remark = ReadString();
        Level = ReadInt();
        TrialProgress = ReadFloat();
        FragmentsNeeded = ReadInt();
        CoverTexture = ReadString();
        Title = ReadString();
        Subtitle = ReadString();
        TitleColor = ReadString();
        SubtitleColor = ReadString();
        Order = ReadInt();
        GiftTexture = ReadString();
        ProductId = ReadInt();
        return true;
    }
}
