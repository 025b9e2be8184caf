using System.Globalization;
using Fivelane.Music;

namespace Fivelane.Game;

/// <summary>Answers the paths of the worlds' tracks. A clip is there at once and is heard as soon as it has been played in.</summary>
public sealed class WorldTracks : IAssetProvider
{
    public const string Path = "Base/Music/Music", Ending = ".score";

    /// <summary>A downloaded track is the text that it is played from, like those of the package.</summary>
    public static readonly AssetFormat Downloaded = new(Ending, typeof(AudioClip), static file => Singleton<WorldTracks>.Instance.Take(file));

    const int Worlds = WorldNumbers.Last;

    sealed class Piece(Score score, TempoMap tempo)
    {
        public readonly Score Score = score;
        public readonly TempoMap Tempo = tempo;
        public readonly WeakReference<AudioClip> Clip = new(null!);
        public int Take;
    }

    readonly Dictionary<int, Piece> pieces = [];

    public EngineObject? Load(string path, Type type) =>
        type == typeof(AudioClip) && path.StartsWith(Path, StringComparison.OrdinalIgnoreCase)
        && int.TryParse(path.AsSpan(Path.Length), NumberStyles.None, CultureInfo.InvariantCulture, out int world) && PieceOf(world) is { } piece
            ? ClipOf(world, piece) : null;

    /// <summary>The key that a world's track is in.</summary>
    public MusicKey? KeyOf(int world) => PieceOf(world)?.Score.Key;

    /// <summary>A clock that keeps the world's track with the ball.</summary>
    public RowClock? ClockFor(int world) => PieceOf(world) is { } piece ? new RowClock(piece.Tempo) : null;

    /// <summary>
    /// Has the band play the piece once more, with other choices where the score leaves some: who starts over often hears it often.
    /// </summary>
    public void PlayAnew(int world)
    {
        if (!pieces.TryGetValue(world, out var piece) || !piece.Clip.TryGetTarget(out var clip)) return;
        int take = ++piece.Take;
        SynthesisedSound.Record(clip, () => SynthesisedSound.Book.Record(clip, piece.Score, piece.Tempo, take));
    }

    AudioClip? Take(PackageFile file)
    {
        int world = int.Parse(file.Name.AsSpan("Music".Length), NumberStyles.None, CultureInfo.InvariantCulture);
        SynthesisedSound.Texts[NameOf(world)] = file.Text;
        pieces.Remove(world);
        return PieceOf(world) is { } piece ? ClipOf(world, piece) : null;
    }

    static string NameOf(int world) => $"world-{world}";

    Piece? PieceOf(int world)
    {
        if (pieces.TryGetValue(world, out var piece) || world is < 1 or > Worlds) return piece;
        try
        {
            return pieces[world] = new Piece(SynthesisedSound.Book.Read(NameOf(world)), WorldCourse.Of(world));
        }
        catch (FormatException e)
        {
            EngineLog.Error($"World {world} has no music: {e.Message}");
            return null;
        }
    }

    static AudioClip ClipOf(int world, Piece piece)
    {
        if (piece.Clip.TryGetTarget(out var clip) && clip.Exists()) return clip;
        clip = new AudioClip($"Music{world}", MusicBook.LengthOf(piece.Score, piece.Tempo));
        piece.Clip.SetTarget(clip);
        int take = piece.Take;
        SynthesisedSound.Record(clip, () => SynthesisedSound.Book.Record(clip, piece.Score, piece.Tempo, take));
        return clip;
    }
}
