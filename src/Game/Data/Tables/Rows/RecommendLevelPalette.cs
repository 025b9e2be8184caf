namespace Fivelane.Game;

/// <summary>What the page of the recommended world is painted with, by world number. Colours are eight hexadecimal digits, RRGGBBAA.</summary>
public sealed class RecommendLevelPalette : TableReader
{
    /// <summary>From here on the texts of the table are the worlds' names.</summary>
    const int FirstName = 10000;

    public override string TableName => "Levels_recommendPalette";

    public string lightColor { get; private set; } = "";
    public string bannerColor { get; private set; } = "";
    public string titleColor { get; private set; } = "";
    public string subtitleColor { get; private set; } = "";
    public string frontColor { get; private set; } = "";
    public int nameTextId => FirstName + id;

    protected override bool ReadFields()
    {
        id = ReadInt();
        lightColor = ReadString();
        bannerColor = ReadString();
        titleColor = ReadString();
        subtitleColor = ReadString();
        frontColor = ReadString();
        return true;
    }
}
