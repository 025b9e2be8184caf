namespace Fivelane.Game;

/// <summary>A checkpoint, and the run as it was when the ball passed it.</summary>
public sealed class ArchivingData(Vector3 position)
{
    public Vector3 m_position => position;
    public RunPoint Run { get; private set; }
    public int m_rowNumber => Run.Row;
    public float m_progress => Run.Progress;

    public void Reach() => Run = RunPoint.Note(position, MathUtils.FloorToInt(position.Y));
}
