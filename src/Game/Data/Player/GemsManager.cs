namespace Fivelane.Game;

/// <summary>Counts the gems of all runs.</summary>
public static class GemsManager
{
    static readonly PersistantSecuredInt gems = new("GFX", initial: 0);

    public static void AddGem() => gems.Increment();
    public static int GetGemsCollected() => gems.Get();
}

/// <summary>Four gems and how far they lie apart.</summary>
public sealed class GemSpawner : Component
{
    public Transform? gem1, gem2, gem3, gem4;
    public float spread = 5;
}
