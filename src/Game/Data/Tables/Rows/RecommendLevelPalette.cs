namespace Fivelane.Game;

/// <summary>What the page of the recommended world is painted with, by world number. Colours are eight hexadecimal digits, RRGGBBAA.</summary>
public sealed class RecommendLevelPalette : TableReader
{
    public override string TableName => "Levels_recommendPalette";

    public string lightColor { get; private set; } = "";
    public string bannerColor { get; private set; } = "";
    public string titleColor { get; private set; } = "";
    public string subtitleColor { get; private set; } = "";
    public string frontColor { get; private set; } = "";
    public int nameTextId => WorldNumbers.NamesFollow + id;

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
