namespace Fivelane.Levels;

/// <summary>Where plans, phrases and finished levels lie; pictures go to the folder of things that were made.</summary>
static class LevelFolders
{
    static readonly string project = Find(AppContext.BaseDirectory) ?? Find(Environment.CurrentDirectory)
        ?? throw new DirectoryNotFoundException("This program works inside the project's folder");

    public static string Phrases => Path.Combine(project, "content/levels/phrases");
    public static string Worlds => Path.Combine(project, "content/levels/worlds");
    public static string Package => Path.Combine(project, "artifacts/package");
    public static string Pictures => Directory.CreateDirectory(Path.Combine(project, "artifacts/levels")).FullName;

    static string? Find(string? folder)
    {
        while (folder is not null && !Directory.Exists(Path.Combine(folder, "content/levels"))) folder = Path.GetDirectoryName(folder);
        return folder;
    }
}
