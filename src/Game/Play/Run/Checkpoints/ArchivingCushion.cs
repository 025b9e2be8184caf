/*
 * Times the protection after a revive and drives the ball's colours meanwhile. OnStart opens it,
 * and OnUpdate adds up frame time until the duration is reached, then restores the look and closes
 * it through Refresh.
 */
namespace Fivelane.Game;

/// <summary>After a revive nothing can kill the ball for a while; its colours say so.</summary>
public sealed class ArchivingCushion
{
    static readonly Color grey = new(0.5f, 0.5f, 0.5f);

    readonly ColorCycle colors = new(new(0, 0, 1), new(1, 0.9215686f, 0.0156863f), Color.Black, grey, new(0, 1, 0), grey, new(1, 0, 0));
    float m_time, m_duration;

    /// <summary>The ball is protected.</summary>
    public bool IsOpen { get; private set; }

    public void Refresh()
    {
        m_time = 0;
        IsOpen = false;
    }

    /// <summary>
    /// Starting again while open counts from zero; durations do not add up.
    /// </summary>
    public void OnStart(float duration)
    {
        (m_time, m_duration) = (0, duration);
        IsOpen = true;
    }

    public void OnUpdate()
    {
        if (!IsOpen) return;
        colors.Step();
        m_time += Time.Delta;
        // Without a revive type the colours still step, but the ball's breathing effect is left
        // alone.
        bool glows = GameManager.archivingType != EArchivingType.None;
        if (glows) Ball.Present!.ShowInvincibleBreathe(m_time);
        if (m_time < m_duration) return;
        if (glows) Ball.Present!.ShowInvincibleEffect(false);
        ColorCycle.ShowOwnColor();
        Refresh();
    }
}
