namespace Fivelane.Game;

/// <summary>The checkpoints of each level, read once.</summary>
public static class ArchivingManager
{
    const string m_archivingScriptablePath = "Base/ScriptableObject/ArchivingScriptable";

    static Dictionary<int, List<ArchivingData>>? m_archivingDatas;

    /// <summary>The table's own list, for reading only; null for a level without checkpoints.</summary>
    public static List<ArchivingData>? GetArchivingDatasByLevelNumber(int level)
    {
        if (m_archivingDatas is null) LoadArchivingDatas();
        return m_archivingDatas!.GetValueOrDefault(level);
    }

    public static void LoadArchivingDatas() =>
        m_archivingDatas = ResourceLoader.Load<ArchivingScriptable>(m_archivingScriptablePath) is { } scriptable
            ? GetDatasByArchivingScriptable(scriptable) : [];

    /// <summary>Who asks afterwards has them read again.</summary>
    public static void UnLoadArchivingDatas()
    {
        m_archivingDatas = null;
        ResourceLoader.UnloadPaths(m_archivingScriptablePath);
        ResourceLoader.UnloadUnused();
    }

    public static Dictionary<int, List<ArchivingData>> GetDatasByArchivingScriptable(ArchivingScriptable scriptable) =>
        scriptable.m_datas.ToDictionary(
            static d => d.m_levelNumber,
            static d => d.m_nodes.ConvertAll(n => new ArchivingData(ToPath(n.m_archivingPosition, d.m_levelNumber))));

    /// <summary>Maps count their rows from above and are all of one height, but for two long ones.</summary>
    public static int LastRowOfMap(int level) => level is 46 or 48 ? 1699 : 1199;

    static Vector3 ToPath(Vector3 onMap, int level) => new(onMap.X - 0.5f, LastRowOfMap(level) - onMap.Y + 0.5f, 0);
}
