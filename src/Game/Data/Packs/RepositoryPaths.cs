namespace Fivelane.Game;

/// <summary>
/// Names and places of downloaded levels: on this device, in the package, and on the server. The server's folders repeat those below
/// <see cref="LocalRoot"/>, so an address becomes a path by its beginning alone.
/// </summary>
public static class RepositoryPaths
{
    public const string Platform = "ANDROID", VersionListFileName = "versionBase.maggic", RepositoryFolderName = "Repositorys",
        CopyFolderName = "CopyRepositorys",
        ManifestFileName = "Repository.maggic", ManifestTextFileName = "Repository.txt";

    /// <summary>Lies alike below the data folder, in the packed archive and below the server's folder of a version.</summary>
    public const string Folder = RepositoryFolderName + "/" + Platform + "/", ResourcesFolder = Folder + "Resources/";

    /// <summary>All that came with the program.</summary>
    public const string Packed = RepositoryFolderName + ".mz";

    /// <summary>Ends with a slash; paths of downloaded files are appended to it.</summary>
    public static string LocalRoot { get; } = App.DataFolder + "/";

    /// <summary>Where that lies.</summary>
    public static string PackedRepositoryPath => Path.Combine(Assets.Package.Folder, Packed);

    public static string LocalManifestPath { get; } = LocalRoot + Folder + ManifestFileName;
    public static string LocalResourcesPath { get; } = LocalRoot + ResourcesFolder;

    /// <summary>The server's folder for this version of the game; empty until its list of versions was read.</summary>
    public static string RemoteBasePath { get; set; } = "";
    public static string RemoteManifestUrl => RemoteBasePath + Folder + (ServerUrls.UseNewUri ? ManifestTextFileName : ManifestFileName);
    public static string RemoteResourcesUrl => RemoteBasePath + ResourcesFolder;

    public static string VersionListUrl => ServerUrls.BaseUrl + VersionListFileName;

    public static void ChooseRemoteFolder(VersionData version) => RemoteBasePath = ServerUrls.BaseUrl + version.m_version.Replace('.', '_') + "/";
}
