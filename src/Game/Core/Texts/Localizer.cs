namespace Fivelane.Game;

/// <summary>Texts that are known by their English wording.</summary>
public static class Localizer
{
    /// <summary>The term in capitals; it is not translated yet.</summary>
    public static string GetTermCapitalized(string term) => term.ToUpperInvariant();
}
