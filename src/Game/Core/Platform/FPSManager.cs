namespace Fivelane.Game;

/// <summary>Writes the frames of the last second into the upper left corner.</summary>
public sealed class FPSManager : Component
{
    static readonly GuiStyle style = new() { Color = new Color(1, 0, 0), FontSize = 40 };
    static FPSManager? m_test;

    long frameCount, windowStartMs;
    string text = "fps:0";

    public static long TickToMilliSec(long ticks) => ticks / TimeSpan.TicksPerMillisecond;

    protected override void OnEnable()
    {
        if (m_test == null) m_test = this;
        else if (!ReferenceEquals(m_test, this)) SceneObject.Destroy(Object);
    }

    protected override void OnStart() => Object.SurviveSceneLoads();

    protected override void OnUpdate()
    {
        frameCount++;
        long now = TickToMilliSec(TimeSpan.FromSeconds(Time.Real).Ticks);
        if (windowStartMs == 0) windowStartMs = now;
        long elapsed = now - windowStartMs;
        if (elapsed < 1000) return;
        text = $"fps:{(long)(frameCount / (elapsed / 1000f))}";
        frameCount = 0;
        windowStartMs = now;
    }

    protected override void OnGui() => Gui.Label(new GuiArea(0, 0, 400, 400), text, style);
}
