namespace Fivelane.Game;

/// <summary>Smooths a value over its last samples: frame times, touch positions, camera offsets.</summary>
public sealed class FloatBuffer(int length) : SampleBuffer<float>(length)
{
    /// <summary>All slots, the free ones too.</summary>
    public override string ToString()
    {
        if (IsEmpty) return "Buffer: [empty]";
        var rest = ValueText.Join(Slots[1..].ToArray());
        return $"Buffer: [{Slots[0]:0.00}{(rest == "" ? "" : ", ")}{rest}]";
    }
}
