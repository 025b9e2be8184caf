namespace Fivelane.Game;

/// <summary>Reads and writes what game and prize wheel tell each other, and does what the game is told.</summary>
public sealed class LevelDataReporter() : DataModule(DataModuleNames.LotteryDataModule)
{
    /// <exception cref="FormatException">the text is no JSON; so with the others</exception>
    public LevelData ParseLevelData(string text) => Parse<LevelData>(text, "LevelData--->");

    public PropNumberData ParsePropNumberData(string text) => Parse<PropNumberData>(text, "JsonToPropNumberData--->");
    public LotteryUploadData ParseLotteryUpload(string text) => Parse<LotteryUploadData>(text, "JsonToLotteryUploadData--->");
    public string ToJson(object record) => JsonRecords.Write(record);

    /// <summary>Locks and unlocks worlds. One that has no lock is passed over.</summary>
    public void ApplyLevelData(LevelData? data)
    {
        for (int i = 0; i < data?.levelDatas.Count; i++)
        {
            var level = data.levelDatas[i];
            Log.Message($"SetLevelData--{i}--> levelNumber={level.levelNumber},lockedState={level.lockedState}");
            UnlockDataModule.SetLockState(level.levelNumber, (LockState)level.lockedState);
        }
    }

    /// <summary>Gives the player items.</summary>
    public void ApplyPropNumberData(PropNumberData? data)
    {
        for (int i = 0; i < data?.propDatas.Count; i++)
        {
            var prop = data.propDatas[i];
            Log.Message($"SetAddPropNumberData--{i}--> scene={data.scene},id={prop.id},count={prop.count}");
            NativeUtils.Instance.sendPrize($"{data.scene}|{prop.id}|{prop.count}");
        }
    }

    public LotteryUploadData BuildLotteryUpload(int showType)
    {
        var upload = new LotteryUploadData { showType = showType, propNumberData = BuildPropSnapshot(), levelData = BuildLevelSnapshot() };
        Log.Message($"propNumberData----Up--->{ToJson(upload.propNumberData)}");
        Log.Message($"levelData----Up--->{ToJson(upload.levelData)}");
        return upload;
    }

    public PropNumberData BuildPropSnapshot() => new() { propDatas = CollectPropCounts() };
    public LevelData BuildLevelSnapshot() => new() { levelDatas = CollectLevelStates() };

    /// <summary>All items that there are, also those that the player has none of.</summary>
    public List<PropNumberNodeData> CollectPropCounts() =>
    [
        .. Singleton<TableRegistry>.Instance.GetPropTable().GetAll()
            .Select(static row => new PropNumberNodeData(row.id, PropUtil.getPropCount(row.id))),
    ];

    public List<LevelNodeData> CollectLevelStates() =>
    [
        .. LoginDataModule.AllWorlds.Select(static world => new LevelNodeData
        {
            levelNumber = world.m_levelNumber, lockedState = (int)UnlockDataModule.GetLockState(world.m_levelNumber),
        }),
    ];

    /// <summary>
    /// Worlds, as game and wheel tell them to each other. It lies in here because the record of things to collect bears the same name.
    /// </summary>
    public sealed class LevelData
    {
        public List<LevelNodeData> levelDatas = [];

        /// <summary>The sender's own number.</summary>
        public int scene;
    }

    static T Parse<T>(string text, string prefix) where T : new()
    {
        try { return JsonRecords.Read<T>(text); }
        catch (FormatException e) { throw new FormatException(prefix + text, e); }
    }
}
