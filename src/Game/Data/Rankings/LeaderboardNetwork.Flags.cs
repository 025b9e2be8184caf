namespace Fivelane.Game;

// The pictures of all flags, which come from the server in one archive.
public static partial class LeaderboardNetwork
{
    const string FlagArchive = "guoqi.zip";
    const int BatchKey = 0;

    /// <summary>More than all flags need, packed and unpacked.</summary>
    const long MostBytes = 16 << 20;

    public static string RootFolder { get; } = Path.Combine(App.DataFolder, "Leaderboard");
    public static string ZipFolder { get; } = Path.Combine(RootFolder, "zip");

    /// <summary>Each picture is named after its flag's code.</summary>
    public static string FlagFolder { get; } = Path.Combine(RootFolder, "guoqi");

    public static string FlagArchiveAddress => $"{UserServerClient.ServerAddress}/{FlagArchive}";

    /// <summary>Every flag that a player can choose has its picture.</summary>
    static bool HasAllFlags =>
        Singleton<TableRegistry>.Instance.GetCountryTable().GetAll().All(static c => c.CountryCode == PlayerName.NoFlag
            || File.Exists(Path.Combine(FlagFolder, c.CountryCode + ".png")));

    /// <summary>Fetches the pictures where any is missing. What came instead of them is cleared away, so that the next call asks again.</summary>
    /// <param name="arrived">called when they were not there before</param>
    public static void EnsureFlagPictures(Action arrived)
    {
        if (!UserServerClient.IsThere || HasAllFlags) return;
        string archive = Path.Combine(ZipFolder, FlagArchive);
        DownloadRegistry.Add(DownloadQueueType.DOWNLOAD_LEADERBOARD, new DownloadBatch(BatchKey)
        {
            items = [new DownloadItem(FlagArchiveAddress, archive)],
            mostBytes = MostBytes,
            onSuccess = () =>
            {
                ExtractFlags(archive);
                if (HasAllFlags) arrived();
            },
            onFailure = static e => Log.Warning($"The flags can't be fetched: {e?.Message}"),
        });
    }

    static void ExtractFlags(string archive)
    {
        try { ZipUtil.Unzip(archive, FlagFolder, MostBytes); }
        catch (IOException e) { Log.Warning($"The flags can't be unpacked: {e.Message}"); }
        FileUtil.DeleteFile(archive);
    }
}
