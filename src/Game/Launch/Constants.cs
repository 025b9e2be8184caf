namespace Fivelane.Game;

/// <summary>Settings that the server may change; what stands here holds until it does, and when it can't be reached.</summary>
public sealed class Constants : Component
{
    public string xmlLink = ServerUrls.SettingsFile;

    /// <summary>Least seconds between two adverts that nobody asked for.</summary>
    public float AdsInterval = 600;

    /// <summary>Other games are advertised.</summary>
    public bool MoreGames;

    /// <summary>Whether the home page lies in snow; the calendar decides when nothing is said.</summary>
    public bool? Winter;

    /// <summary>Data come from <see cref="dataURL"/> instead of the publisher's own server.</summary>
    public bool UseNewURI;
    public string dataURL = "";
}
