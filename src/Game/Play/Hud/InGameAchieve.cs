namespace Fivelane.Game;

/// <summary>Shows its widget, and all that lies in it, for a moment whenever it is switched on, and lets it fade.</summary>
public sealed class InGameAchieve : Component
{
    const float FadesAfter = 2.5f, GoneAfter = 3.5f, FadeSpeed = 5;

    float elapsed;

    protected override void OnEnable() => Restart();

    public void Restart()
    {
        elapsed = 0;
        GetComponent<Widget>()!.Alpha = 1;
    }

    protected override void OnUpdate()
    {
        elapsed += Time.Delta;
        var panel = GetComponent<Widget>()!;
        if (elapsed > FadesAfter) panel.Alpha *= 1 - MathF.Min(1, Time.Delta * FadeSpeed);
        if (elapsed > GoneAfter) Object.SetActive(false);
    }
}
