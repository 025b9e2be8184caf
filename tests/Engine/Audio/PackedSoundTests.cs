/*
 * Checks the packed form of a sound in two ways: how far it strays from the plain samples, and
 * whether a part read alone equals the same part of the whole. Both tests pack the same made-up
 * music, whose random numbers have a fixed seed, so a failure can be repeated.
 */
namespace Fivelane.Tests;

public class PackedSoundTests
{
    /// <summary>
    /// The 7 extra frames give the sound an uneven end.
    /// </summary>
    const int Frames = 10 * AudioClip.Rate + 7;

    /// <summary>A note that dies away under a beat of noise, and once as loud as samples can be.</summary>
    static short[] Music()
    {
        var random = new Random(1);
        var samples = new short[2 * Frames];
        for (int i = 0; i < samples.Length; i++)
        {
            double seconds = i / 2 / (double)AudioClip.Rate, beat = Math.Exp(-30 * (seconds % 0.5));
            double note = Math.Exp(-seconds) * Math.Sin((i % 2 == 0 ? 700 : 2900) * seconds);
            // Apart from the loud tenth of a second the value stays within 15000 + 9000 / 2 =
            // 19500, so the cast does not overflow.
            samples[i] = (short)(seconds is > 5 and < 5.1 ? 32767 * Math.Sign(note) : 15000 * note + 9000 * beat * (random.NextDouble() - 0.5));
        }
        return samples;
    }

    [Fact]
    public void What_packing_changes_is_far_below_the_sound_around_it()
    {
        short[] plain = Music(), packed = new PackedSound(plain).ToArray();
        const int moment = 2 * 64;
        // Goes by stretches of 64 frames and leaves out the incomplete one at the end. Where the
        // loudest sample is 5000, an error of 51 is allowed.
        for (int start = 0; start + moment <= plain.Length; start += moment)
        {
            double sound = 0, noise = 0;
            for (int i = start; i < start + moment; i++)
            {
                // Without the cast, Math.Abs would throw on a short of -32768.
                sound = Math.Max(sound, Math.Abs((int)plain[i]));
                noise = Math.Max(noise, Math.Abs(plain[i] - packed[i]));
            }
            Assert.True(noise <= 1 + sound / 100, $"{noise} beside {sound} at {start / 2d / AudioClip.Rate:0.000} s");
        }
    }

    [Theory]
    [InlineData(0, 100, false)]
    [InlineData(1003, 777, false)]
    [InlineData(-40, 90, false)]
    [InlineData(-40, 90, true)]
    [InlineData(Frames - 20, 2000, false)]
    [InlineData(Frames - 20, 2000, true)]
    [InlineData(3 * Frames + 5, 50, true)]
    public void Any_stretch_can_be_read_by_itself(int first, int count, bool isRound)
    {
        var sound = new PackedSound(Music());
        // Filled with ones, so that silence outside the sound has to be written and not merely
        // left.
        short[] whole = sound.ToArray(), part = [.. Enumerable.Repeat((short)1, 2 * count)];
        sound.Read(first, part, isRound);
        for (int i = 0; i < part.Length; i++)
        {
            int at = 2 * first + i;
            // The remainder of a negative number is negative in C#, hence the added length: frame
            // -40 becomes the 40th from the end.
            if (isRound) at = (at % whole.Length + whole.Length) % whole.Length;
            Assert.Equal(at >= 0 && at < whole.Length ? whole[at] : 0, part[i]);
        }
    }
}
