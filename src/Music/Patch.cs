namespace Fivelane.Music;

/// <summary>An instrument: a stack of layers that sound together.</summary>
sealed class Patch(string name)
{
    public readonly string Name = name;
    public readonly List<PatchLayer> Layers = [];
    /// <summary>Decibels that bring every patch to the same loudness, so that scores can swap them freely.</summary>
    public double Trim;
    /// <summary>Neighbouring notes of a melody are sung in one breath.</summary>
    public bool Slurs;
    /// <summary>Seconds to slide from note to note, over any distance; 0 slides only into near notes, and fast.</summary>
    public double Glide;
    /// <summary>What all notes pass: the body of an instrument answers to the same few tones, whatever is played on it.</summary>
    public readonly List<BodyTone> Body = [];
    public int Repeats = 1;
    public double RepeatAfter, RepeatGain = 1;

    public bool RingsOut => Layers.TrueForAll(static l => l.RingsOut);
    public bool IsPitched => Layers.Exists(static l => l.Hertz == 0 && (l.Wave is not null || l.IsString || l.Track != 0));
}

enum FilterPass { All, Low, Band, High }

/// <summary>One property of an instrument's body: a tone that it lifts or swallows by some decibels, or an end to what it can sound.</summary>
readonly record struct BodyTone(FilterPass Pass, double Hertz, double Sharpness, double Decibels);

/// <summary>One oscillator, or noise, with everything that shapes it. Times are in seconds.</summary>
sealed class PatchLayer
{
    /// <summary>Null is noise, or a plucked string.</summary>
    public Waveform? Wave;
    public bool IsString;
    /// <summary>Of a string: how soon it loses its edge, and where it is plucked.</summary>
    public double Damping = 0.3, Pick = 0.13;
    /// <summary>The frequency as a multiple of the note's, unless the layer has one of its own.</summary>
    public double Ratio = 1, Hertz;
    public double Level = 1;
    /// <summary>Fall and release are the times to a tenth of the loudness.</summary>
    public double Attack = 0.002, Fall = 0.3, Hold, Release = 0.08;
    /// <summary>Fainter neighbours of the tone: how many sound in all, how far apart in pitch, how wide in the stereo picture.</summary>
    public int Stack = 1;
    public double Cents, Width;
    /// <summary>A second oscillator that bends the first one's phase, strongly at first, then at rest.</summary>
    public double BendRatio, BendIndex, BendFall = 0.2, BendRest;
    /// <summary>Starts so many semitones higher and drops to the note.</summary>
    public double DropSemitones, DropTime = 0.02;
    public double VibratoHertz, VibratoCents, VibratoAfter;
    public FilterPass Pass;
    /// <summary>The filter starts so many octaves higher and settles; tracking lets it follow the note.</summary>
    public double Cutoff = 20000, Resonance = 0.7, SweepOctaves, SweepTime = 0.1, Track;
    public double Drive;

    public bool IsWide => Stack > 1 && Width > 0;
    /// <summary>A layer that holds no level rings out by itself, however short the note is.</summary>
    public bool RingsOut => Hold == 0;
}
