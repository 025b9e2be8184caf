namespace Fivelane.Game;

/// <summary>A checkpoint, and the state of the run when the ball passed it.</summary>
public sealed class ArchivingData
{
    public Vector3 m_position;
    public int m_rowNumber;
    public float m_time, m_progress, m_startingDistance, m_speed;
    public int m_themeIndexCurrent, m_themeIndexGenerating;
}
