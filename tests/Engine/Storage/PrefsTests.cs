using System.Runtime.Versioning;
using System.Security.Cryptography;
using System.Text;
using System.Threading;

namespace Fivelane.Tests;

public sealed class PrefsTests : IDisposable
{
    readonly TempFolder folder = new();
    readonly string before = App.StorageRoot;

    public PrefsTests() => App.StorageRoot = folder.Path;

    public void Dispose()
    {
        App.StorageRoot = before;
        Prefs.Has("");
        folder.Dispose();
    }

    /// <summary>What the next start would read.</summary>
    Dictionary<string, object> OnDisk => new PrefsFile(folder.Path).Read().ToDictionary(p => p.Key, p => p.Value.Kind switch
    {
        PrefKind.Whole => p.Value.Whole,
        PrefKind.Real => p.Value.Real,
        _ => (object)p.Value.Text,
    });

    [Fact]
    public void Each_kind_of_value_is_on_disk_within_a_second()
    {
        const string odd = "tab\t, line\n, back\\slash, 中文 \"=\"";
        Prefs.SetText("a\tb", odd);
        Prefs.SetText("empty", null);
        Prefs.SetInt("int", int.MinValue);
        Prefs.SetFloat("float", 0.1f);
        Prefs.SetInt("gone", 1);
        Prefs.Delete("gone");
        Assert.Equal((7, odd), (Prefs.GetInt("float", 7), Prefs.GetText("a\tb")));
        for (int i = 0; i < 10; i++) FrameLoop.Step(0.1);
        Assert.Equal(new Dictionary<string, object> { ["a\tb"] = odd, ["empty"] = "", ["int"] = int.MinValue, ["float"] = 0.1f }, OnDisk);
    }

    [Fact]
    public void A_pause_writes_at_once()
    {
        Prefs.SetInt("crowns", 2);
        App.SetAttention(false);
        App.SetAttention(true);
        Assert.Equal(2, OnDisk["crowns"]);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    [InlineData(-3)]
    public void A_half_written_file_falls_back_to_the_one_before(int kept)
    {
        string newest = Path.Combine(folder.Path, "preferences");
        for (int crowns = 1; crowns <= 2; crowns++)
        {
            Prefs.SetInt("crowns", crowns);
            Prefs.WriteNow();
        }
        byte[] whole = File.ReadAllBytes(newest);
        File.WriteAllBytes(newest, whole[..(kept < 0 ? whole.Length + kept : kept)]);
        Assert.Equal(1, OnDisk["crowns"]);
        Assert.Equal(1, OnDisk["crowns"]); // and stays the one to fall back to
    }

    /// <summary>Whole files, but of a form that this game doesn't know.</summary>
    [Theory]
    [InlineData("i\tcrowns")]
    [InlineData("[preferences]\ni\tcrowns\t2")]
    [InlineData("i\tcrowns\t99999999999")]
    [InlineData("l\tcrowns\t2")]
    [InlineData("\tcrowns\t2")]
    public void A_file_of_another_form_is_kept_aside_and_the_one_before_is_used(string lines)
    {
        string newest = Path.Combine(folder.Path, "preferences");
        WriteWhole("preferences.previous", "i\tcrowns\t1"); // by a game from before files had a version
        WriteWhole("preferences", lines);
        byte[] whole = File.ReadAllBytes(newest);
        Assert.Equal(1, Prefs.GetInt("crowns"));
        Prefs.SetInt("crowns", 3);
        Prefs.WriteNow();
        Assert.Equal(3, OnDisk["crowns"]);
        Assert.Equal(whole, File.ReadAllBytes(newest + ".unreadable"));
    }

    [Fact]
    public void A_kill_between_the_two_renames_of_a_write_loses_nothing()
    {
        WriteWhole("preferences.previous", "i\tcrowns\t1");
        WriteWhole("preferences.new", "i\tcrowns\t2");
        Assert.Equal(2, OnDisk["crowns"]);
        Assert.False(File.Exists(Path.Combine(folder.Path, "preferences.new"))); // the next write begins there
        Assert.Equal(2, OnDisk["crowns"]);
    }

    /// <summary>On Windows another program that has the old file open keeps it where it is.</summary>
    [Theory]
    [InlineData("", 2)]
    [InlineData("torn", 1)]
    public void A_last_write_that_could_not_take_its_place_counts_if_it_is_whole(string end, int crowns)
    {
        WriteWhole("preferences", "i\tcrowns\t1");
        WriteWhole("preferences.new", "i\tcrowns\t2");
        File.AppendAllText(Path.Combine(folder.Path, "preferences.new"), end);
        Assert.Equal(crowns, OnDisk["crowns"]);
        Prefs.SetInt("gems", 1);
        Prefs.WriteNow();
        Assert.Equal(crowns, OnDisk["crowns"]);
    }

    void WriteWhole(string name, string lines) =>
        File.WriteAllText(Path.Combine(folder.Path, name), $"{lines}\n={Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(lines + "\n")))}\n");

    /// <summary>A folder in its place can neither be read as a file nor be overwritten, whoever runs this.</summary>
    [Theory]
    [InlineData("preferences")]
    [InlineData("preferences.previous")]
    [InlineData("preferences.new")]
    public void What_is_in_the_way_is_set_aside_and_saving_goes_on(string name)
    {
        string inTheWay = Directory.CreateDirectory(Path.Combine(folder.Path, name)).FullName;
        File.WriteAllText(Path.Combine(inTheWay, "kept"), "");
        for (int crowns = 1; crowns <= 2; crowns++)
        {
            Prefs.SetInt("crowns", crowns);
            Prefs.WriteNow();
        }
        Assert.Equal(2, OnDisk["crowns"]);
        Assert.True(File.Exists(Path.Combine(inTheWay + ".unreadable", "kept")));
    }

    /// <summary>A newer game has written it, the player may not read it, or another program keeps it to itself.</summary>
    [Theory]
    [InlineData(PrefsFault.Newer)]
    [InlineData(PrefsFault.Unread)]
    [InlineData(PrefsFault.Unread, true)]
    [SupportedOSPlatform("linux")]
    public void What_can_not_be_read_now_stays_as_it_is_and_nothing_is_saved(PrefsFault why, bool isHeld = false)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Permissions are set in the way of one system");
        App.StorageRoot = before;
        Prefs.SetInt("late", Prefs.GetInt("late") + 1); // that its folder may refuse it is no reason to write into the next one
        App.StorageRoot = folder.Path;
        string newest = Path.Combine(folder.Path, "preferences");
        WriteWhole("preferences.previous", "i\tcrowns\t1");
        if (why == PrefsFault.Newer) File.WriteAllText(newest, "i\tfile version\t2\nwhatever it looks like by then");
        else WriteWhole("preferences", "i\tcrowns\t2");
        var files = Directory.GetFiles(folder.Path).ToDictionary(static f => f, File.ReadAllText);
        File.SetUnixFileMode(folder.Path, (UnixFileMode)0b111_111_111);
        if (why == PrefsFault.Unread && !isHeld) File.SetUnixFileMode(newest, UnixFileMode.None);
        using (isHeld ? new FileStream(newest, FileMode.Open, FileAccess.Read, FileShare.None) : null)
        using (new Stranger())
        {
            Assert.Equal(1, Prefs.GetInt("crowns"));
            Assert.Equal((why, true), (Prefs.Fault, Prefs.IsRefused));
            Prefs.SetInt("crowns", 3);
            Prefs.WriteNow();
        }
        File.SetUnixFileMode(newest, UnixFileMode.UserRead);
        Assert.Equal(files, Directory.GetFiles(folder.Path).ToDictionary(static f => f, File.ReadAllText));
    }

