namespace Fivelane.Game;

/// <summary>Counts the gems of all runs.</summary>
public static class GemsManager
{
    static readonly PersistantSecuredInt gems = new("GFX", initial: 0);

    public static void AddGem() => gems.Increment();
    public static int GetGemsCollected() => gems.Get();
}
