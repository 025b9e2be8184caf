/*
 * Checks AudioSource through the shared mixer, with time moved by hand: FrameLoop.Step lets game
 * time pass, and Hear pulls mixed sound out of AudioOutput.Mixer. Samples alternate between left
 * and right, so n frames take 2n values. As the tests use one mixer, the constructor runs two
 * seconds through it first, and Dispose removes the speaker. Most exact levels are read after 1000
 * skipped frames, when fades at the start are over.
 */
namespace Fivelane.Tests;

public sealed class AudioSourceTests : IDisposable
{
    readonly AudioSource source = new SceneObject("speaker").AddComponent<AudioSource>();

    public AudioSourceTests() => Hear(2 * AudioClip.Rate); // the limiter forgets what was there before

    public void Dispose()
    {
        SceneObject.Destroy(source.Object);
        // One more frame after the destruction, so that work left to the frame loop is done before
        // another test uses the mixer.
        FrameLoop.Step(1);
    }

    /// <summary>Left rises, right falls, so that place and side can be told from any sample.</summary>
    static AudioClip Slope(double seconds)
    {
        var samples = new short[2 * (int)(seconds * AudioClip.Rate)];
        for (int i = 0; i < samples.Length; i += 2)
        {
            // The long constant is needed, since i * 20000 leaves the range of int from i = 107375
            // on.
            samples[i] = (short)(i * 20000L / samples.Length);
            samples[i + 1] = (short)-samples[i];
        }
        return new AudioClip("slope", new PackedSound(samples));
    }

    static float[] Hear(int frames)
    {
        var output = new float[2 * frames];
        AudioOutput.Mixer.Read(output);
        return output;
    }

    [Fact]
    public void A_position_set_while_stopped_is_where_the_next_play_starts()
    {
        source.Position = 5;
        Assert.Equal(0, source.Position); // without a clip
        source.Clip = Slope(2);
        source.Position = 1.5;
        source.Play();
        Assert.Equal(1.5, source.Position, 3);
        FrameLoop.Step(0.3);
        Assert.Equal(1.8, source.Position, 3);
        // 1.8 + 0.3 lies past the end of the two-second clip, so the source stops, and the next
        // play starts from 0.
        FrameLoop.Step(0.3);
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.Equal(0, source.Position, 3);
        source.Loop = true;
        source.Pitch = 2;
        FrameLoop.Step(0); // settings reach the voice once a frame
        // At pitch 2 the 1.25 seconds cover 2.5 of the clip; looping over its 2 seconds leaves
        // 0.5.
        FrameLoop.Step(1.25);
        Assert.Equal(0.5, source.Position, 3);
        source.Position = 1;
        Assert.True(source.IsPlaying);
        Assert.Equal(1, source.Position, 3);
    }

