namespace Fivelane.Game;

/// <summary>A list that grows by one slot at a time: pass the size where it is known.</summary>
public class SmartList<T> : ResizableCollection<T>
{
    const string ListCode = "LIST", ListName = "List";

    public SmartList() : this(DefaultSize) { }
    public SmartList(int size) => Initialise(size, false, ListCode, ListName);

    /// <summary>Starts with a copy of the values.</summary>
    public SmartList(T[] source) => Initialise(source, false, ListCode, ListName);
}
