namespace Fivelane.Game;

/// <summary>How a level looks and counts on the world map. The row with id 1 names the first level of the game.</summary>
public sealed class LevelAttributeRow : TableReader
{
    public override string TableName => "Levels_LevelAttribute";

    public int LevelNumber { get; private set; }

    /// <summary>Colours are eight hexadecimal digits, RRGGBBAA.</summary>
    public string LevelNameColor { get; private set; } = "";
    public string LevelNameDisabledColor { get; private set; } = "";
    public string LevelNameEffectColor { get; private set; } = "";
    public string LevelNameEffectDisabledColor { get; private set; } = "";
    public string WorldFrontColor { get; private set; } = "";
    public int LevelNameFontSize { get; private set; }

    /// <summary>Text id of the level's name.</summary>
    public int LevelNameLanguageId { get; private set; }
    public LevelType LevelType { get; private set; }

    /// <summary>1 to 6.</summary>
    public int LevelDifficulty { get; private set; }

    /// <summary>The language in which the level is left out of the map.</summary>
    public LanguageType HideLanguage { get; private set; }

    protected override bool ReadFields()
    {
        id = ReadInt();
        LevelNumber = ReadInt();
        LevelNameColor = ReadString();
        LevelNameDisabledColor = ReadString();
        LevelNameEffectColor = ReadString();
        LevelNameEffectDisabledColor = ReadString();
        WorldFrontColor = ReadString();
        LevelNameFontSize = ReadInt();
        LevelNameLanguageId = ReadInt();
        LevelType = (LevelType)ReadInt();
        LevelDifficulty = ReadInt();
        HideLanguage = (LanguageType)ReadInt();
        return true;
    }
}
