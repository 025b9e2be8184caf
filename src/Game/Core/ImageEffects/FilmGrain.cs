/*
 * Hands a strength and a running moment to its shader, then draws the source through it.
 */
namespace Fivelane.Game;

/// <summary>Shows the world as an old film does.</summary>
public sealed class FilmGrain : ShaderEffect
{
    public float Intensity = 1;

    public FilmGrain() => Shader = "Film Grain";

    protected override void Apply(Picture source, Picture destination)
    {
        Material.SetFloat("_Intensity", Intensity);
        // Wrapped before the cast, so 250.5 becomes 50.5 and the float keeps its fine fractions in
        // a long game.
        Material.SetFloat("_Moment", (float)(Time.Game % 100));
        Draw(source, destination, Material);
    }
}
