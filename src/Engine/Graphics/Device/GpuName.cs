using System.Collections.Concurrent;
using Raylib_cs;

namespace Fivelane.Engine;

enum GpuKind { Texture, Buffer, VertexArray }

/// <summary>
/// Something that lives on the graphics card. When the last C# reference goes, its name is queued, and the main thread frees
/// it at the end of a frame: the collector's thread must not call the driver.
/// </summary>
class GpuName(GpuKind kind, uint id)
{
    static readonly ConcurrentQueue<(GpuKind Kind, uint Id)> dropped = new();

    public uint Id => id;

    ~GpuName() => dropped.Enqueue((kind, id));

    public void Free()
    {
        GC.SuppressFinalize(this);
        dropped.Enqueue((kind, id));
    }

    public static void FreeDropped()
    {
        while (dropped.TryDequeue(out var d))
            switch (d.Kind)
            {
                case GpuKind.Texture: Rlgl.UnloadTexture(d.Id); break;
                case GpuKind.Buffer: Rlgl.UnloadVertexBuffer(d.Id); break;
                case GpuKind.VertexArray: Rlgl.UnloadVertexArray(d.Id); break;
            }
    }
}