    [Fact]
    public void Deactivating_stops_and_a_resting_object_stays_silent()
    {
        source.Clip = Slope(1);
        source.Play();
        source.Object.SetActive(false);
        Assert.False(source.IsPlaying);
        // A play on a resting object is dropped, not kept for later: activating it again starts
        // nothing.
        source.Play();
        source.Object.SetActive(true);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Pan_volume_and_mute_are_heard_and_takes_follow_each_other()
    {
        static PackedSound Level(short value) => new([.. Enumerable.Repeat(value, 2 * AudioClip.Rate)]);
        source.Clip = new AudioClip("levels", Level(8192), Level(16384));
        source.Pan = 1;
        source.Volume = 0.5f;
        source.Play();
        Hear(1000);
        // 8192 of 32768 is 0.25, halved by the volume to 0.125, and a pan of 1 leaves nothing on
        // the left. The second play takes the next sound, twice as loud.
        Assert.Equal([0, 0.125f], Hear(1));
        source.Play();
        Hear(1000);
        Assert.Equal([0, 0.25f], Hear(1));
        source.Mute = true;
        FrameLoop.Step(0.01);
        Hear(1000);
        Assert.Equal([0, 0], Hear(1));
    }

    [Fact]
    public void A_muted_mix_plays_on_and_fades_instead_of_clicking()
    {
        source.Clip = new AudioClip("level", new PackedSound([.. Enumerable.Repeat((short)16384, 2 * AudioClip.Rate)]));
        source.Play();
        Hear(1000);
        AudioOutput.IsMuted = true;
        float[] ending = Hear(1024);
        AudioOutput.IsMuted = false;
        Assert.Equal((0.5f, 0f), (ending[0], ending[^1]));
        // Skipping two values pairs each sample with the next one of the same side. No step may
        // rise or fall by more than 0.01, which would be heard as a click.
        Assert.All(ending.Zip(ending.Skip(2)), static pair => Assert.InRange(pair.First - pair.Second, 0, 0.01));
        // 1000 frames before muting and 1024 during it: the position moves on though nothing is
        // heard.
        Assert.Equal(2024d / AudioClip.Rate, source.Position, tolerance: 256d / AudioClip.Rate); // it moves by what is mixed at once
        Hear(1000);
        Assert.Equal(0.5f, Hear(1)[0]);
    }

    [Fact]
    public void A_clip_recorded_late_joins_in_where_it_would_be_by_now()
    {
        // A clip that has a length of one second but no samples yet.
        source.Clip = new AudioClip("late", 1);
        source.Play();
        FrameLoop.Step(0.5);
        source.Clip.Record(Slope(1).Sound!);
        Hear(1000);
        // The slope reaches 20000 after one second, so its height tells the place: the half second
        // that passed without samples plus the 1000 frames heard since.
        Assert.Equal((0.5 + 1000d / AudioClip.Rate) * 20000 / 32768, Hear(1)[0], 2);
    }

    [Fact]
    public void Many_loud_sounds_stay_below_full_scale_and_cost_no_memory()
    {
        var samples = new short[AudioClip.Rate];
        // i / 2 drops the remainder, so both sides of a frame get the same value.
        for (int i = 0; i < samples.Length; i++) samples[i] = (short)(30000 * Math.Sin(i / 2 * 0.05));
        var clip = new AudioClip("loud", new PackedSound(samples));
        // Twenty sources in step would add up to about 20 * 0.92 = 18 times full scale without the
        // limiter.
        var sources = Enumerable.Range(0, 20).Select(_ => source.Object.AddComponent<AudioSource>()).ToList();
        foreach (var s in sources) s.Clip = clip;
        var heard = new float[2 * 1024];
        float peak = 0;
        long start = 0;
        for (int round = 0; round < 20; round++)
        {
            // The first ten rounds may still allocate while things are set up; from then on not
            // one byte is allowed on this thread.
            if (round == 10) start = GC.GetAllocatedBytesForCurrentThread();
            foreach (var s in sources) s.Play();
            AudioOutput.Mixer.Read(heard);
            AudioOutput.Update(0);
            foreach (float x in heard) peak = MathF.Max(peak, MathF.Abs(x));
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - start);
        Assert.InRange(peak, 0.8, 0.93);
    }

    [Fact]
    public void Playing_and_mixing_at_the_same_time_leaves_no_voice_behind()
    {
        // So short a clip runs out again and again while the other thread mixes, so voices also
        // end by themselves.
        var clip = Slope(0.02);
        var sources = Enumerable.Range(0, 30).Select(_ => source.Object.AddComponent<AudioSource>()).ToList();
        foreach (var s in sources) s.Clip = clip;
        bool over = false;
        var mixing = new System.Threading.Thread(() =>
        {
            var heard = new float[512];
            while (!System.Threading.Volatile.Read(ref over)) AudioOutput.Mixer.Read(heard);
        });
        mixing.Start();
        for (int i = 0; i < 20000; i++)
        {
            var s = sources[i * 7 % 30];
            if (i % 3 == 0) s.Stop();
            else s.Play();
            if (i % 10 == 0) AudioOutput.Update(0);
        }
        foreach (var s in sources) s.Stop();
        // Gives the mixing thread time to take in the last stops before it is told to end. The
        // last Update comes after Join, when nothing mixes any more.
        System.Threading.Thread.Sleep(50);
        System.Threading.Volatile.Write(ref over, true);
        mixing.Join();
        AudioOutput.Update(0);
        // A voice lost between the two threads would make this count smaller.
        Assert.Equal(AudioMixer.Voices, AudioOutput.Mixer.FreeVoices);
    }
}
