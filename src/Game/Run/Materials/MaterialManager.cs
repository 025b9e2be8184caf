namespace Fivelane.Game;

/// <summary>Holds the materials and pictures of the worlds.</summary>
public sealed partial class MaterialManager
{
    /// <summary>What everything in a run shares, so that a change of theme repaints it at once.</summary>
    public static readonly Dictionary<MaterialKind, Material> Materials =
        Enum.GetValues<MaterialKind>().ToDictionary(k => k, k => new Material("World", k.ToString()));

    public static MaterialManager m_materialManager { get; } = new();

    /// <summary>The worlds' pictures and tracks come from downloads, because the program brought none along.</summary>
    public bool IsReadCmr => false;
}
