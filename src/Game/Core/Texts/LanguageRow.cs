namespace Fivelane.Game;

/// <summary>A text in all languages.</summary>
public abstract class TextRow : TableReader
{
    readonly string[] texts = new string[Languages.All.Count];

    /// <summary>The text in a language; in English for everything that is none.</summary>
    public string GetText(LanguageType language) => texts[(uint)language < texts.Length ? (int)language : 0];

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // key, not used
        for (int i = 0; i < texts.Length; i++) texts[i] = ReadString();
        return true;
    }
}

/// <summary>A text of the game by its id.</summary>
public sealed class LanguageRow : TextRow
{
    public override string TableName => "Language_languagetable";
}

/// <summary>The texts of the game, read once.</summary>
public sealed class LanguageTextTable : DataTable<LanguageRow>;

/// <summary>A text of the Chinese edition; nothing asks for this table.</summary>
public sealed class LanguageCnRow : TextRow
{
    public override string TableName => "LanguageCn_languagetable";
}
