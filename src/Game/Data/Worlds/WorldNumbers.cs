namespace Fivelane.Game;

/// <summary>The worlds are numbered without a gap.</summary>
public static class WorldNumbers
{
    public const int Last = 53;

    /// <summary>The texts after this one are the worlds' names, in their order.</summary>
    public const int NamesFollow = 10000;

    /// <summary>The home page has the land and the music of this one.</summary>
    public const int HomePage = 53;
}
