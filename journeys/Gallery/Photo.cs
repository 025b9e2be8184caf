namespace Fivelane.Journeys;

/// <summary>
/// Whose screens are photographed: one who starts the game for the first time, alone, and one who has all there is, among others and with a shop.
/// </summary>
enum Guest { Newcomer, Owner }

/// <summary>Where in the game a player is when screens are opened over it.</summary>
enum Place { Launch, Menu, Start, Death, Finish }

/// <summary>A screen as the running game shows it.</summary>
/// <param name="Place">where it is opened</param>
/// <param name="Screen">its id</param>
/// <param name="Mockup">the drawing to compare it with; empty where there is none</param>
/// <param name="Open">how it is reached; without it the screen is opened by its id</param>
/// <param name="Detail">tells several pictures of one screen apart</param>
/// <param name="Only">the one who sees it; null for both</param>
/// <param name="After">seconds until all that moves has come to rest</param>
sealed record Photo(Place Place, string Screen, string Mockup = "",
    Action<Player>? Open = null, string Detail = "", Guest? Only = null, double After = 1.5)
{
    public string Name => Detail.Length == 0 ? Screen : $"{Screen}-{Detail}";
}
