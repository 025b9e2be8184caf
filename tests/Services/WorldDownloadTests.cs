/*
 * Packs a game that lacks some worlds, starts a real GameServer that offers them, and follows the
 * player through download, damage, repair and leaving. The constructor writes both the game folder
 * and the server folder into one temporary folder, which the tests may change before or between
 * starts. Most tests set Assets.Package and open the game, many through OpenWorld, and then wait
 * for the run to begin. What one start has stored is seen by the next start on the same Device.
 */
using System.Security.Cryptography;
using System.Text;
using Fivelane.Content;
using Fivelane.Server;

namespace Fivelane.Tests;

/// <summary>A game that came without world 23 gets it from the real server.</summary>
public sealed class WorldDownloadTests : IDisposable
{
    /// <summary>
    /// World 23 and world 21, to which floor 5 of the tower leads, are both held back from the
    /// packed game.
    /// </summary>
    const int World = 23, Floor = 5, WorldOfFloor = 21;
    const string Model = "Pack/World/Level23/Enemies/173_Level23Poker1", Scenery = $"1_80_0/Repositorys/ANDROID/Resources/{Model}.ab";

    readonly TempFolder folder = new();
    readonly GameServer server;

    public WorldDownloadTests()
    {
        // The packs must be written before the server starts, because it is given their folder.
        // Port 0 lets the system choose a free port, and server.Address then names the real one.
        new LevelPacks(Path.Combine(AppContext.BaseDirectory, "package"), World, 24, WorldOfFloor).Write(folder.Path);
        server = GameServer.StartAsync(new ServerOptions
        {
            Address = "http://127.0.0.1:0",
            DataFile = Path.Combine(folder.Path, "players.db"),
            Files = Path.Combine(folder.Path, LevelPacks.ServerFolder),
        }).GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        // The server goes first, since its database lies in the folder that is deleted next.
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        folder.Dispose();
    }

    static ViewManager Views => Singleton<ViewManager>.Instance;
    static LoginViewModule Pages => Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!;

