namespace Fivelane.Game;

/// <summary>The second values of a <see cref="ParallelCollection{T, TParallel}"/>, one for each of its items.</summary>
sealed class ParallelValueStore<T> : ResizableCollection<T>
{
    public ParallelValueStore(int size, bool isFixedSize) => Initialise(size, isFixedSize, "SMCL", "Smart Collection");

    /// <summary>Adds default values up to the count. Some ways of growing a collection raise no hook.</summary>
    public void CatchUp(int count)
    {
        while (Count < count) Add(default!);
    }
}
