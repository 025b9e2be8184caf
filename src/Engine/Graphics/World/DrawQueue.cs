using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>
/// Collects the pieces of a picture, sorts them, and hands them to the device in as few runs as possible. All of its memory is
/// kept from frame to frame.
/// </summary>
sealed class DrawQueue
{
    record struct Piece(Mesh Mesh, Material Material, IReadOnlyDictionary<string, Vector4>? Overrides, Instance Instance, bool IsMirrored);

    /// <summary>More than a frame of the fullest worlds has; beyond it the lists grow.</summary>
    const int UsualPieces = 2048;

    Piece[] pieces = new Piece[UsualPieces];
    ulong[] keys = new ulong[UsualPieces];
    int[] order = new int[UsualPieces];
    Instance[] instances = new Instance[UsualPieces];
    readonly List<DrawRun> runs = [];
    int count;

    public void Add(Mesh mesh, Material material, IReadOnlyDictionary<string, Vector4>? overrides, in Instance instance, float distance)
    {
        var paint = MaterialPaint.Of(material);
        if (paint.Stage == DrawStage.Image) return;
        bool mirrored = instance.IsMirrored;
        ulong near = Steps(distance, 32, 13);
        // See-through things need the right order; all others few changes, and near ones first.
        ulong rest = paint.Stage == DrawStage.Air
            ? ~Steps(distance, 1024, 19) << 28 & (1ul << 47) - 1 | Low(paint.Serial, 14) << 14 | Low(mesh.Serial, 14)
            : Low(paint.Shader.Order, 6) << 42 | Low(paint.Serial, 14) << 28 | Low(mesh.Serial, 14) << 14 | (mirrored ? 1ul : 0) << 13 | near;
        Add(new Piece(mesh, material, overrides, instance, mirrored), paint, rest);
    }

    /// <summary>Sprites of one material go together; among themselves the farthest come first.</summary>
    public void AddSprite(Material material, bool onFloor, in Instance instance, float distance)
    {
        var paint = MaterialPaint.Of(material);
        if (!paint.MustSuit(material, SurfaceProgram.Sprite)) return;
        Add(new Piece(Mesh.Square, material, null, instance, false), paint,
            1ul << 47 | Low(paint.Serial, 14) << 28 | ~Steps(distance, 1024, 19) & (1ul << 19) - 1, onFloor ? DrawStage.Floor : DrawStage.Air);
    }

    /// <summary>Draws everything collected and forgets it.</summary>
    public void Flush(IGraphicsDevice device, in Eye eye)
    {
        keys.AsSpan(0, count).Sort(order.AsSpan(0, count));
        if (instances.Length < count) instances = new Instance[pieces.Length];
        for (int i = 0; i < count; i++)
        {
            ref var p = ref pieces[order[i]];
            instances[i] = p.Instance;
            var all = CollectionsMarshal.AsSpan(runs);
            if (all.Length > 0 && p.Overrides is null && all[^1] is { Overrides: null } last && ReferenceEquals(last.Mesh, p.Mesh)
                && ReferenceEquals(last.Material, p.Material) && last.IsMirrored == p.IsMirrored && StageOf(keys[i]) == StageOf(keys[i - 1]))
                all[^1].Count++;
            else runs.Add(new DrawRun(p.Mesh, p.Material, p.Overrides, StageOf(keys[i]), p.IsMirrored, i, 1));
        }
        device.DrawMeshes(eye, CollectionsMarshal.AsSpan(runs), instances.AsSpan(0, count));
        runs.Clear();
        pieces.AsSpan(0, count).Clear();
        count = 0;
    }

    void Add(in Piece piece, MaterialPaint paint, ulong rest, DrawStage? stage = null)
    {
        if (count == pieces.Length)
        {
            Array.Resize(ref pieces, count * 2);
            Array.Resize(ref keys, count * 2);
            Array.Resize(ref order, count * 2);
        }
        pieces[count] = piece;
        keys[count] = (ulong)(stage ?? paint.Stage) << 61 | (ulong)Math.Clamp(piece.Material.RenderQueue, 0, 8191) << 48 | rest;
        order[count] = count;
        count++;
    }

    static DrawStage StageOf(ulong key) => (DrawStage)(key >> 61);
    static ulong Low(int number, int bits) => (ulong)number & (1ul << bits) - 1;
    static ulong Steps(float distance, float scale, int bits) => (ulong)Math.Clamp(distance * scale, 0, (1 << bits) - 1);
}
