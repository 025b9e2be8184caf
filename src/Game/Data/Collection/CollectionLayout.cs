namespace Fivelane.Game;

/// <summary>Something to collect on a world's path.</summary>
public sealed class CollectData
{
    public Vector3 m_position;
    public int mRowNumber, mIndex;

    /// <summary>Taken, now or in an earlier run.</summary>
    public bool mIsEat;

    public override string ToString() => $"{GetType()}CollectData{{ m_position={m_position},m_rowNumber={mRowNumber},m_IsEat={mIsEat} }}";
}

/// <summary>Where things to collect can lie in each world, which of them are gone, and which three lie there in a run.</summary>
public sealed class CollectionLayout : Singleton<CollectionLayout>
{
    const string Path = "Base/ScriptableObject/CollectScriptable";
    const int Worlds = WorldNumbers.Last;

    /// <summary>Of all that a world may have, so many are drawn from.</summary>
    const int LastPlace = 10;

    /// <summary>Places count from 1. Who has found more has to go further for the next ones.</summary>
    static readonly int[] first = [1], second = [2], early = [1, 2], middle = [3, 4, 5, 9, 10], inner = [6, 7, 8], late = [6, 7, 8, 9, 10];

    static readonly (int Most, int[][] Places)[] tiers =
        [(1, [first, second, middle]), (100, [early, middle, inner]), (150, [middle, middle, inner]), (int.MaxValue, [late, late, late])];

    readonly Dictionary<int, List<CollectData>> levelMap = [];
    CollectDataTable? collectTable;

    /// <summary>Changes with the places; what was taken of the old ones is forgotten then.</summary>
    public string TableVersion => collectTable?.m_Number ?? "";

    /// <summary>How many things were ever taken, wherever they lay.</summary>
    public int FoundInAll => levelMap.Keys.Sum(StoredCount);

    /// <summary>Once, at launch.</summary>
    public void Init()
    {
        if (collectTable is not null || (collectTable = ResourceLoader.Load<CollectDataTable>(Path)) is null) return;
        if (PrefsStore.GetValue(PrefsKey.KEY_COLLECT_DATA_NUMBER, "") != TableVersion)
        {
            for (int level = 1; level <= Worlds; level++) Store(level, "0", 0);
            PrefsStore.SetValue(PrefsKey.KEY_COLLECT_DATA_NUMBER, TableVersion);
        }
        foreach (var level in collectTable.m_datas)
        {
            var taken = LoadEatenFlags(level.m_levelNumber);
            bool fits = taken.Count == level.m_nodes.Count;
            levelMap[level.m_levelNumber] =
                [.. level.m_nodes.Select((n, i) => new CollectData { m_position = ToPath(n.m_CollectPosition), mIsEat = fits && taken[i] })];
        }
    }

    public List<bool> LoadEatenFlags(int level)
    {
        string text = PrefsStore.GetSecuredValue(PrefsKey.KEY_COLLECT_DATA_Level_.For(level), "");
        return text == "" ? [] : [.. text.Split(',').Select(static f => f == "1")];
    }

    /// <summary>The world's own records: a thing taken now is gone in the next run, too. When all are gone, they lie there anew.</summary>
    public List<CollectData> SelectForLevel(int level)
    {
        if (!levelMap.TryGetValue(level, out var places)) return [];
        if (places.Take(LastPlace).All(static p => p.mIsEat)) places.ForEach(static p => p.mIsEat = false);
        return [.. PickNodeIndices(level).Select(n => places[n - 1])];
    }

    /// <summary>Three different places, rather such as still hold something.</summary>
    public int[] PickNodeIndices(int level)
    {
        int found = StoredCount(level);
        var picked = new List<int>();
        foreach (int[] places in tiers.First(t => found <= t.Most).Places)
        {
            int[] free = [.. places.Except(picked)], full = [.. free.Where(n => !IsTaken(level, n))];
            picked.Add(Random.Shared.GetItems(full.Length > 0 ? full : free, 1)[0]);
        }
        return [.. picked];
    }

    /// <summary>How many things were ever taken in a world.</summary>
    public int StoredCount(int level) => PrefsStore.GetSecuredNumber(PrefsKey.KEY_COLLECTION_ACTIVITY_FRAG_COUNT.For(level), 0);

    /// <summary>Remembers what is gone in a world, of all its places.</summary>
    public void Save(int level, int found)
    {
        if (levelMap.TryGetValue(level, out var places))
            Store(level, string.Join(',', places.Select(static p => p.mIsEat ? 1 : 0)), StoredCount(level) + found);
    }

    bool IsTaken(int level, int place) => levelMap.TryGetValue(level, out var places) && places[place - 1].mIsEat;

    static void Store(int level, string taken, int count)
    {
        PrefsStore.SetSecuredValue(PrefsKey.KEY_COLLECT_DATA_Level_.For(level), taken);
        PrefsStore.SetSecuredNumber(PrefsKey.KEY_COLLECTION_ACTIVITY_FRAG_COUNT.For(level), count);
    }

    /// <summary>The table counts rows from above.</summary>
    static Vector3 ToPath(Vector3 onMap) => new(onMap.X - 0.5f, 1198.5f - onMap.Y, -0.5f);
}
