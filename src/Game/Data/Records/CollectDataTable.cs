namespace Fivelane.Game;

/// <summary>Where things to collect lie in all levels.</summary>
public sealed class CollectDataTable : RecordAsset
{
    public List<LevelData> m_datas = [];

    /// <summary>Changes with the contents, so that old finds can be told from new ones.</summary>
    public string m_Number = "";
}

public sealed class LevelData
{
    public int m_levelNumber;
    public List<Node> m_nodes = [];

    public sealed class Node
    {
        public Vector3 m_CollectPosition;
    }
}
