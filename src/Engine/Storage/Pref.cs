using System.Globalization;

namespace Fivelane.Engine;

enum PrefKind { Text, Whole, Real }

/// <summary>One stored value. It keeps its memory when it changes, as a run stores something every few seconds.</summary>
sealed class Pref
{
    const int LeastRoom = 8;

    char[] letters = [];
    int length;
    string? text;

    public PrefKind Kind { get; private set; }
    public int Whole { get; private set; }
    public float Real { get; private set; }
    public string Text => text ??= new string(letters, 0, length);

    /// <summary>All of these answer whether that changed anything.</summary>
    public bool Set(int value)
    {
        if (Kind == PrefKind.Whole && Whole == value) return false;
        (Kind, Whole) = (PrefKind.Whole, value);
        return true;
    }

    public bool Set(float value)
    {
        if (Kind == PrefKind.Real && Real.Equals(value)) return false;
        (Kind, Real) = (PrefKind.Real, value);
        return true;
    }

    public bool Set(ReadOnlySpan<char> value)
    {
        if (Kind == PrefKind.Text && value.SequenceEqual(letters.AsSpan(0, length))) return false;
        if (letters.Length < value.Length) letters = new char[Math.Max(LeastRoom, value.Length)];
        value.CopyTo(letters);
        (Kind, length, text) = (PrefKind.Text, value.Length, null);
        return true;
    }

    /// <summary>The value as it stands in the file; numbers go into the given room.</summary>
    public ReadOnlySpan<char> Write(Span<char> room)
    {
        int written = 0;
        if (Kind == PrefKind.Text) return letters.AsSpan(0, length);
        if (Kind == PrefKind.Whole) Whole.TryFormat(room, out written, default, CultureInfo.InvariantCulture);
        else Real.TryFormat(room, out written, default, CultureInfo.InvariantCulture);
        return room[..written];
    }
}
