namespace Fivelane.Game;

/// <summary>The category under which a kind of pooled geometry is filed. The numbers stand in the pool plans.</summary>
public enum PrefabType
{
    Ground, Jump, Pickup, Speed, Enemy, Arrow, Particles, Save, Root, Midground, General, LaserTrigger, Bean, BackwardQuery,
    Debug, Null,
}
