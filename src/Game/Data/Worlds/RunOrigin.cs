namespace Fivelane.Game;

/// <summary>What leads into worlds.</summary>
public enum WayIn
{
    /// <summary>A world's page among all others, or any other place that offers worlds.</summary>
    Page,

    /// <summary>A page that the list of worlds has opened. It stands alone, and leads back there.</summary>
    List,

    /// <summary>The same for the ghost nights.</summary>
    NightPage,

    /// <summary>The ghost nights themselves: whoever leaves the run finds them again.</summary>
    Nights,

    /// <summary>A floor of the tower, which has rules and hearts of its own.</summary>
    Tower,
}

/// <summary>
/// Where the player came from into the world that he sees or plays, and so where the way back leads. It is handed over with each way into a world,
/// and counts once that way is free.
/// </summary>
/// <param name="Night">The one of the ghost nights that shows when he comes back to them.</param>
public readonly record struct RunOrigin(WayIn By, ELevelSetOpenType Night = ELevelSetOpenType.LastComeIn)
{
    public bool IsNight => By is WayIn.NightPage or WayIn.Nights;
}
