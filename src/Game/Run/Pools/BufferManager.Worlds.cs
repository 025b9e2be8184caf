namespace Fivelane.Game;

// The pools that belong to one world come and go with it.
public sealed partial class BufferManager
{
    /// <summary>Brings in the pools of the present world.</summary>
    public static void mergeBuffers() { }

    /// <summary>Releases them.</summary>
    public static void splitBuffers() { }
}
