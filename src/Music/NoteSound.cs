using System.Buffers;
using System.Runtime.InteropServices;

namespace Fivelane.Music;

/// <summary>The samples of one note; a note in the middle has no right side of its own.</summary>
sealed record NoteSound(Memory<float> Left, Memory<float> OwnRight)
{
    public bool IsMono => OwnRight.IsEmpty;
    public Memory<float> Right => IsMono ? Left : OwnRight;
    public int Length => Left.Length;

    /// <summary>The place in the track from which on nobody hears it any more, unless it is played again.</summary>
    public int Until { get; set; } = int.MinValue;

    /// <summary>Its next place among the notes that are played; higher than all of them when this was the last time.</summary>
    public int Next { get; set; }
}

/// <summary>
/// Memory for the notes of a track, which may take several times the track's own size. It is the system's and goes back there; the
/// collector would keep it, and halt the game for it.
/// </summary>
sealed class SoundMemory
{
    readonly HashSet<Block> blocks = [];
    float[] borrowed = [];

    /// <summary>Samples that are taken at present.</summary>
    public int Taken { get; private set; }

    /// <summary>Memory until the next time somebody borrows.</summary>
    public Span<float> Borrow(int length)
    {
        if (borrowed.Length < length) borrowed = new float[length];
        return borrowed.AsSpan(0, length);
    }

    /// <summary>Silence of some length.</summary>
    public Memory<float> Take(int length)
    {
        var block = new Block(length);
        blocks.Add(block);
        Taken += length;
        return block.Memory;
    }

    /// <summary>Nobody may hear the note any more.</summary>
    public void GiveBack(NoteSound note)
    {
        GiveBack(note.Left);
        if (!note.IsMono) GiveBack(note.OwnRight);
    }

    /// <summary>Gives back the memory of all notes.</summary>
    public void GiveBackAll()
    {
        foreach (IDisposable block in blocks) block.Dispose();
        blocks.Clear();
        (Taken, borrowed) = (0, []);
    }

    void GiveBack(Memory<float> side)
    {
        if (!MemoryMarshal.TryGetMemoryManager<float, Block>(side, out var block)) return;
        blocks.Remove(block);
        Taken -= side.Length;
        ((IDisposable)block).Dispose();
    }

    sealed unsafe class Block(int length) : MemoryManager<float>
    {
        float* start = (float*)NativeMemory.AllocZeroed((nuint)length, sizeof(float));

        public override Memory<float> Memory => CreateMemory(length);
        public override Span<float> GetSpan() => new(start, length);
        public override MemoryHandle Pin(int index = 0) => new(start + index);
        public override void Unpin() { }

        protected override void Dispose(bool disposing)
        {
            NativeMemory.Free(start);
            start = null;
        }
    }
}
