/*
 * Checks which clip the MusicPlayer has chosen, where it stands and whether it sounds. OpenGame
 * puts a binary level table into the memory assets, opens the menu and waits until its music has
 * begun. The tests then call the player and look at the AudioSource of the scene object
 * "MusicPlayer". Places are in seconds and are compared with a small tolerance, because time
 * passes in frames.
 */
using System.Buffers.Binary;

namespace Fivelane.Tests;

public class MusicPlayerTests
{
    static MusicPlayer Player => MusicPlayer.mInstance;

    static AudioSource Source => Scene.Find("MusicPlayer")!.GetComponent<AudioSource>()!;

    /// <summary>Worlds 1 to 10, of which the last one has to be downloaded.</summary>
    static void OpenGame(TestGame game)
    {
        var table = new MemoryStream();
        // Writes the low bytes of a number, the highest first: Write(2, 2) skips two of the four
        // bytes and leaves 00 02.
        void Write(int value, int bytes = 4)
        {
            byte[] all = new byte[4];
            BinaryPrimitives.WriteInt32BigEndian(all, value);
            table.Write(all, 4 - bytes, bytes);
        }
        Write(10);
        // Each world takes 32 bytes: 2 + 4 + 2 + 4 and five numbers of 4. World 10 differs from
        // the others in the fourth field, where 0 makes it the one that has to be downloaded.
        for (int world = 1; world <= 10; world++)
        {
            Write(0, 2);
            Write(world);
            Write(2, 2); // an empty label
            Write(world == 10 ? 0 : 1);
            for (int i = 0; i < 5; i++) Write(0);
        }
        MemoryAssets.Set("Base/ExcelData/Levels_levelTable", table.ToArray());
        game.OpenMenu();
        game.Run(4); // its music has begun
    }

    [Fact]
    public void A_run_starts_pauses_and_goes_on_at_a_checkpoint() => Device.Once(static game =>
    {
        OpenGame(game);
        Player.loadGameMusic(5);
        Player.PlayScencGameMusic(5, null);
        Assert.Equal("Music5", Source.Clip!.Name);
        game.Run(3);
        Assert.Equal(3, Player.GetCurrentTime(), 0.02);
        Player.Pause();
        game.Run(10);
        Player.Unpause();
        game.Run(0.5);
        // The ten seconds of the pause do not count: 3 + 0.5 = 3.5.
        Assert.Equal(3.5, Player.GetCurrentTime(), 0.02);
        Player.Stop();
        game.Run(1);
        Assert.False(Source.IsPlaying);
        Assert.Equal(0, Player.GetCurrentTime());

        Player.SetCurrentTime(42); // the restore sets the place before the press, and again after it
        Player.PlayScencGameMusic(5, null);
        Player.SetCurrentTime(42);
        game.Run(1);
        // Starting the track must not throw it back to its beginning, so one second later it
        // stands at 42 + 1.
        Assert.Equal(43, Player.GetCurrentTime(), 0.02);
    });

    [Fact]
    public void The_wanted_track_plays_whatever_came_between() => Device.Once(static game =>
    {
        OpenGame(game);
        Player.PlaySceneMenuMusic(3, null);
        Assert.Equal("Music3", Source.Clip!.Name);
        Player.PlaySceneTryMusic(10, null); // nobody has it, so it is silent
        Assert.True(Source.Clip == null);
        // The silent request in between has taken the clip away, so asking for track 3 again must
        // load and start it, and not take it for the one already playing.
        Player.PlaySceneMenuMusic(3, null);
        Assert.Equal(("Music3", true), (Source.Clip!.Name, Source.IsPlaying));
        Player.PlayScencGameMusic(4, null); // without having been loaded first
        Assert.Equal("Music4", Source.Clip!.Name);
    });

    [Fact]
    public void A_new_sound_device_wakes_no_paused_music() => Device.Once(static game =>
    {
        OpenGame(game);
        Player.PlayScencGameMusic(2, null);
        game.Run(2);
        AudioOutput.RaiseDeviceChanged(true);
        game.Run(1);
        // While music plays, a change of device costs no time: 2 s before it and 1 s after it make
        // 3.
        Assert.Equal(3, Player.GetCurrentTime(), 0.05);
        Player.Pause();
        // The same event arrives while paused. Starting the source over is right only for music
        // that was playing.
        AudioOutput.RaiseDeviceChanged(true);
        Assert.False(Source.IsPlaying);
    });
}
