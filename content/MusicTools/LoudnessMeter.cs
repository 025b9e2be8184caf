namespace Fivelane.Music;

/// <summary>Measures what a listener would notice of stereo samples.</summary>
public static class LoudnessMeter
{
    /// <summary>Loudness in LUFS after ITU-R BS.1770: weighted like the ear, silent stretches left out.</summary>
    public static double Loudness(ReadOnlySpan<short> stereo)
    {
        const int hop = AudioClip.Rate / 10;
        List<double> power = Powers(stereo, hop), blocks = [];
        for (int i = 0; i + 3 < power.Count; i++) blocks.Add((power[i] + power[i + 1] + power[i + 2] + power[i + 3]) / 4);
        blocks.RemoveAll(static p => Lufs(p) < -70);
        if (blocks.Count == 0) return -99;
        double gate = Lufs(blocks.Average()) - 10;
        return Lufs(blocks.Where(p => Lufs(p) > gate).Average());
    }

    /// <summary>The loudest moment, in LUFS over a twentieth of a second: compares short sounds with each other.</summary>
    public static double LoudestMoment(ReadOnlySpan<short> stereo) => Lufs(Powers(stereo, AudioClip.Rate / 20).Max());

    /// <summary>Decibels below full scale.</summary>
    public static double Peak(ReadOnlySpan<short> samples)
    {
        int peak = 1;
        foreach (short s in samples) peak = Math.Max(peak, Math.Abs((int)s));
        return 20 * Math.Log10(peak / 32768.0);
    }

    /// <summary>How far both sides agree: 1 is mono, 0 unrelated, and what is below 0 cancels out on a single loudspeaker.</summary>
    public static double Agreement(ReadOnlySpan<short> stereo)
    {
        double both = 0, left = 1, right = 1;
        for (int i = 0; i < stereo.Length; i += 2)
        {
            both += (double)stereo[i] * stereo[i + 1];
            left += (double)stereo[i] * stereo[i];
            right += (double)stereo[i + 1] * stereo[i + 1];
        }
        return both / Math.Sqrt(left * right);
    }

    static double Lufs(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    /// <summary>The power of both sides together for every hop, after the ear's weighting.</summary>
    static List<double> Powers(ReadOnlySpan<short> stereo, int hop)
    {
        var powers = new List<double>();
        Ear left = new(), right = new();
        double sum = 0;
        for (int i = 0; i + 1 < stereo.Length; i += 2)
        {
            double l = left.Hear(stereo[i] / 32768.0), r = right.Hear(stereo[i + 1] / 32768.0);
            sum += l * l + r * r;
            if ((i / 2 + 1) % hop != 0) continue;
            powers.Add(sum / hop);
            sum = 0;
        }
        if (powers.Count == 0) powers.Add(sum / hop);
        return powers;
    }

    /// <summary>A shelf for the head and a high pass for the dull low end, with the standard's constants for any sample rate.</summary>
    sealed class Ear
    {
        static readonly double[] shelf = Shelf(), high = High();
        double a1, a2, b1, b2;

        public double Hear(double x)
        {
            double y = shelf[0] * x + a1;
            a1 = shelf[1] * x - shelf[3] * y + a2;
            a2 = shelf[2] * x - shelf[4] * y;
            double z = high[0] * y + b1;
            b1 = high[1] * y - high[3] * z + b2;
            b2 = high[2] * y - high[4] * z;
            return z;
        }

        static double[] Shelf()
        {
            double k = Math.Tan(Math.PI * 1681.974450955533 / AudioClip.Rate), q = 0.7071752369554196;
            double v = Math.Pow(10, 3.999843853973347 / 20), w = Math.Pow(v, 0.4996667741545416), a = 1 + k / q + k * k;
            return [(v + w * k / q + k * k) / a, 2 * (k * k - v) / a, (v - w * k / q + k * k) / a, 2 * (k * k - 1) / a, (1 - k / q + k * k) / a];
        }

        static double[] High()
        {
            double k = Math.Tan(Math.PI * 38.13547087602444 / AudioClip.Rate), q = 0.5003270373238773, a = 1 + k / q + k * k;
            return [1, -2, 1, 2 * (k * k - 1) / a, (1 - k / q + k * k) / a];
        }
    }
}
