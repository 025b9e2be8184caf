/*
 * Renders tiny scores to samples and measures what comes out: onsets, loudness, pitch and what
 * rings over the end. Book serves named texts from memory, Record fills a clip from the piece that
 * was read and a tempo map, and the tests then look at the clip's interleaved stereo samples.
 * Others check parts of the music language by themselves: lines fitted to other beats, chords and
 * keys, the limiter, and mistakes reported with their place.
 */
using Fivelane.Music;

namespace Fivelane.Tests;

public class SynthTests
{
    const string Patches = "patch click\nlayer noise level 1 attack .0005 fall .01\npatch tone\nlayer sine level .5 fall .2";
    /// <summary>
    /// Eight bars of six rows make the 48 rows of the tempo map, with strokes in rows 0 and 3 of
    /// each bar, 16 in all.
    /// </summary>
    const string Score = """
        key C major
        part kick click 0
        part lead tone -6
        chords one 1
        beat steady kick x..x..
        line tune 1-----
        scene all one beat:steady
        form all 8
        """;

    static MusicBook Book(string score, string patches = Patches) =>
        new(name => name switch { "patches" => patches, "effects" => "effect Ping 0 0\nnote 0 1/3/5 tone", "piece" => score, _ => null });

    [Fact]
    public void Strokes_fall_on_their_rows_however_the_speed_changes()
    {
        var tempo = new TempoMap(48, 6, static row => 5 + row * 0.1);
        var clip = new AudioClip("piece", 0.0);
        var book = Book(Score);
        book.Record(clip, book.Read("piece"), tempo);
        short[] samples = clip.Sound!.ToArray();
        var onsets = new List<double>();
        // A loud sample starts a stroke only after more than 4000 quiet frames, because noise
        // swings through zero within one stroke. Starting at 9999 lets the very first stroke
        // count.
        for (int i = 0, quiet = 9999; i < samples.Length; i += 2, quiet++)
        {
            if (Math.Abs(samples[i]) < 1500) continue;
            if (quiet > 4000) onsets.Add(i / 2d / AudioClip.Rate);
            quiet = 0;
        }
        Assert.Equal(16, onsets.Count);
        for (int i = 0; i < 16; i++) Assert.Equal(tempo.SecondsAt(3 * i), onsets[i], 0.002);
    }

    /// <summary>
    /// A bar of seven is written with eight signs: strokes at 0, 3 and 5 of six go to 0, 4 and 7.
    /// </summary>
    [Theory]
    [InlineData("x--x-5", 7, "x---x--5")]
    [InlineData("x-x-x-|6.....", 7, "x--x--x-|6.......")]
    [InlineData("5--3-4", 5, "5--3-")]
    public void A_line_for_six_rows_moves_to_the_nearest_places_of_other_beats(string line, int beat, string expected) =>
        Assert.Equal(expected, ScoreLine.Fit([line], beat));

    /// <summary>
    /// The sign at index 3 means row 3 in the third case but 2.5 in the last, where index 4 is
    /// struck too and takes row 3.
    /// </summary>
    [Theory]
    [InlineData("x--x-x-", "0 3 5")]
    [InlineData("x...x...", "0 3")] // written for eight even signs
    [InlineData("x..x..x.", "0 3 5")] // three, three and two become three, two and two
    [InlineData("x.xxx.x.", "0 2 2.5 3 5")]
    public void Seven_rows_are_a_long_step_and_two_short_ones(string line, string rows) =>
        Assert.Equal(rows, string.Join(' ', ScoreLine.Marks(line, 7, out _).Select(static m => m.Row)));

    [Fact]
    public void A_track_that_goes_round_begins_with_what_rings_from_its_end()
    {
        const string score = "key C major\npart lead tone -6\nchords one 1\n"
            + "line late ......|......|......|.....1\nscene all one lead:late\nform all 4";
        var tempo = new TempoMap(24, 6, static _ => 6);
        var clip = new AudioClip("piece", 0.0);
        var book = Book(score);
        book.Record(clip, book.Read("piece"), tempo);
        short[] samples = clip.Sound!.ToArray();
        // The only note starts in row 23 of 24, so its fading must be carried over to the start;
        // one second in, it has died away.
        Assert.Contains(samples.Take(4000), static s => Math.Abs((int)s) > 400);
        Assert.All(samples.Skip(2 * AudioClip.Rate).Take(4000), static s => Assert.InRange(s, -20, 20));
    }

