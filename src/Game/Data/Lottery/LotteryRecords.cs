namespace Fivelane.Game;

// What game and prize wheel tell each other. The fields are the keys of the JSON text, in this order.

/// <summary>A world, and how it is locked.</summary>
public sealed class LevelNodeData
{
    public int levelNumber, lockedState;
}

/// <summary>An item, and how many of it: those that the player has, or those that he gets.</summary>
public sealed class PropNumberNodeData(int id, int count)
{
    public int id = id, count = count;

    public PropNumberNodeData() : this(0, 0) { }
}

public sealed class PropNumberData
{
    public List<PropNumberNodeData> propDatas = [];

    /// <summary>The sender's own number.</summary>
    public int scene;
}

/// <summary>What the wheel learns of the player when it is opened.</summary>
public sealed class LotteryUploadData
{
    public PropNumberData propNumberData = new();
    public LevelDataReporter.LevelData levelData = new();
    public int showType;
}
