namespace Fivelane.Game;

/// <summary>Things to collect along a world's path. The event that they belong to is not on.</summary>
public sealed class CollectObjectLoader : Singleton<CollectObjectLoader>
{
    public void Load(int level) { }

    /// <summary>Index of the thing at a place; -1 for none.</summary>
    public int FindNear(Vector3 place) => -1;
    public void Eat(int index) { }
    public void Clear() { }
}
