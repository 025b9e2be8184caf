namespace Fivelane.Game;

/// <summary>Lets everybody add entries, with a weight or without.</summary>
public abstract class WeightedListBase<T> : WeightedCollection<T>
{
    public int Add(T value) => AddItem(value);
    public void AddIfAbsent(T value) => AddUnique(value);
    public void Insert(int index, T value) => InsertAt(index, value);

    /// <summary>Always a new entry, also for a value that is there already. Answers its index, or -1 where the weight is 0 or less.</summary>
    public int Add(T value, int weight)
    {
        if (weight < 0)
            Log.Message($"{Code}: Input error: received invalid value of {weight} for weights in {DisplayName}.Add() - "
                + "please enter a value of 1 or more");
        if (weight <= 0) return -1;
        int entry = Add(value);
        AddPositions(entry, weight - 1);
        return entry;
    }

    /// <summary>Each distinct value once, weighted by how often it occurs. Answers their number.</summary>
    public int AddAll(T[] values)
    {
        var distinct = values.GroupBy(v => v).ToList();
        foreach (var same in distinct) Add(same.Key, same.Count());
        return distinct.Count;
    }
}
