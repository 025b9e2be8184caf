namespace Fivelane.Game;

/// <summary>Folders of the game's own below its data.</summary>
public static class LogPaths
{
    /// <summary>Pictures that the publisher shows for a while.</summary>
    public static string ResourcesFolder => Path.Combine(App.DataFolder, "ANDROID", "Resources");
}
