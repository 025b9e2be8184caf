namespace Fivelane.Engine;

/// <summary>Addresses that name files of this machine.</summary>
static class WebFiles
{
    const string File = "file://", Packed = "jar:file://", Inside = "!/assets/";

    /// <summary>
    /// The file behind "file:///some/where", or behind "jar:file://" + program + "!/assets/" + path, which means a file of the
    /// package; null for anything else.
    /// </summary>
    public static string? PathOf(string address)
    {
        if (address.StartsWith(Packed, StringComparison.Ordinal))
        {
            int at = address.IndexOf(Inside, StringComparison.Ordinal);
            return at < 0 ? null : Path.Combine(Assets.Package.Folder, address[(at + Inside.Length)..]);
        }
        // Taken as it stands: such addresses are put together from paths, whose blanks and signs nobody escaped.
        if (!address.StartsWith(File, StringComparison.Ordinal)) return null;
        string path = address[File.Length..];
        return System.IO.File.Exists(path) ? path : Uri.TryCreate(address, UriKind.Absolute, out var uri) ? uri.LocalPath : path;
    }
}
