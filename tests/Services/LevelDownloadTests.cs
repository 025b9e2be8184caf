using System.IO.Compression;

namespace Fivelane.Tests;

/// <summary>The level is one that no program brings along.</summary>
public class LevelDownloadTests
{
    const string Local = "data/Repositorys/ANDROID/";

    static string[] DownLoad(TestGame game, string address, int level)
    {
        (ServerUrls.BaseUrl, ServerUrls.VersionData) = (address, "1.80.0");
        Singleton<DataModuleRegistry>.Instance.Add(new LoginDataModule());
        var updater = Singleton<RepositoryUpdater>.Instance;
        var heard = new List<string>();
        updater.StartVerification(_ => heard.Add("checked"));
        game.RunUntil(() => heard.Count > 0);
        updater.DownLoad(level, () => heard.Add("done"), e => heard.Add("failed"), percent => heard.Add($"{percent}"));
        game.RunUntil(() => heard[^1] is "done" or "failed");
        updater.CheckLevel(level, isWhole => heard.Add($"{isWhole}"));
        return [.. heard.Skip(1).Distinct()];
    }

    /// <summary>A device that knows what the program brought along, which is nothing but the list.</summary>
    static Device NewDevice(PackServer server)
    {
        var device = new Device();
        foreach (string name in new[] { "Repository.maggic", "Repository.maggic.packed" })
        {
            Directory.CreateDirectory(Path.Combine(device.Folder, Local));
            File.WriteAllText(Path.Combine(device.Folder, Local, name), server.Manifest("1.80.0"));
        }
        return device;
    }

    [Fact]
    public void A_level_is_fetched_file_by_file_and_stays()
    {
        using var server = new PackServer();
        server.OfferAll(60, "Pack/a.ab", "Pack/b.ab", "Pack/ten-letter.ab");
        server.Open();
        using var device = NewDevice(server);
        Assert.Equal(["0", "25", "50", "100", "done", "True"], device.Start(server.Address, static (game, address) => DownLoad(game, address, 60)));
        Assert.Equal("Pack/b.ab", File.ReadAllText(Path.Combine(device.Folder, Local, "Resources/Pack/b.ab")));

        int asked = server.Asked.Length;
        File.WriteAllText(Path.Combine(device.Folder, Local, "Resources/Pack/x.ab.1.download"), "cut off");
        Assert.True(device.Start(server.Address, static (game, address) =>
        {
            ServerUrls.VersionData = "1.80.0";
            Singleton<DataModuleRegistry>.Instance.Add(new LoginDataModule());
            bool isWhole = false;
            Singleton<RepositoryUpdater>.Instance.StartVerification(_ => Singleton<RepositoryUpdater>.Instance.CheckLevel(60, w => isWhole = w));
            return isWhole;
        }));
        Assert.Equal((asked, 3), (server.Asked.Length, Directory.GetFiles(Path.Combine(device.Folder, Local, "Resources/Pack")).Length));
    }

    [Theory]
    [InlineData("")] // the server has no such file
    [InlineData("c0ntent")]
    [InlineData("content and more than was announced")]
    public void A_wrong_file_ends_the_download_and_is_never_put_in_place(string sent)
    {
        using var server = new PackServer();
        server.Offer(60, "Pack/a.ab", "content", sent);
        server.Open();
        using var device = NewDevice(server);
        Assert.Equal(["failed", "False"], device.Start(server.Address, static (game, address) => DownLoad(game, address, 60)).TakeLast(2));
        Assert.Empty(Directory.GetFiles(Path.Combine(device.Folder, Local, "Resources/Pack")));
    }

    [Theory]
    [InlineData("../../../../../outside.txt")]
    [InlineData("/tmp/outside.txt")]
    [InlineData("C:outside.txt")]
    [InlineData("..\\outside.txt")]
    public void A_list_that_names_files_outside_is_not_believed(string path)
    {
        using var server = new PackServer();
        server.Offer(60, path.Replace("\\", "\\\\"), "content");
        Assert.Null(RepositoryParser.GetRepositorysDataByJson(server.Manifest(), decipher: true));
    }

    [Fact]
    public void Pictures_come_a_few_at_a_time_until_none_is_missing()
    {
        using var server = new PackServer();
        for (int i = 1; i <= 7; i++) server.Offer(i, $"Pack/{(i == 7 ? "RewardLevelGuide/" : "")}{i}.ab", "picture", isThumbnail: true);
        server.Open();
        using var device = NewDevice(server);
        device.Start(server.Address, static (game, address) =>
        {
            (ServerUrls.BaseUrl, ServerUrls.VersionData) = (address, "1.80.0");
            Singleton<DataModuleRegistry>.Instance.Add(new LoginDataModule());
            var updater = Singleton<RepositoryUpdater>.Instance;
            updater.StartVerification(_ => updater.LoadThumbnails());
            game.RunUntil(() => Directory.Exists(RepositoryPaths.LocalResourcesPath)
                && Directory.GetFiles(RepositoryPaths.LocalResourcesPath, "*.ab", SearchOption.AllDirectories).Length == 7);
        });
        Assert.Equal(["7.ab", "1.ab", "2.ab", "3.ab", "4.ab", "5.ab", "6.ab"], server.Asked.Skip(2));
    }

    /// <summary>A program with an archive in which world 1 has a model of this content, as a package folder.</summary>
    static string Program(TempFolder folder, string name, string model)
    {
        using var list = new PackServer();
        list.Offer(1, "Pack/shared.ab", model);
        Directory.CreateDirectory(Path.Combine(folder.Path, name));
        using var archive = ZipFile.Open(Path.Combine(folder.Path, name, RepositoryPaths.Packed), ZipArchiveMode.Create);
        Add(RepositoryPaths.Folder + RepositoryPaths.ManifestFileName, list.Manifest("1.80.0"));
        Add(RepositoryPaths.ResourcesFolder + "Pack/shared.ab", model);
        return Path.Combine(folder.Path, name);

        void Add(string path, string content)
        {
            using var entry = new StreamWriter(archive.CreateEntry(path).Open());
            entry.Write(content);
        }
    }

    [Fact]
    public void What_the_program_brought_is_changed_by_its_next_version_alone()
    {
        using var folder = new TempFolder();
        using var server = new PackServer();
        server.Offer(1, "Pack/shared.ab", "the server's");
        server.OfferAll(60, "Pack/own.ab", "Pack/shared.ab");
        server.Open();
        using var device = new Device();
        string first = Program(folder, "first", "the first program's"), next = Program(folder, "next", "the next program's");
        string[] heard = device.Start((first, server.Address), static (game, at) =>
        {
            Assets.Package = new Package(at.first);
            string[] heard = DownLoad(game, at.Address, 60);
            Modules.Get<LoginDataModule>().SetLevelPerfect(60, true);
            return heard;
        });
        Assert.Equal(["done", "True"], heard.TakeLast(2));
        foreach (string program in (string[])[first, first, next])
            device.Start(program, static (game, program) =>
            {
                Assets.Package = new Package(program);
                ServerUrls.VersionData = "1.80.0";
                Singleton<DataModuleRegistry>.Instance.Add(new LoginDataModule());
                Singleton<RepositoryUpdater>.Instance.StartVerification(static isInOrder => Assert.True(isInOrder));
                Singleton<RepositoryUpdater>.Instance.CheckLevel(60, Assert.True);
                Assert.Equal($"the {Path.GetFileName(program)} program's", File.ReadAllText(RepositoryPaths.LocalResourcesPath + "Pack/shared.ab"));
            });
    }
}
