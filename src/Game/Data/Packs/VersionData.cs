namespace Fivelane.Game;

/// <summary>Where two versions differ first; it does not say which one is newer.</summary>
public enum VersionDifference { EVOLUTION, TRANSFORMATION, MODIFY, NULL }

/// <summary>A version such as "1.80.2". Its parts are texts: "01" is another one than "1".</summary>
public sealed class VersionData
{
    public VersionData(string version)
    {
        string[] parts = version.Split('.');
        if (parts.Length < 3) throw new FormatException($"\"{version}\" is no version of three parts");
        (m_version, m_evolution, m_transformation, m_modify) = (version, parts[0], parts[1], parts[2]);
    }

    public string m_version { get; }
    public string m_evolution { get; }
    public string m_transformation { get; }
    public string m_modify { get; }

    public VersionDifference Compare(VersionData? other) =>
        other is null ? VersionDifference.MODIFY
        : m_evolution != other.m_evolution ? VersionDifference.EVOLUTION
        : m_transformation != other.m_transformation ? VersionDifference.TRANSFORMATION
        : m_modify != other.m_modify ? VersionDifference.MODIFY : VersionDifference.NULL;
}

/// <summary>The versions of data that a server has, in the order in which it lists them.</summary>
public sealed class VersionBase
{
    public List<VersionData> androidVersions { get; private init; } = [];
    public List<VersionData> iosVersions { get; private init; } = [];

    /// <summary>Null when any part of the list can't be read.</summary>
    public static VersionBase? Parse(string text)
    {
        try
        {
            var list = Json.Parse(text);
            return new VersionBase { androidVersions = Read(list["androidversions"]), iosVersions = Read(list["iosversions"]) };
        }
        catch (FormatException e)
        {
            Log.Message($"VersionBase.maggic 解析错误！！！{e.Message}");
            return null;
        }
    }

    /// <summary>Of those that fit a version of the game the last one listed, which need not be the highest.</summary>
    public VersionData? FindVersion(VersionData version) =>
        androidVersions.FindLast(v => v.m_evolution == version.m_evolution && v.m_transformation == version.m_transformation);

    static List<VersionData> Read(Json versions) => versions.Kind switch
    {
        JsonKind.Null => [],
        JsonKind.List => [.. versions.Items.Select(v => new VersionData(v["version"].Text))],
        _ => throw new FormatException("a list of versions is missing"),
    };
}
