namespace Fivelane.Game;

/// <summary>A language that can be chosen; its id is the language's number plus one.</summary>
public sealed class LogogramRow : TableReader
{
    public override string TableName => "Language_logogramtable";

    /// <summary>The number of its <see cref="LanguageType"/>.</summary>
    public int LanguageKey { get; private set; }

    /// <summary>"en", "zh_cn" and so on.</summary>
    public string LanguageCode { get; private set; } = "";
    public string DisplayName { get; private set; } = "";

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // not used
        LanguageKey = ReadInt();
        LanguageCode = ReadString();
        DisplayName = ReadString();
        ReadString(); // not used
        return true;
    }
}

/// <summary>The languages and their short names, read once.</summary>
public sealed class LogogramTable : DataTable<LogogramRow>;
