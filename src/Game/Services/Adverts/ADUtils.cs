namespace Fivelane.Game;

/// <summary>Advertisements. There are none on this platform, so nobody must be asked about them.</summary>
public static class ADUtils
{
    /// <summary>The player must be asked for consent.</summary>
    public static bool isGDPR => false;
}
