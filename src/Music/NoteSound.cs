namespace Fivelane.Music;

/// <summary>The samples of one note; a note in the middle has no right side of its own.</summary>
sealed record NoteSound(Memory<float> Left, Memory<float> OwnRight)
{
    public bool IsMono => OwnRight.IsEmpty;
    public Memory<float> Right => IsMono ? Left : OwnRight;
    public int Length => Left.Length;
}

/// <summary>Memory for notes that is kept from one track to the next: fresh memory can cost more time than the sounds in it.</summary>
sealed class SoundMemory
{
    const int BlockLength = 1 << 22;
    readonly List<float[]> blocks = [];
    int block = -1, used = BlockLength;
    float[] borrowed = [];

    /// <summary>Memory until the next time somebody borrows.</summary>
    public Span<float> Borrow(int length)
    {
        if (borrowed.Length < length) borrowed = new float[length];
        return borrowed.AsSpan(0, length);
    }

    public void Reset() => (block, used) = (-1, BlockLength);

    public Memory<float> Take(int length)
    {
        if (used + length > BlockLength) (block, used) = (block + 1, 0);
        if (block >= blocks.Count) blocks.Add(new float[BlockLength]);
        var piece = blocks[block].AsMemory(used, length);
        used += length;
        piece.Span.Clear();
        return piece;
    }
}
