namespace Fivelane.Engine;

/// <summary>Draws a frame through the device in use.</summary>
public static class Graphics
{
    internal static void DrawFrame() { }
    internal static void Present() { }
}
