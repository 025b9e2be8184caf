namespace Fivelane.Game;

/// <summary>Tells whoever wants to know what players do. Without a listener a report is lost.</summary>
public static class Reports
{
    /// <summary>Gets the name of what happened, and more about it as text.</summary>
    public static event Action<string, string>? Sent;

    public static void Send(string name, string about) => Sent?.Invoke(name, about);
}