    [Fact]
    public void A_file_that_somebody_looks_through_is_waited_for()
    {
        WriteWhole("preferences", "i\tcrowns\t2");
        var held = new FileStream(Path.Combine(folder.Path, "preferences"), FileMode.Open, FileAccess.Read, FileShare.None);
        using var release = new Timer(_ => held.Dispose(), null, 1000, Timeout.Infinite);
        Assert.Equal((2, PrefsFault.None), (Prefs.GetInt("crowns"), Prefs.Fault));
    }

    /// <summary>As a scanner does with a file that was written just now: here something stands in the folder's place for a moment.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_refusal_at_the_last_moment_is_sat_out(bool isWriting)
    {
        string place = App.StorageRoot = folder.Write("player", "");
        Prefs.SetInt("crowns", 2);
        if (isWriting) FrameLoop.Step(0.5); // what comes of it would be heard of in the next frame
        using var release = new Timer(_ => File.Delete(place), null, 120, Timeout.Infinite);
        Prefs.WriteNow();
        Assert.Equal(2, new PrefsFile(place).Read()["crowns"].Whole);
    }

    [Fact]
    public void Only_one_game_has_a_folder()
    {
        using (var first = StorageLock.Take(folder.Path)!)
        {
            Assert.Null(first.NextWish());
            Assert.Null(StorageLock.Take(folder.Path + Path.DirectorySeparatorChar, "7", out bool isHeard)); // as a shell completes it
            Assert.True(isHeard);
            Assert.Equal(("7", null), (first.NextWish(), first.NextWish()));
        }
        using var next = StorageLock.Take(folder.Path);
        Assert.NotNull(next);
        using var without = StorageLock.Take(Path.Combine(folder.Path, "running", "no folder")); // the game starts without saving
        Assert.NotNull(without);
    }

    /// <summary>As after a start by the owner of the system.</summary>
    [Fact]
    [SupportedOSPlatform("linux")]
    public void A_lock_that_belongs_to_somebody_else_holds_as_well()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Permissions are set in the way of one system");
        File.SetUnixFileMode(folder.Path, (UnixFileMode)0b111_111_111);
        File.SetUnixFileMode(folder.Write("running", ""), (UnixFileMode)0b100_100_100);
        using var stranger = new Stranger();
        using var first = StorageLock.Take(folder.Path);
        Assert.Null(StorageLock.Take(folder.Path));
    }

    [Fact]
    public void A_killed_process_loses_nothing_that_is_two_seconds_old()
    {
        if (OtherProcess.Folder is { } childsFolder)
        {
            PlayUntilKilled(childsFolder);
            return;
        }
        using var child = OtherProcess.Start(folder.Path);
        try
        {
            Assert.True(SpinWait.SpinUntil(() => File.Exists(Path.Combine(folder.Path, "written")), 60_000), "The other process did not start");
            Thread.Sleep(2000);
        }
        finally { child.Kill(); }
        child.WaitForExit();
        Assert.Equal(3, Prefs.GetInt("crowns"));
    }

    static void PlayUntilKilled(string folder)
    {
        App.StorageRoot = folder;
        Time.Source = new SystemTime();
        Prefs.SetInt("crowns", 3);
        File.WriteAllText(Path.Combine(folder, "written"), "");
        while (true)
        {
            FrameLoop.Step();
            Thread.Sleep(16);
        }
    }
}