    static void OpenWorld(TestGame game, string folder, string address)
    {
        // The package has to be set before the game opens, so that it starts without the worlds
        // held back.
        Assets.Package = new Package(Path.Combine(folder, LevelPacks.GameFolder));
        game.Open(new GameOptions { Server = address });
        game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready }, 12);
        // Entering works on the selected page, so the world's page is brought into focus first.
        Pages.Focus(Pages.GetNodeIndex(World), false, 0);
        Pages.WorldMapModel!.EnterSelectedLevel();
    }

    /// <summary>
    /// Waits in two stages: first until the menu is no longer ready, which is also true when there
    /// is no current controller, and then until the run can start.
    /// </summary>
    static void WaitForStart(TestGame game)
    {
        game.RunUntil(static () => MenuController.Current is not { gameType: GameType.Ready }); // the way there leads over the download
        game.WaitForStart();
    }

    [Fact]
    public void It_is_fetched_played_and_still_there_without_the_server()
    {
        using var device = new Device();
        // The lambdas are static and capture nothing, so folder and address come in as an
        // argument.
        device.Start((folder.Path, server.Address), static (game, at) =>
        {
            OpenWorld(game, at.Path, at.Address);
            Assert.True(Views.IsOpen(ViewNames.DownLoadViewModule));
            // No button is pressed: the download begins by itself and leads into the world.
            WaitForStart(game);
            game.StartRolling();
            game.Run(1);
            Assert.Equal(World, GameManager.WorldNum);
            Assert.Equal($"Music{World}", Scene.Find("MusicPlayer")!.GetComponent<AudioSource>()!.Clip?.Name);
        });
        device.Start(folder.Path, static (game, folder) =>
        {
            // This address stands for a server that is not there, so the world must come from what
            // the first start stored.
            OpenWorld(game, folder, "http://127.0.0.1:1");
            Assert.False(Views.IsOpen(ViewNames.DownLoadViewModule));
            WaitForStart(game);
        });
    }

    /// <summary>The publisher packs a new game that brings the world along. Earlier games still lack it.</summary>
    [Fact]
    public void It_comes_with_its_music_after_fewer_worlds_were_packed()
    {
        using var later = new TempFolder();
        // This packing holds back only world 24, so its game already contains world 23. Its server
        // folder must still offer 23 to the older game.
        new LevelPacks(Path.Combine(AppContext.BaseDirectory, "package"), 24).Write(later.Path);
        string offered = Path.Combine(folder.Path, LevelPacks.ServerFolder);
        // Directory.Move needs a target that does not exist. The running server keeps the same
        // path and finds the new files there.
        Directory.Delete(offered, recursive: true);
        Directory.Move(Path.Combine(later.Path, LevelPacks.ServerFolder), offered);
        // The game folder is still the one from the constructor, which lacks world 23.
        Device.Once((folder.Path, server.Address), static (game, at) =>
        {
            OpenWorld(game, at.Path, at.Address);
            WaitForStart(game);
            game.StartRolling();
            game.Run(1);
            Assert.Equal($"Music{World}", Scene.Find("MusicPlayer")!.GetComponent<AudioSource>()!.Clip?.Name);
        });
    }

    /// <summary>
    /// Without a new version of the game. The old model is played until the next start,
    /// and the new one also when the data folder was moved.
    /// </summary>
    [Fact]
    public void What_the_publisher_mends_reaches_whoever_has_the_world()
    {
        using var device = new Device();
        device.Start((folder.Path, server.Address), static (game, at) =>
        {
            OpenWorld(game, at.Path, at.Address);
            WaitForStart(game);
        });
        // The mended file is published between two starts, while the device already holds the old
        // one.
        MendScenery();
        device.Start((folder.Path, server.Address), static (game, at) =>
        {
            OpenWorld(game, at.Path, at.Address);
            // The new file first lies in a folder of copies beside the one in use, so the run that
            // is starting can keep the old model.
            game.RunUntil(static () => File.Exists(RepositoryPaths.LocalRoot + "CopyRepositorys/ANDROID/Resources/" + Model + Bundle.Ending));
            WaitForStart(game);
        });
        // Without a server, the mended part can only come from the file fetched in the start
        // before.
        device.Start(folder.Path, PlayMended);
        // The copy is taken after the mended world was played and has another data folder, so
        // notes that depended on the old place would fail here.
        using var elsewhere = device.Copy();
        elsewhere.Start(folder.Path, PlayMended);
        // The same notes on both devices show that the move made the game record nothing anew.
        Assert.Equal(NotesOf(device), NotesOf(elsewhere));

        static void PlayMended(TestGame game, string folder)
        {
            OpenWorld(game, folder, "http://127.0.0.1:1");
            WaitForStart(game);
            Assert.NotNull(Scene.Find("mended")); // among the first that the ball meets
        }

        static string NotesOf(Device device) => File.ReadAllText(Path.Combine(device.Folder, "data/Repositorys/ANDROID/origins.txt"));
    }

    /// <summary>One part of the model gets another name, and the server's lists name the new file.</summary>
    void MendScenery()
    {
        string package = Path.Combine(AppContext.BaseDirectory, "package", Model), files = Path.Combine(folder.Path, LevelPacks.ServerFolder);
        string tree = File.ReadAllText(package + ".tree").Replace("\"mark\"", "\"mended\"");
        // The old bytes are read before they are overwritten, because their checksum and size are
        // needed to find the entry in the lists.
        byte[] old = File.ReadAllBytes(Path.Combine(files, Scenery)),
            mended = Bundle.Pack((Model + ".tree", Encoding.UTF8.GetBytes(tree)), (Model + ".meshes", File.ReadAllBytes(package + ".meshes")));
        File.WriteAllBytes(Path.Combine(files, Scenery), mended);
        // Each list is decrypted, changed and encrypted again. Replace would silently do nothing
        // if an entry were missing, so Contains checks for it first. The byte order mark, which
        // ReadAllText drops, is written back.
        foreach (string list in Directory.GetFiles(files, "Repository.*", SearchOption.AllDirectories))
        {
            string text = CryptoUtil.StringDecryptByDES(File.ReadAllText(list), CryptoUtil.SecureKey, CryptoUtil.SecureIV);
            Assert.Contains(Announced(old), text);
            text = text.Replace(Announced(old), Announced(mended));
            File.WriteAllText(list, CryptoUtil.StringEncryptByDES(text, CryptoUtil.SecureKey, CryptoUtil.SecureIV), new UTF8Encoding(true));
        }

        // Has to match the text of the lists exactly, with checksum before size and no spaces
        // between them.
        static string Announced(byte[] file) => $"\"md5\":\"{Convert.ToBase64String(MD5.HashData(file))}\",\"scale\":\"{file.Length}\"";
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("cut off")]
    [InlineData("altered")]
    public void A_damaged_file_is_refused_and_the_next_try_goes_on(string damage)
    {
        string file = Path.Combine(folder.Path, LevelPacks.ServerFolder, Scenery);
        // The whole file is kept in memory, to be put back once the damage has been noticed.
        byte[] whole = File.ReadAllBytes(file);
        if (damage == "missing") File.Delete(file);
        else File.WriteAllBytes(file, damage == "cut off" ? whole[..^1] : [.. whole[..^1], (byte)(whole[^1] ^ 1)]);
        Device.Once((folder.Path, server.Address, file, whole), static (game, at) =>
        {
            OpenWorld(game, at.Path, at.Address);
            // Only visible labels count, so this waits until the player can really read the
            // message.
            game.RunUntil(static () => Views.GetViewRoot(ViewNames.DownLoadViewModule) is { } root
                && root.GetComponentsBelow<Label>(includeInactive: false).Any(static l => l.Text == LanguageManager.GetText(128)));
            // The damaged file must not be taken for the model, or the next try would see nothing
            // left to fetch.
            Assert.False(BundleLoader.Exists(Model));
            File.WriteAllBytes(at.file, at.whole);
            // With the file whole again, one press of the button is enough to go on into the
            // world.
            Views.GetView<DownLoadViewModule>(ViewNames.DownLoadViewModule)!.OnClickLoadButton();
            WaitForStart(game);
            Assert.Equal(World, GameManager.WorldNum);
        });
    }

    /// <summary>Straight from the command line, on a device that has never seen the game.</summary>
    [Theory]
    [InlineData(World)]
    [InlineData(30)]
    public void A_program_started_for_a_world_begins_with_all_of_its_files(int world) =>
        Device.Once((folder.Path, server.Address, world), static (game, at) =>
    {
        // World 30 is part of this package and starts at once, while world 23 must pass through
        // the download.
        Assets.Package = new Package(Path.Combine(at.Path, LevelPacks.GameFolder));
        game.Open(new GameOptions { Server = at.Address, World = at.world });
        // Stops at whichever comes first, the ball or the download, and the next line checks that
        // it was the right one for this world.
        game.RunUntil(static () => GameManager.theBall != null || Views.IsOpen(ViewNames.DownLoadViewModule), 12);
        Assert.Equal(at.world == World, Views.IsOpen(ViewNames.DownLoadViewModule));
        if (at.world == World) Views.GetView<DownLoadViewModule>(ViewNames.DownLoadViewModule)!.OnClickLoadButton(); // pressed once too often
        game.RunUntil(static () => GameManager.theBall != null, 40);
        Assert.Equal(at.world, GameManager.WorldNum);
        // CheckLevel hands its verdict to Assert.True, so the test fails if a file of the world is
        // still missing.
        Singleton<RepositoryUpdater>.Instance.CheckLevel(at.world, Assert.True);
    });

    [Fact]
    public void A_first_start_without_room_asks_for_room_for_the_game() => Device.Once(folder.Path, static (game, folder) =>
    {
        // 10 << 20 is 10,485,760 bytes, or 10 MB, and the message below has to name 40.
        App.FreeSpace = static _ => 10 << 20;
        Assets.Package = new Package(Path.Combine(folder, LevelPacks.GameFolder));
        game.Open();
        game.Run(5);
        Assert.True(Views.IsInFront(ViewNames.DialogYesViewModule)); // the menu would cover it, and lead nowhere
        Assert.Equal(string.Format(LanguageManager.GetText(Texts.SpaceForTheGame), 40),
            RunDriver.Part(ViewNames.DialogYesViewModule, "getfreeleabel").GetComponent<Label>()!.Text);
    });

    /// <summary>Whoever has just paid for it is led to the download, and then into the world.</summary>
    [Fact]
    public void A_bought_world_that_is_not_here_is_fetched_first() => Device.Once((folder.Path, server.Address), static (game, at) =>
    {
        Assets.Package = new Package(Path.Combine(at.Path, LevelPacks.GameFolder));
        game.Open(new GameOptions { Server = at.Address });
        game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready }, 12);
        GameTools.EnterNow(World);
        // The download view is open as soon as EnterNow returns, and the world follows without a
        // press.
        Assert.True(Views.IsOpen(ViewNames.DownLoadViewModule));
        game.RunUntil(static () => GameManager.theBall != null, 40);
        Assert.Equal(World, GameManager.WorldNum);
    });

    /// <summary>A run of the tower costs its hearts, and only a floor that is really entered is one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_floor_that_is_not_here_belongs_to_the_tower_once_it_begins(bool isLeft)
    {
        // The silent server keeps the download waiting, which leaves time to walk away from it.
        // Its final slash is cut off before the address is given to the game.
        using var silent = new LocalServer { Manner = BadManner.Silent };
        Device.Once((folder.Path, isLeft ? silent.Address.TrimEnd('/') : server.Address, isLeft), static (game, at) =>
        {
            Assets.Package = new Package(Path.Combine(at.Path, LevelPacks.GameFolder));
            // The address comes from a conditional expression, which gives the tuple element no
            // name, hence Item2.
            game.Open(new GameOptions { Server = at.Item2 });
            game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready }, 12);
            // The floor has to be the current one before the tower opens, so that its picture can
            // be pressed.
            ClimbingTowerDataModule.CurrentFloor = Floor;
            Views.Open(ViewNames.ClimbingTowerViewModule);
            game.Run(1);
            game.Press(ViewNames.ClimbingTowerViewModule, $"texture_level_{Floor}");
            if (at.isLeft)
            {
                // The first Escape brings up a question and the second confirms it. World 2 is
                // then entered in the ordinary way, to see whether the tower still counts.
                game.Run(0.5);
                game.Tap(Key.Escape);
                game.Run(0.5);
                game.Tap(Key.Escape); // really
                Assert.False(Views.IsOpen(ViewNames.DownLoadViewModule));
                GameTools.EnterGame(2);
            }
            WaitForStart(game);
            // Whoever left plays world 2 outside the tower. Whoever waited plays world 21 inside
            // it.
            Assert.Equal((at.isLeft ? 2 : WorldOfFloor, !at.isLeft), (GameManager.WorldNum, ClimbingTowerDataModule.InTowerMode));
        });
    }

    [Theory]
    [InlineData(BadManner.Silent)]
    [InlineData(BadManner.Trickling)]
    public void A_download_that_gets_nowhere_can_be_left_at_once(BadManner manner)
    {
        // Silent and trickling servers both keep a download from finishing, so leaving must not
        // wait for an answer.
        using var bad = new LocalServer { Manner = manner };
        Device.Once((folder.Path, bad.Address.TrimEnd('/')), static (game, at) =>
        {
            OpenWorld(game, at.Path, at.Item2);
            // The download is given time to begin, so that it is left in the middle and not before
            // its first request.
            game.Run(1);
            Assert.True(Views.IsOpen(ViewNames.DownLoadViewModule));
            game.Tap(Key.Escape);
            game.Run(0.5);
            game.Tap(Key.Escape); // really
            Assert.False(Views.IsOpen(ViewNames.DownLoadViewModule));
        });
    }
}
