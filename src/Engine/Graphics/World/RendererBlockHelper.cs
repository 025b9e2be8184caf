namespace Fivelane.Engine;

/// <summary>Values of a material for one renderer alone; whoever shares the material doesn't notice.</summary>
public static class RendererBlockHelper
{
    public static void SetFloat(this Renderer renderer, string name, float value) => renderer.Block[name] = new Vector4(value, 0, 0, 0);
    public static void SetColor(this Renderer renderer, string name, Color value) => renderer.Block[name] = value.ToVector4();

    /// <summary>The value that all share, whatever was set for this renderer.</summary>
    public static float GetFloat(this Renderer renderer, string name) => renderer.SharedMaterial?.GetFloat(name) ?? 0;

    /// <inheritdoc cref="GetFloat"/>
    public static Color GetColor(this Renderer renderer, string name) => renderer.SharedMaterial?.GetColor(name) ?? Color.White;
}
