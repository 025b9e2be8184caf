namespace Fivelane.Engine;

/// <summary>Draws the screens above the world, panel by panel.</summary>
static class UiPainter
{
    public static void Draw(IGraphicsDevice device) { }
}
