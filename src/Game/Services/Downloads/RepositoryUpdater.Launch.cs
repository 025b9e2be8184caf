namespace Fivelane.Game;

public sealed partial class RepositoryUpdater
{
    const int UnpackedMegabytes = 50;

    /// <summary>
    /// The list that came with the program. The other one follows the server, and would take the program's own files for damaged as soon as the
    /// server has newer ones.
    /// </summary>
    static string PackedManifestPath => RepositoryPaths.LocalManifestPath + ".packed";

    static string RepositoryFolder => RepositoryPaths.LocalRoot + RepositoryPaths.RepositoryFolderName + "/";
    static string CopyFolder => RepositoryPaths.LocalRoot + RepositoryPaths.CopyFolderName + "/";
    static LoginDataModule Levels => Modules.Get<LoginDataModule>();

    /// <summary>
    /// Puts the local files in order before anybody uses them: clears away what was cut off, moves new files into their places, brings back what
    /// came with the program where that is missing or damaged, and drops damaged downloads, so that they are fetched again.
    /// </summary>
    /// <param name="finished">called in any case: levels that came with the program can be played all the same</param>
    public void StartVerification(Action<bool> finished)
    {
        try
        {
            FileUtil.DeleteFiles(RepositoryFolder, "*.download");
            FileUtil.DeleteFiles(CopyFolder, "*.download");
            FileUtil.CopyDirectory(CopyFolder, RepositoryFolder);
            FileUtil.DelectDirectory(CopyFolder);
            ReloadLocalManifest();
            if (localManifest is { } manifest && FitsGame(manifest, "Start verification -> ") && Read(PackedManifestPath) is { } packed
                && Invalid(FilesOfLevels(packed, Levels.BuiltInLevels)).Count == 0) Finish();
            else UnpackPackedRepository(Finish);
        }
        catch (IOException e)
        {
            EngineLog.Error($"The downloaded levels can't be checked: {e.Message}");
            finished(false);
        }

        void Finish()
        {
            try
            {
                ReloadLocalManifest();
                DropDamagedDownloads();
            }
            catch (IOException e) { EngineLog.Error($"A damaged level can't be cleared away: {e.Message}"); }
            finished(true);
        }
    }

    void UnpackPackedRepository(Action finished)
    {
        long lacking = 0;
        if (!StorageSpace.IsCanMem(UnpackedMegabytes, ref lacking))
        {
            Log.Message("Open the notification interface memory is full ！！！");
            UITools.ShowYesDialog(string.Format(LanguageManager.GetText(Texts.SpaceMissing), lacking), LanguageManager.GetText(Texts.GotIt), () =>
            {
                CancelAllDownloads();
                App.Quit();
            }, tall: false);
            return;
        }
        string known = FileUtil.ReadAllText(RepositoryPaths.LocalManifestPath);
        WWWLoader.Load(RepositoryPaths.PackedRepositoryPackagePath, (_, packed) =>
        {
            try
            {
                FileUtil.CreateDirectory(RepositoryPaths.LocalRoot);
                FileUtil.WriteAllBytes(RepositoryPaths.PackedRepositoryPath, packed.Bytes);
                ZipUtil.Unzip(RepositoryPaths.PackedRepositoryPath, RepositoryPaths.LocalRoot);
                FileUtil.DeleteFile(RepositoryPaths.PackedRepositoryPath);
                FileUtil.CopyFile(RepositoryPaths.LocalManifestPath, PackedManifestPath);
                if (localManifest is { } manifest && FitsGame(manifest, "Keep the server's list -> ")) FileUtil.WriteAllText(RepositoryPaths.LocalManifestPath, known);
                Log.Message("Decompression Success");
            }
            catch (IOException e) { EngineLog.Error($"The levels of the package can't be unpacked: {e.Message}"); }
            finished();
        }, _ =>
        {
            EngineLog.Error("The package brings no levels to unpack");
            finished();
        }, 0);
    }

    /// <summary>A level keeps its mark of completeness; the next look at its files finds what is missing.</summary>
    void DropDamagedDownloads()
    {
        if (localManifest is not { } manifest || !FitsGame(manifest, "Verify the data downloaded to the local -> version comparison : ")) return;
        int[] levels = Levels.GetPerfectLevels(all: false);
        var damaged = Invalid([.. FilesOfLevels(manifest, levels), .. Thumbnails(manifest, levels)]);
        foreach (var file in damaged) Log.Message($"校验下载到本地的数据 ->{file.LocalPath},{file.Entry.md5}");
        FileUtil.DeleteFile(damaged.Select(f => f.LocalPath));
    }
}
