namespace Fivelane.Game;

/// <summary>Remembers the last whole numbers.</summary>
public sealed class IntBuffer(int length) : SampleBuffer<int>(length)
{
    public bool Contains(int value) => Held.Contains(value);

    /// <summary>All slots, the free ones too.</summary>
    public override string ToString() => $"IntBuffer: [{(IsEmpty ? "empty" : ValueText.Join(Slots.ToArray()))}]";
}
