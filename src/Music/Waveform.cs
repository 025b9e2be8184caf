namespace Fivelane.Music;

/// <summary>
/// One cycle of a tone, built from its overtones. High notes get a table with fewer of them, so that none lies beyond what can
/// be played; there is one table for each half octave.
/// </summary>
sealed class Waveform(Func<int, double> strengthOf)
{
    public const int Bits = 11, Size = 1 << Bits;
    const double Lowest = 30, HighestOvertone = 17000;

    public static readonly Waveform Sine = new(static n => n == 1 ? 1 : 0);

    /// <summary>The shapes every patch may use by name.</summary>
    public static readonly IReadOnlyDictionary<string, Waveform> Known = new Dictionary<string, Waveform>
    {
        ["sine"] = Sine,
        ["saw"] = new(static n => 0.6 / n),
        ["square"] = new(static n => n % 2 == 1 ? 0.9 / n : 0),
        ["triangle"] = new(static n => n % 2 == 1 ? (n % 4 == 1 ? 0.9 : -0.9) / (n * n) : 0),
        ["pulse"] = new(static n => 0.8 * Math.Sin(Math.PI * n * 0.22) / n),
    };

    // Two threads may build the same table at once; both come to the same one.
    readonly float[]?[] tables = new float[24][];

    /// <summary>A table for notes of about the given frequency, one sample longer than the cycle.</summary>
    public float[] TableFor(double hertz)
    {
        int halfOctave = Math.Clamp((int)Math.Ceiling(2 * Math.Log2(Math.Max(hertz, Lowest) / Lowest)), 0, tables.Length - 1);
        return tables[halfOctave] ??= Build((int)(HighestOvertone / (Lowest * Math.Pow(2, halfOctave / 2.0))));
    }

    float[] Build(int count)
    {
        var table = new float[Size + 1];
        for (int n = 1; n <= Math.Clamp(count, 1, 200); n++)
        {
            double strength = strengthOf(n);
            if (strength == 0) continue;
            double turn = 2 * Math.PI * n / Size, cos = Math.Cos(turn), sin = Math.Sin(turn), x = 0, y = strength;
            for (int i = 0; i <= Size; i++)
            {
                table[i] += (float)x;
                (x, y) = (x * cos + y * sin, y * cos - x * sin);
            }
        }
        return table;
    }
}
