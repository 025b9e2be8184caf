using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Fivelane.Game;

public sealed partial class RepositoryUpdater
{
    static string RepositoryFolder => RepositoryPaths.LocalRoot + RepositoryPaths.RepositoryFolderName + "/";
    static string CopyFolder => RepositoryPaths.LocalRoot + RepositoryPaths.CopyFolderName + "/";
    static LoginDataModule Levels => Modules.Get<LoginDataModule>();

    /// <summary>
    /// Puts the local files in order before anybody uses them: clears away what was cut off, moves new files into their places, brings back what
    /// came with the program where that is missing, damaged or of another program, and drops damaged downloads, so that they are fetched again.
    /// </summary>
    /// <param name="finished">called also after a failure, as other levels can be played all the same; not when there is no room for any</param>
    public void StartVerification(VerifyFinishedCallback finished)
    {
        bool isInOrder = true;
        long lacking = 0;
        foreach (var step in (ReadOnlySpan<Action>)
            [DeleteTemporaryFiles, ApplyPendingCopies, ReloadLocalManifest, () => lacking = VerifyPackedFiles(), VerifyDownloadedData])
            try { step(); }
            catch (IOException e)
            {
                isInOrder = false;
                EngineLog.Error($"The files of the levels can't be put in order: {e.Message}");
            }
        if (lacking > 0) ShowStorageFullDialog(Texts.SpaceForTheGame, lacking, QuitForStorage);
        else finished(isInOrder);
    }

    static void DeleteTemporaryFiles()
    {
        FileUtil.DeleteFiles(RepositoryFolder, "*" + FileDownloader.TempSuffix);
        FileUtil.DeleteFiles(CopyFolder, "*" + FileDownloader.TempSuffix);
    }

    static void ApplyPendingCopies()
    {
        FileUtil.CopyDirectory(CopyFolder, RepositoryFolder);
        FileUtil.DelectDirectory(CopyFolder);
    }

    /// <returns>megabytes that are missing to unpack what the program brought</returns>
    long VerifyPackedFiles()
    {
        origins = FileOrigins.Read();
        origins.NoteArrived(static (path, md5) => !IsDamaged(path, md5));
        if (PackedList() is not { } list) return 0; // a program without an archive has its levels in the package itself
        string package = Convert.ToBase64String(MD5.HashData(Encoding.UTF8.GetBytes(list)));
        bool isOurs = localManifest is { } manifest && FitsGame(manifest, "Start verification -> ");
        if (isOurs && origins.Package == package && !origins.PackedFiles.Any(static f => IsDamaged(f.Path, f.Md5))) return 0;
        long lacking = 0;
        if (StorageSpace.IsCanMem(ServerUrls.MinFreeSpaceMB, ref lacking)) UnpackPackedRepository(list, package, isOurs);
        return lacking;
    }

    /// <summary>The list of the archive that the program brought along, without unpacking the rest; null without one.</summary>
    static string? PackedList()
    {
        if (!File.Exists(RepositoryPaths.PackedRepositoryPath)) return null;
        try
        {
            using var archive = ZipFile.OpenRead(RepositoryPaths.PackedRepositoryPath);
            using var list = new StreamReader(archive.GetEntry(RepositoryPaths.Folder + RepositoryPaths.ManifestFileName)!.Open());
            return list.ReadToEnd();
        }
        catch (Exception e) { throw new IOException($"{RepositoryPaths.PackedRepositoryPath}: {e.Message}"); }
    }

    /// <param name="keepsList">The server's list is newer than that of the package and fits the game: it still counts for what was fetched.</param>
    void UnpackPackedRepository(string list, string package, bool keepsList)
    {
        string known = FileUtil.ReadAllText(RepositoryPaths.LocalManifestPath);
        ZipUtil.Unzip(RepositoryPaths.PackedRepositoryPath, RepositoryPaths.LocalRoot);
        if (keepsList) FileUtil.WriteAllText(RepositoryPaths.LocalManifestPath, known);
        else origins.ForgetFetched();
        if (RepositoryParser.GetRepositorysDataByJson(list, decipher: true) is { } brought)
            origins.NotePackage(package, FilesOfLevels(brought, Levels.BuiltInLevels));
        ReloadLocalManifest();
        Log.Message("Decompression Success");
    }

    /// <summary>A level keeps its mark of completeness; the next look at its files finds what is missing.</summary>
    void VerifyDownloadedData()
    {
        if (localManifest is not { } manifest || !FitsGame(manifest, "Verify the data downloaded to the local -> version comparison : ")) return;
        int[] levels = Levels.GetPerfectLevels(all: false);
        foreach (var file in FilesOfLevels(manifest, levels).Concat(Thumbnails(manifest, levels)))
        {
            if (origins.IsPacked(file.path) || !File.Exists(file.path) || !IsDamaged(file.path, origins.DigestOf(file))) continue;
            Log.Message($"校验下载到本地的数据 ->{file.path},{file.md5}");
            FileUtil.DeleteFile(file.path);
        }
    }
}
