namespace Fivelane.Game;

/// <summary>Holds the materials and pictures of the worlds.</summary>
public sealed partial class MaterialManager
{
    public static MaterialManager m_materialManager { get; } = new();

    /// <summary>The worlds' pictures and tracks come from downloads, because the program brought none along.</summary>
    public bool IsReadCmr => false;
}
