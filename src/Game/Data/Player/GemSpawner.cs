namespace Fivelane.Game;

/// <summary>Four gems and how far they lie apart.</summary>
public sealed class GemSpawner : Component
{
    public Transform? gem1, gem2, gem3, gem4;
    public float spread = 5;
}
