namespace Fivelane.Game;

/// <summary>Shakes its object for a moment every two seconds, so that it is noticed.</summary>
public sealed class LocalPlumagePlayShakeMono : Component
{
    const float Shaking = MathF.PI / 4, Cycle = 2, Speed = 40, Degrees = 5;

    public float m_timer { get; private set; }

    protected override void OnUpdate()
    {
        m_timer += Time.Delta;
        if (m_timer >= Cycle) m_timer = 0;
        else Transform.LocalAngles = new Vector3(0, 0, m_timer < Shaking ? Degrees * MathF.Sin(Speed * m_timer) : 0);
    }
}
