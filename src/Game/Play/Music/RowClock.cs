using Fivelane.Music;

namespace Fivelane.Game;

/// <summary>
/// Keeps the music on the ball's rows. The tempo map foresees where the ball will be; uneven frames, a path built sooner or later and
/// tiles that slow or push the ball make it differ. Small differences are played away a little faster or slower. Of large ones, as after a
/// long frame, whole beats are left standing and the track leaps over the rest: the beat stays true even where the place in the piece does not.
/// </summary>
public sealed class RowClock(TempoMap tempo)
{
    const double Most = 0.01; // a sixth of a semitone
    const double Calm = 0.05; // share of a new reading: a single frame's place is too rough to bend the pitch by
    const double Haste = 0.3; // share of the difference that is made up in a second; more would be heard as a waver
    const double TooLate = 0.06; // seconds; playing that away would take longer than a player forgives
    double late;
    double? held;

    /// <summary>Seconds that the track must leap now; mostly 0.</summary>
    public double Leap { get; private set; }

    /// <summary>How fast to play on, 1 being the track as it was recorded. Asked once a frame.</summary>
    /// <param name="ballRow">the ball's place on the path, with its fraction</param>
    /// <param name="played">the track's place in seconds</param>
    /// <param name="isHeld">a tile slows, speeds or throws back the ball; paths count the rows that the music gains or loses by that, so it stays
    /// there</param>
    /// <param name="lead">seconds that the track has to be ahead of the ball to be heard with it</param>
    public double Speed(double ballRow, double played, bool isHeld = false, double lead = 0)
    {
        double row = ballRow - WorldCourse.StartRow, behind = tempo.SecondsAt(row) - played;
        double beat = tempo.SecondsAt(row + tempo.Beat) - tempo.SecondsAt(row);
        double oneRow = beat / tempo.Beat;
        if (isHeld || held is null) held = oneRow * Math.Round(behind / oneRow); // a run that goes on after a death keeps the rows it had gained
        behind += lead - held.Value;
        behind -= beat * Math.Round(behind / beat);
        late += (behind - late) * Calm;
        Leap = !isHeld && Math.Abs(late) > TooLate ? behind : 0;
        if (Leap != 0) late = 0;
        return 1 + Math.Clamp(Haste * late, -Most, Most);
    }

    /// <summary>Seconds that the ball takes from one row to another.</summary>
    public double SecondsBetween(double from, double to) => tempo.SecondsAt(to - WorldCourse.StartRow) - tempo.SecondsAt(from - WorldCourse.StartRow);
}
