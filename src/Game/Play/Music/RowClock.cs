using Fivelane.Music;

namespace Fivelane.Game;

/// <summary>
/// Keeps the music on the ball's rows. The tempo map foresees where the ball will be; uneven frames, a path built sooner or later and
/// tiles that slow or push the ball make it differ. Small differences are played away a little faster or slower; large ones are left
/// standing in whole beats, so that the beat stays true even where the place in the piece does not.
/// </summary>
public sealed class RowClock(TempoMap tempo)
{
    const double Most = 0.01; // a sixth of a semitone
    const double Calm = 0.05; // share of a new reading: a single frame's place is too rough to bend the pitch by
    const double Haste = 0.3; // share of the difference that is made up in a second; more would be heard as a waver
    double late, held;

    /// <summary>How fast to play on, 1 being the track as it was recorded. Asked once a frame.</summary>
    /// <param name="ballRow">the ball's place on the path, with its fraction</param>
    /// <param name="played">the track's place in seconds</param>
    /// <param name="isHeld">a tile slows, speeds or throws back the ball; paths count the rows that the music gains or loses by that, so it stays there</param>
    public double Speed(double ballRow, double played, bool isHeld = false)
    {
        double row = ballRow - WorldCourse.StartRow, behind = tempo.SecondsAt(row) - played;
        double beat = tempo.SecondsAt(row + tempo.Beat) - tempo.SecondsAt(row);
        double oneRow = beat / tempo.Beat;
        if (isHeld) held = oneRow * Math.Round(behind / oneRow);
        behind -= held;
        behind -= beat * Math.Round(behind / beat);
        late += (behind - late) * Calm;
        return 1 + Math.Clamp(Haste * late, -Most, Most);
    }
}
