namespace Fivelane.Game;

/// <summary>Colours of a world's name, for open and for locked worlds, and of the world's picture.</summary>
public sealed record SkinColors
{
    static readonly Color grey = new(0.5f, 0.5f, 0.5f);

    public Color m_levelName { get; init; } = Color.White;
    public Color m_levelNameDisabled { get; init; } = grey;
    public Color m_levelNameEffect { get; init; } = Color.White;
    public Color m_levelNameEffectDisabled { get; init; } = Color.Black;
    public Color m_wroldFront { get; init; } = grey;
}

/// <summary>Size and text id of a world's name.</summary>
public sealed record SkinFonts(int m_levelNameFontSize = 70, int m_levelNameLanguageID = 511);

/// <summary>A world as it stands on the map and in lists.</summary>
public sealed class WorldNode
{
    public int m_levelNumber = 1;
    public SkinColors m_skinColors = new();
    public SkinFonts m_skinFonts = new();
    public List<int> m_childLevNums = [];
    public LevelType m_levelType;

    /// <summary>1 to 6.</summary>
    public LevelDifficulty m_LevelDifficulty = LevelDifficulty.ONE;

    /// <summary>The language in which the world is left out.</summary>
    public LanguageType m_HideLanguage = LanguageType.Normal;
}
