namespace Fivelane.Game;

/// <summary>A fixed number of slots, all of them in use from the start.</summary>
public class SmartArray<T> : SmartCollectionBase<T>
{
    const string ArrayCode = "ARAY", ArrayName = "Array";

    public SmartArray(int size) => Initialise(size, true, ArrayCode, ArrayName);

    /// <summary>Holds a copy of the values.</summary>
    public SmartArray(T[] source) => Initialise(source, true, ArrayCode, ArrayName);

    /// <summary>For subclasses that have to set themselves up before the first hook runs.</summary>
    protected SmartArray() { }
}
