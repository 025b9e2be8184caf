namespace Fivelane.Game;

public sealed partial class MaterialManager
{
    static readonly Color[] energy = [Color.White, Color.White, Color.White, Color.White.WithAlpha(0.5f), Color.White.WithAlpha(0)];

    /// <summary>Five colours over the life of a piece of an explosion.</summary>
    public static Color[] GetCurrentEnergyParticleColors() => energy;
}
