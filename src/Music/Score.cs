namespace Fivelane.Music;

/// <summary>What the signs of a part's lines mean: steps of the scale, steps above the chord's root, or notes of the chord as it is laid.</summary>
enum Reading { Scale, Root, Chord }

/// <summary>An instrument's seat in the band: its patch, its loudness in dB and where its sound goes.</summary>
sealed record Part(string Name, string Patch, double Level)
{
    public Reading Reading { get; init; } = Reading.Scale;
    /// <summary>Up or down, for melodies.</summary>
    public int Octave { get; init; }
    /// <summary>The note a part's chords lie around.</summary>
    public int Centre { get; init; } = 64;
    /// <summary>Seconds from one note of a chord to the next, from below.</summary>
    public double Strum { get; init; }
    /// <summary>Place from -1 to 1, and the shares sent to the echo and the room.</summary>
    public double Pan { get; init; }
    public double Echo { get; init; }
    public double Room { get; init; }
    /// <summary>How far the part makes way for the bass drum, 0 to 1.</summary>
    public double Duck { get; init; }
    /// <summary>Seconds that the player leans back behind the beat.</summary>
    public double Late { get; init; }
}

/// <summary>What a part does in a scene: it plays one of some lines between two of its beats; as second voice it sings below them.</summary>
sealed record Role(string Part, string[] Lines, int From, int To, bool IsSecondVoice);

/// <summary>
/// Who plays what, over which chords, how bright the band sounds behind the drums, and how hard everybody plays, from the first note to the last.
/// </summary>
sealed record ScoreScene(string Name, string Chords, Role[] Roles, double Light, double Force, double LastForce);

/// <summary>A piece of music as its text tells it.</summary>
public sealed class Score
{
    public string Title { get; internal set; } = "";
    public MusicKey Key { get; internal set; } = new("C major");

    /// <summary>Decibels that bring the piece to the common loudness.</summary>
    internal double Gain;
    /// <summary>The echo's time as a part of a beat group, and how much of it comes back.</summary>
    internal double EchoTime = 0.5, EchoFeedback = 0.3;
    /// <summary>Seconds until a sound has died away in the room around the band.</summary>
    internal double Hall = 1.5;
    /// <summary>How much the highest tones are lifted, 1 being twice as loud.</summary>
    internal double Shine = 0.4;
    internal readonly Dictionary<string, Part> Parts = [];
    internal readonly Dictionary<string, string[]> Chords = [];
    internal readonly Dictionary<string, List<string>> Lines = [];
    internal readonly Dictionary<string, List<(string Part, string Line)>> Beats = [];
    internal readonly Dictionary<string, ScoreScene> Scenes = [];
    internal readonly List<(string Scene, int Beats)> Form = [];
}
