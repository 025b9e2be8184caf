using System.Globalization;

namespace Fivelane.Game;

/// <summary>A picture that the publisher would like to see on the home page for a while.</summary>
/// <param name="Id">A new one begins its counts anew.</param>
/// <param name="Icon">Where the picture lies on the web.</param>
/// <param name="ShowType">how a click on it leads on, a <see cref="JumpType"/></param>
/// <param name="JumpTo">where it leads</param>
/// <param name="RedDot">"1" draws attention to it until it was clicked.</param>
/// <param name="MostClicks">No limit when null, as <paramref name="MostShows"/>.</param>
/// <param name="IsForNewPlayers">Also at the very first start.</param>
/// <param name="Packages">Whoever has one of these programs doesn't need it; ";" stands between them.</param>
public sealed record HomePage(string Id, int ShowType, string Icon, string JumpTo, DateTime Start, DateTime Stop,
    string RedDot, int? MostClicks, int? MostShows, bool IsForNewPlayers, string Packages)
{
    /// <summary>Null for a text that can't be read, or that names a folder or an address it has no business with.</summary>
    /// <param name="from">where the text lay; a picture may lie beside it</param>
    public static HomePage? Read(string text, string from = "")
    {
        if (text == "") return null;
        try
        {
            var page = Json.Parse(text);
            string Text(string key) => page["messeng_" + key].Text;
            int? Limit(string key) => int.TryParse(Text(key), CultureInfo.InvariantCulture, out int most) ? most : null;
            DateTime Hour(string key) => TimeUtil.Parse(Text(key), "yyyyMMdd:HH");

            string id = Text("show_id"), icon = Text("icon");
            bool isThere = Uri.TryCreate(icon, UriKind.Absolute, out var address) || from != "" && Uri.TryCreate(new Uri(from), icon, out address);
            bool isWebPicture = isThere && address!.Scheme is "http" or "https"
                && IsPlainName(Path.GetFileName(address.LocalPath));
            if (!IsPlainName(id) || !isWebPicture) throw new FormatException($"\"{id}\" or \"{icon}\" can't be used");
            return new HomePage(id, Limit("show_type") ?? 0, address!.AbsoluteUri, Text("jump_to"), Hour("start_time"), Hour("stop_time"),
                Text("reddot_show"), Limit("icon_click"), Limit("icon_show"), Text("new_show") == "1", Text("package_name"));
        }
        catch (FormatException e)
        {
            Log.Message($"The publisher's picture for the home page can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>Where the picture is kept on this device.</summary>
    public string LocalPath => Path.Combine(LogPaths.ResourcesFolder, Id, "icon", Path.GetFileName(new Uri(Icon).LocalPath));

    static bool IsPlainName(string name) => name is not ("" or "." or "..") && name.IndexOfAny(['/', '\\', ':']) < 0;
}
