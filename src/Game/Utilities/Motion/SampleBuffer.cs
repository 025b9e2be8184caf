namespace Fivelane.Game;

public enum ReadingKind { Minimum, Maximum, Smallest, Largest, Average }

/// <summary>The last samples of a value, oldest first. Before the first one every reading is -1.</summary>
public abstract class SampleBuffer<T> where T : struct, INumber<T>
{
    T[] samples;

    protected SampleBuffer(int length) => Resize(length);

    public int Length => samples.Length;
    public int Count { get; private set; }
    public bool IsEmpty => Count == 0;
    protected bool IsFull => Count == Length;
    protected int LastIndex => Count - 1;

    protected ReadOnlySpan<T> Held => samples.AsSpan(0, Count);
    protected ReadOnlySpan<T> Slots => samples;

    public void Reset() => Count = 0;

    /// <summary>Starts again with another length.</summary>
    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(samples))]
    public void Resize(int length)
    {
        if (length < 1)
        {
            Log.Message($"MTUT: CTBF: ERROR: attempt to create a buffer of length {length} - overriding to length of 1");
            length = 1;
        }
        samples = new T[length];
        Reset();
    }

    /// <summary>A full buffer drops its oldest sample.</summary>
    public void Add(T value)
    {
        if (IsFull) Array.Copy(samples, 1, samples, 0, Length - 1);
        else Count++;
        samples[LastIndex] = value;
    }

    public T Minimum => Read(ReadingKind.Minimum);
    public T Maximum => Read(ReadingKind.Maximum);
    /// <summary>The magnitude nearest to 0.</summary>
    public T Smallest => Read(ReadingKind.Smallest);
    /// <summary>The magnitude farthest from 0.</summary>
    public T Largest => Read(ReadingKind.Largest);
    public T Latest => IsEmpty ? -T.One : samples[LastIndex];

    public float Average => IsEmpty ? -1 : float.CreateTruncating(Sum()) / Count;

    public T Read(ReadingKind kind)
    {
        if (IsEmpty) return -T.One;
        if (kind == ReadingKind.Average) return Sum() / T.CreateTruncating(Count);
        var result = samples[0];
        if (Count == 1) return result; // a single sample keeps its sign
        bool magnitude = kind is ReadingKind.Smallest or ReadingKind.Largest, lowest = kind is ReadingKind.Minimum or ReadingKind.Smallest;
        if (magnitude) result = MathUtils.Abs(result);
        foreach (var sample in Held)
        {
            var v = magnitude ? MathUtils.Abs(sample) : sample;
            if (lowest ? v < result : v > result) result = v;
        }
        return result;
    }

    public T AddAndRead(T value, ReadingKind kind)
    {
        Add(value);
        return Read(kind);
    }

    T Sum()
    {
        var sum = T.Zero;
        foreach (var sample in Held) sum += sample;
        return sum;
    }
}
