namespace Fivelane.Game;

/// <summary>A checkpoint, and the state of the run when the ball passed it.</summary>
public sealed class ArchivingData
{
    public Vector3 m_position;
    public int m_rowNumber;
    /// <summary>Seconds into the world's track.</summary>
    public float m_time;
    public float m_progress, m_startingDistance, m_speed;
    public int m_themeIndexCurrent, m_themeIndexGenerating;
    public RunFinds m_finds;

    public void CopyTo(ArchivingData? data)
    {
        if (data is null) return;
        (data.m_position, data.m_rowNumber, data.m_time, data.m_progress) = (m_position, m_rowNumber, m_time, m_progress);
        (data.m_startingDistance, data.m_speed, data.m_finds) = (m_startingDistance, m_speed, m_finds);
        (data.m_themeIndexCurrent, data.m_themeIndexGenerating) = (m_themeIndexCurrent, m_themeIndexGenerating);
    }

    public ArchivingData Copy()
    {
        var copy = new ArchivingData();
        CopyTo(copy);
        return copy;
    }

    public override string ToString() =>
        $"{nameof(ArchivingData)}{{ m_position={m_position},m_rowNumber={m_rowNumber},m_time={m_time},m_progress={m_progress},m_startingDistance={m_startingDistance}," +
        $"m_speed={m_speed},m_themeIndexCurrent={m_themeIndexCurrent},m_themeIndexGenerating={m_themeIndexGenerating} }}";
}
