/*
 * Renders tracks and sound effects from a MusicBook into clips and measures the samples with
 * LoudnessMeter. The book reads its texts from the "Music/" assets and is shared by the tests.
 * Samples are stereo pairs in one array, so a second takes 2 * AudioClip.Rate values.
 */
using Fivelane.Music;

namespace Fivelane.Tests;

public class TrackTests
{
    static readonly MusicBook book = new(static name => Assets.Load<DataAsset>("Music/" + name)?.Text);

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(51)] // with seven rows to the beat
    public void A_track_is_loud_enough_never_clips_and_lasts_as_long_as_the_run(int world)
    {
        var tempo = WorldCourse.Of(world);
        var clip = new AudioClip("track", 0.0);
        book.Record(clip, book.Read($"world-{world}"), tempo);
        short[] samples = clip.Sound!.ToArray();
        double goal = tempo.SecondsAt(tempo.Rows);
        // The track may outlast the run by up to 8 seconds but must not end before it.
        Assert.InRange(clip.Length, goal, goal + 8);
        Assert.InRange(LoudnessMeter.Loudness(samples), -18.5, -15.5);
        Assert.InRange(LoudnessMeter.Peak(samples), -6, -1.4);
        // Looks at each whole second by itself, since a hole hardly shows in the loudness of the
        // whole track. The cast drops the part of a second at the end.
        for (int second = 0; second < (int)goal; second++)
            Assert.True(LoudnessMeter.Peak(samples.AsSpan(2 * AudioClip.Rate * second, 2 * AudioClip.Rate)) > -30, $"silence at {second} s");
        // It goes round: the end rings on into the beginning, without a hole or a step.
        Assert.True(LoudnessMeter.Peak(samples.AsSpan(samples.Length - AudioClip.Rate)) > -35, "silence before the track starts over");
        // samples[^2] is the first value of the last pair and so of the same channel as
        // samples[0]. A larger step between them would click when the track goes round.
        Assert.InRange(samples[0] - samples[^2], -500, 500);
    }

    [Fact]
    public void Sounds_are_near_each_other_in_loudness()
    {
        foreach (string name in book.Effects.Names)
        {
            var clip = new AudioClip(name, 0.0);
            book.Effects.Record(clip, name, new MusicKey("E dorian"));
            short[] samples = clip.Sound!.ToArray();
            // Both a floor and a ceiling are needed for the loudest moment, so that no effect is
            // lost beside another or drowns it. The name is the message, which tells the effect
            // that failed.
            Assert.True(LoudnessMeter.LoudestMoment(samples) is > -22 and < -6 && LoudnessMeter.Peak(samples) < -1.4, name);
        }
    }
}
