namespace Fivelane.Journeys;

/// <summary>Draws nothing while nobody looks. Letters and sprites are painted all the same: only the window's device keeps them for later pictures.</summary>
sealed class ClosedEyes(IGraphicsDevice window) : NullDevice, IGraphicsDevice
{
    void IGraphicsDevice.Paint(Texture texture, int left, int top, int width, ReadOnlySpan<byte> pixels) =>
        window.Paint(texture, left, top, width, pixels);

    void IGraphicsDevice.Release(Texture texture) => window.Release(texture);
}
