namespace Fivelane.Engine;

/// <summary>
/// Changes the whole picture of the camera it sits on. Effects run in the order of the camera's components; switched off they
/// cost nothing.
/// </summary>
public abstract class ImageEffect : Component
{
    /// <summary>Makes the destination out of the source, by <see cref="Copy"/> or <see cref="Draw"/>.</summary>
    protected internal abstract void Apply(Picture source, Picture destination);

    protected static void Copy(Picture source, Picture destination) => Graphics.Device.DrawPicture(source, destination, null);

    protected static void Draw(Picture source, Picture destination, Material through) => Graphics.Device.DrawPicture(source, destination, through);
}

/// <summary>An effect with a shader of its own. It switches itself off at the start when the shader is missing.</summary>
public abstract class ShaderEffect : ImageEffect
{
    public string Shader = "";

    /// <summary>Made from the shader at the first use.</summary>
    protected Material Material => field ??= new Material(Shader, Name);

    protected internal override void OnStart()
    {
        if (!SurfaceShader.Exists(Shader)) Enabled = false;
    }
}
