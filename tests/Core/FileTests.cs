/*
 * Tests unpacking with ZipUtil and the folder helpers of FileUtil on real files in temporary
 * folders. Pack builds an archive from a list of names and FilesIn lists what lies on disk
 * afterwards, so most cases compare the whole folder. Two tests replace static hooks for the free
 * space or the storage check and must put them back, since other tests share them.
 */
using System.IO.Compression;

namespace Fivelane.Tests;

public class FileTests
{
    static string Pack(TempFolder folder, params string[] names)
    {
        string file = Path.Combine(folder.Path, "pack.zip");
        // The archive's directory is written on disposal, which happens before the caller receives
        // the path.
        using var archive = ZipFile.Open(file, ZipArchiveMode.Create);
        foreach (string name in names)
        {
            using var entry = new StreamWriter(archive.CreateEntry(name).Open());
            // Each file holds its own name as content, so a test can tell which entry was written;
            // a name ending in a slash makes a folder.
            if (!name.EndsWith('/')) entry.Write(name);
        }
        return file;
    }

    /// <summary>
    /// Ordinal order keeps the expected lists the same under every culture.
    /// </summary>
    static string[] FilesIn(string folder) =>
        [.. Directory.EnumerateFileSystemEntries(folder, "*",
        SearchOption.AllDirectories).Select(f => Path.GetRelativePath(folder, f)).Order(StringComparer.Ordinal)];

    [Fact]
    public void An_archive_is_laid_over_its_folder()
    {
        using var folder = new TempFolder();
        folder.Write("out/a/old", "kept");
        folder.Write("out/a/b.txt", "replaced");
        Assert.True(ZipUtil.Unzip(Pack(folder, "a/b.txt", "x/", "a\\c.txt"), Path.Combine(folder.Path, "out")));
        // The backslash in "a\c.txt" counts as a separator, and "old", which the archive lacks,
        // stays.
        Assert.Equal(["a", "a/b.txt", "a/c.txt", "a/old", "x"], FilesIn(Path.Combine(folder.Path, "out")));
        Assert.Equal("a/b.txt", File.ReadAllText(Path.Combine(folder.Path, "out/a/b.txt")));
    }

    [Theory]
    [InlineData("../x")]
    [InlineData("/x")]
    [InlineData("a/..\\../x")]
    public void An_archive_writes_nothing_outside_of_its_folder(string name)
    {
        // The names climb out by "..", start at the root, or mix both separators to hide the climb
        // from a check for one of them.
        using var folder = new TempFolder();
        string file = Pack(folder, "first", name);
        Assert.StartsWith("Unzip ---->\n", Assert.Throws<IOException>(() => ZipUtil.Unzip(file, Path.Combine(folder.Path, "out/"))).Message);
        // The entry before the bad one is already unpacked and stays; only the bad one is refused.
        Assert.Equal(["out", "out/first", "pack.zip"], FilesIn(folder.Path));
    }

    [Theory]
    [InlineData(5, long.MaxValue)]
    [InlineData(ZipUtil.MostBytes, 5)]
    public void An_archive_that_is_too_large_leaves_nothing_behind(long mostBytes, long free)
    {
        var space = App.FreeSpace;
        try
        {
            App.FreeSpace = _ => free;
            using var folder = new TempFolder();
            // The contents are as long as the names, 1 + 1 + 9 = 11 bytes, which is over both the
            // limit of 5 and the free space of 5.
            string file = Pack(folder, "a", "b", "long name");
            Assert.Throws<IOException>(() => ZipUtil.Unzip(file, Path.Combine(folder.Path, "out/"), mostBytes));
            Assert.Equal(["out", "pack.zip"], FilesIn(folder.Path));
        }
        finally { App.FreeSpace = space; }
    }

    [Fact]
    public void An_archive_that_holds_more_than_it_says_is_stopped_and_cleared_away()
    {
        using var folder = new TempFolder();
        string file = Pack(folder, "first", "second");
        const int large = 1 << 20, announcedAt = 24;
        using (var archive = ZipFile.Open(file, ZipArchiveMode.Update))
        using (var entry = archive.CreateEntry("large", CompressionLevel.NoCompression).Open()) entry.Write(new byte[large]);
        byte[] bytes = File.ReadAllBytes(file);
        // The last directory record belongs to "large", which was added last. Its unpacked size
        // stands 24 bytes in and is overwritten with 1.
        int listed = bytes.AsSpan().LastIndexOf("PK\x1\x2"u8);
        BitConverter.GetBytes(1).CopyTo(bytes, listed + announcedAt);
        File.WriteAllBytes(file, bytes);
        // By the announced sizes the archive is far below the limit of half a megabyte, so only
        // counting the bytes while unpacking can stop it. "first" and "second" must then go as
        // well.
        Assert.Throws<IOException>(() => ZipUtil.Unzip(file, Path.Combine(folder.Path, "out/"), large / 2));
        Assert.Equal(["out", "pack.zip"], FilesIn(folder.Path));
    }

    [Fact]
    public void Folders_are_merged_and_cleared_and_what_is_missing_is_no_failure()
    {
        using var folder = new TempFolder();
        folder.Write("from/a/new.txt", "new");
        folder.Write("to/a/old.txt", "old");
        File.SetAttributes(folder.Write("to/a/new.txt", "old"), FileAttributes.Normal);
        string from = Path.Combine(folder.Path, "from"), to = Path.Combine(folder.Path, "to");
        FileUtil.CopyDirectory(from, to);
        Assert.Equal("new", FileUtil.ReadAllText(Path.Combine(to, "a/new.txt")));
        // Deleting the folder further down has to cope with a read-only file.
        File.SetAttributes(Path.Combine(to, "a/old.txt"), FileAttributes.ReadOnly);
        // Both patterns match new.txt, so the second must not fail because the file is already
        // gone.
        FileUtil.DeleteFiles(to, "n*.txt", "*w.txt");
        Assert.Equal(["a", "a/old.txt"], FilesIn(to));
        FileUtil.DelectDirectory(to);
        Assert.Equal((false, "", null), (Directory.Exists(to), FileUtil.ReadAllText(to), FileUtil.ReadAllBytes(to)));
        // Nothing is left at this path, and neither deleting nor copying it may throw.
        FileUtil.DeleteFile(to);
        FileUtil.CopyFile(to, from);
    }

    [Fact]
    public void A_full_disk_is_told_with_what_is_left_of_it()
    {
        var (check, space) = (FileUtil.CheckStorageSpace, App.FreeSpace);
        try
        {
            int told = 0;
            (FileUtil.CheckStorageSpace, App.FreeSpace) = (() => told++, _ => 7);
            using var folder = new TempFolder();
            string taken = folder.Write("Disk full", "");
            string message = Assert.Throws<IOException>(() => FileUtil.CopyFile(taken, Path.Combine(taken, "below"))).Message;
            // The folder can't be made where a file lies; its name stands for what a full disk says.
            Assert.StartsWith(".CopyFile(string from, string to) ------>7b    \nCreateDirectory ------>7b    \n", message);
            // CreateDirectory fails inside CopyFile. Each of them asks for the check once and puts
            // its own line with the free space in front, so the outer call is named first.
            Assert.Equal(2, told);
        }
        finally { (FileUtil.CheckStorageSpace, App.FreeSpace) = (check, space); }
    }
}
