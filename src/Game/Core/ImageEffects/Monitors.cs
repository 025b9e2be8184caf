namespace Fivelane.Game;

/// <summary>Shows the world as on an old screen with one colour.</summary>
public abstract class MonitorEffect : ShaderEffect
{
    public float GreenIntensity = 0.5f, BackgroundIntensity = 0.5f;

    /// <summary>How much of it is mixed in; at 0 it costs a copy.</summary>
    public float EffectIntensity = 1;

    protected MonitorEffect() => Shader = "Monitor";

    protected override void Apply(Picture source, Picture destination)
    {
        if (Motion.Approximately(EffectIntensity, 0))
        {
            Copy(source, destination);
            return;
        }
        Tune(Material);
        Draw(source, destination, Material);
    }

    protected virtual void Tune(Material material)
    {
        material.SetFloat("_GreenIntensity", GreenIntensity);
        material.SetFloat("_BackgroundIntensity", BackgroundIntensity);
        material.SetFloat("_EffectIntensity", EffectIntensity);
    }
}

public sealed class GreenMonitor : MonitorEffect;

public sealed class ColorMonitor : MonitorEffect
{
    public Color m_color = new(0, 1, 0);

    protected override void Tune(Material material)
    {
        base.Tune(material);
        material.SetColor("_MainColor", m_color);
    }
}
