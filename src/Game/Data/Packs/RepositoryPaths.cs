namespace Fivelane.Game;

/// <summary>Where downloaded files lie.</summary>
public static class RepositoryPaths
{
    /// <summary>Ends with a slash; paths of downloaded files are appended to it.</summary>
    public static string LocalRoot { get; } = App.DataFolder + "/";
}
