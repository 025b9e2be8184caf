/*
 * Draws the picture through a colour-shifting shader and adds a random shift that fades after
 * AddJitter. AddJitter only stores a direction and a time; Apply counts the time down and passes
 * the shifted offsets to the material. The public offsets themselves stay unchanged.
 */
namespace Fivelane.Game;

/// <summary>Draws the picture's colours a little beside each other, with a jolt on demand.</summary>
public sealed class ColorOffset : ShaderEffect
{
    const float JitterDuration = 0.75f, JitterAmount = 0.05f;

    public float VertOffset = 0.05f, HorizOffset = 0.05f, ColorDistance = 0.01f;

    /// <summary>At 0 the picture stays as it is.</summary>
    public float Intensity = 0.5f;

    float jitterTimeLeft;
    Vector2 jitterDirection;

    public ColorOffset() => Shader = "Color Offset";

    public void AddJitter()
    {
        jitterTimeLeft = JitterDuration;
        var (sin, cos) = MathF.SinCos(RandomSource.Ornaments.NextUnit() * MathF.Tau);
        // The square root spreads the points evenly over the circle's area; without it they would
        // crowd the centre.
        jitterDirection = new Vector2(cos, sin) * MathF.Sqrt(RandomSource.Ornaments.NextUnit()); // anywhere in the unit circle
    }

    protected override void Apply(Picture source, Picture destination)
    {
        // A jolt under way is not counted down here, so it waits until Intensity leaves zero.
        if (Motion.Approximately(Intensity, 0))
        {
            Copy(source, destination);
            return;
        }
        var jitter = Vector2.Zero;
        if (jitterTimeLeft > 0)
        {
            jitterTimeLeft = MathF.Max(0, jitterTimeLeft - Time.Delta);
            jitter = jitterDirection * (JitterAmount * Easing.Power(jitterTimeLeft / JitterDuration, 3));
        }
        Material.SetFloat("_VertOffset", VertOffset + jitter.X);
        Material.SetFloat("_HoriOffset", HorizOffset + jitter.Y);
        Material.SetFloat("_ColorDistance", ColorDistance);
        Material.SetFloat("_BlendEffect", Intensity);
        Draw(source, destination, Material);
    }
}
