/*
 * Draws coloured lines over the source through a shader and moves them on with each Apply, or only
 * copies when their blend is about zero.
 */
namespace Fivelane.Game;

/// <summary>Lines that wander over the picture.</summary>
public sealed class ScanLines : ShaderEffect
{
    public Color LineColor = Color.White;
    public float LineBlend = 0.2f, VerticalSpeed = 0.1f, VertLineFreq = 1000;

    float offset;

    public ScanLines() => Shader = "Scan Lines";

    protected override void Apply(Picture source, Picture destination)
    {
        if (Motion.Approximately(LineBlend, 0))
        {
            Copy(source, destination);
            return;
        }
        // Summed up step by step, so a change of VerticalSpeed alters the pace without a jump;
        // half a second at 0.1 adds 0.05. While the blend is about zero the offset stands still.
        offset += Time.Delta * VerticalSpeed;
        Material.SetColor("_LineColor", LineColor);
        Material.SetFloat("_LineBlend", LineBlend);
        Material.SetFloat("_LineVertFreq", VertLineFreq);
        Material.SetFloat("_VerticalOffset", offset);
        Draw(source, destination, Material);
    }
}