    [Fact]
    public void A_scene_swells_from_its_first_stroke_to_its_last()
    {
        var tempo = new TempoMap(48, 6, static _ => 6);
        var clip = new AudioClip("piece", 0.0);
        var book = Book(Score.Replace("beat:steady", "beat:steady force .5 1"));
        book.Record(clip, book.Read("piece"), tempo);
        short[] samples = clip.Sound!.ToArray();
        int half = samples.Length / 2;
        // Force doubles from .5 to 1, so the second half should peak about twice as high as the
        // first eighth; the range leaves room for the noise.
        Assert.InRange(samples.Skip(half).Max() / (double)samples.Take(half / 4).Max(), 1.5, 4);
    }

    [Fact]
    public void The_limiter_holds_the_wave_where_it_is_highest_between_two_samples()
    {
        var limiter = new Limiter(0.8f);
        float[] left = new float[4096], right = new float[4096];
        for (int i = 0; i < left.Length; i++) left[i] = (float)Math.Sin(Math.PI / 2 * (i + 0.5)); // its samples reach 0.71, the wave 1
        limiter.Run(left, right);
        // A limiter that looked at samples alone would see 0.71, below 0.8, and change nothing.
        // The root of 2 turns the sample peak back into the wave's; the first half is skipped to
        // let the limiter settle.
        Assert.InRange(left.Skip(2048).Max() * Math.Sqrt(2), 0.75, 0.81);
    }

    [Fact]
    public void A_chord_may_stand_on_another_note_than_its_root()
    {
        var chord = new Chord(new MusicKey("C major"), "1/3");
        Assert.Equal((0, 2), (chord.Root, chord.Foot));
        Assert.Throws<FormatException>(static () => new Chord(new MusicKey("C major"), "1/9"));
    }

    [Fact]
    public void A_chord_from_another_key_bends_the_melody_above_it()
    {
        var key = new MusicKey("E dorian");
        Assert.Equal(73, key.Pitch(5)); // C sharp
        Assert.Equal(72, new Chord(key, "b6M").Pitch(5)); // C over C major
        Assert.Equal(0, new Chord(key, "1").Below(2)); // under G sounds E
    }

    [Theory]
    [InlineData("part kick click zero", "", "piece", 1)]
    [InlineData("key C major\nscene all one beat", "", "piece", 2)]
    [InlineData("", "patch a\nlayer sine colour 5", "patches", 2)]
    public void A_mistake_is_told_with_file_and_line(string score, string patches, string file, int line)
    {
        var fault = Assert.Throws<ScoreFault>(() => Book(score, patches == "" ? Patches : patches).Read("piece"));
        Assert.Equal((file, line), (fault.File, fault.Line));
    }

    [Fact]
    public void Effects_take_turns_in_the_given_key()
    {
        var clip = new AudioClip("Ping", 0.0);
        Book(Score).Effects.Record(clip, "ping", new MusicKey("A minor"));
        double[] pitches = [.. Enumerable.Range(0, 3).Select(_ => Frequency(clip.NextTake()!.ToArray()))];
        Assert.Equal([220, 261.6, 329.6], pitches, (a, b) => Math.Abs(a - b) < 4);
    }

    /// <summary>
    /// Counts upward zero crossings of the left channel over a quarter of a second, hence the times
    /// four. The result moves in steps of 4 Hz, which the caller's tolerance allows for.
    /// </summary>
    static double Frequency(short[] samples)
    {
        int crossings = 0;
        for (int i = 2000; i < 2000 + AudioClip.Rate / 2; i += 2)
            if (samples[i] < 0 && samples[i + 2] >= 0) crossings++;
        return crossings * 4;
    }
}
