using System.Buffers;
using System.Runtime.InteropServices;

namespace Fivelane.Music;

/// <summary>The samples of one note; a note in the middle has no right side of its own.</summary>
sealed record NoteSound(Memory<float> Left, Memory<float> OwnRight)
{
    public bool IsMono => OwnRight.IsEmpty;
    public Memory<float> Right => IsMono ? Left : OwnRight;
    public int Length => Left.Length;
}

/// <summary>
/// Memory for the notes of a track, several times the track's own size. It is the system's and goes back there when the track is done;
/// the collector would keep it and halt the game for it.
/// </summary>
sealed class SoundMemory
{
    const int BlockLength = 1 << 20;
    readonly List<Block> blocks = [];
    int used;
    float[] borrowed = [];

    /// <summary>Memory until the next time somebody borrows.</summary>
    public Span<float> Borrow(int length)
    {
        if (borrowed.Length < length) borrowed = new float[length];
        return borrowed.AsSpan(0, length);
    }

    /// <summary>Silence of some length.</summary>
    public Memory<float> Take(int length)
    {
        if (blocks.Count == 0 || used + length > blocks[^1].Memory.Length)
        {
            blocks.Add(new Block(Math.Max(length, BlockLength)));
            used = 0;
        }
        used += length;
        return blocks[^1].Memory.Slice(used - length, length);
    }

    /// <summary>Gives all of it back; nobody may hear the notes any more.</summary>
    public void Release()
    {
        foreach (IDisposable block in blocks) block.Dispose();
        blocks.Clear();
        borrowed = [];
    }

    sealed unsafe class Block(int length) : MemoryManager<float>
    {
        float* start = (float*)NativeMemory.AllocZeroed((nuint)length, sizeof(float));

        ~Block() => Dispose(false);

        public override Memory<float> Memory => CreateMemory(length);
        public override Span<float> GetSpan() => new(start, length);
        public override MemoryHandle Pin(int index = 0) => new(start + index);
        public override void Unpin() { }

        protected override void Dispose(bool disposing)
        {
            NativeMemory.Free(start);
            start = null;
            if (disposing) GC.SuppressFinalize(this);
        }
    }
}
