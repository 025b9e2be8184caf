namespace Fivelane.Game;

/// <summary>Where the checkpoints of all levels stand.</summary>
public sealed class ArchivingScriptable : RecordAsset
{
    public List<ArchivingScriptableData> m_datas = [];
}

public sealed class ArchivingScriptableData
{
    public int m_levelNumber;
    public List<Node> m_nodes = [];

    public sealed class Node
    {
        /// <summary>Column and row on the level's map, counted from its upper left corner.</summary>
        public Vector3 m_archivingPosition = new(2.5f, 0, 0);
    }
}
