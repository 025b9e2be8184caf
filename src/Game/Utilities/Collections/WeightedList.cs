namespace Fivelane.Game;

public sealed class WeightedList<T> : WeightedListBase<T>
{
    public WeightedList() : this(DefaultSize) { }
    public WeightedList(int size) => Initialise(size, false, "WTLT", "Weighted List");
    public WeightedList(T[] values) : this() => AddAll(values);
}
