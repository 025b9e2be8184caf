/*
 * Makes a fresh folder on construction and deletes it with its content on Dispose.
 */
namespace Fivelane.Tests;

/// <summary>A folder of its own that goes with the test.</summary>
public sealed class TempFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("fivelane-").FullName;

    /// <summary>
    /// Makes missing folders on the way, so "a/b.txt" works; an existing file is overwritten.
    /// </summary>
    public string Write(string name, string text)
    {
        string file = System.IO.Path.Combine(Path, name);
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return file;
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
