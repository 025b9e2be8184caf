namespace Fivelane.Server;

/// <summary>Copies all players into a new file. It has its name only once it is whole.</summary>
static class BackupCommand
{
    public static async Task<string> RunAsync(string[] words, Database data)
    {
        if (words is not [var name]) throw new ArgumentException("A backup needs the name of a new file.");
        string file = Path.GetFullPath(name), part = file + ".part";
        if (Path.Exists(file)) throw new ArgumentException($"There is a {file} already. A backup needs the name of a new file.");
        File.Delete(part);
        try
        {
            await data.CopyAsync(part);
            File.Move(part, file);
        }
        finally { File.Delete(part); }
        return $"All players are in {file}, too.";
    }
}
