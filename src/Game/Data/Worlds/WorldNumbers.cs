namespace Fivelane.Game;

/// <summary>The worlds are numbered without a gap.</summary>
public static class WorldNumbers
{
    public const int Last = 53;
}
