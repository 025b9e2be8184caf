namespace Fivelane.Game;

/// <summary>
/// A secret by which the server knows this device. It stands in place of a password, so nobody else gets to see it. It has a file of its own:
/// who has lost the preferences can still fetch his progress.
/// </summary>
public static class DeviceKey
{
    const string Name = "device";

    static string? value;

    public static string Value => value ??= ReadOrMake();

    static string ReadOrMake()
    {
        string file = Path.Combine(App.StorageRoot, Name), made = Guid.NewGuid().ToString("N");
        try
        {
            if (File.Exists(file) && Guid.TryParseExact(File.ReadAllText(file), "N", out var known)) return known.ToString("N");
            Directory.CreateDirectory(App.StorageRoot);
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using var writer = new StreamWriter(file, options);
            writer.Write(made);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The server will not know this device again: {e.Message}");
        }
        return made;
    }
}
