namespace Fivelane.Engine;

/// <summary>A load that goes on while frames do. Wait for it with <c>Wait.Until(() => request.IsDone)</c>.</summary>
public sealed class AssetRequest<T> where T : EngineObject
{
    public bool IsDone { get; private set; }

    /// <summary>What was found; null before the end, and when there is none of the type.</summary>
    public T? Asset { get; private set; }

    internal void Finish(T? asset) => (Asset, IsDone) = (asset, true);
}
