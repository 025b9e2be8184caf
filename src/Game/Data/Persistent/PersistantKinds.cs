/*
 * Ties four kinds of single value to the preferences, with one class for each type. Each hands its
 * base the pair of calls that read and write that type under the value's key, and text and
 * fractions also bring their own test for whether two values are the same. A truth value has no
 * call of its own here and travels as an int.
 */
namespace Fivelane.Game;

/// <summary>No text and an empty one are the same.</summary>
public class PersistantString(string key, string name = "", string owner = "", string? initial = null)
    : PersistantTyped<string?>(key, name, owner, initial)
{
    /// <summary>
    /// Null is turned into an empty text on both sides first, so null matches "", but " " doesn't.
    /// </summary>
    protected override bool Matches(string? a, string? b) => (a ?? "") == (b ?? "");
    protected override string Read() => PrefsGate.GetString(Key);
    protected override void Write(string? value) => PrefsGate.SetString(Key, value);
}

/// <summary>-1 unless told otherwise.</summary>
public sealed class PersistantInt(string key, string name = "", string owner = "", int initial = -1)
    : PersistantNumeric<int>(key, name, owner, initial)
{
    protected override int Read() => PrefsGate.GetInt(Key);
    protected override void Write(int value) => PrefsGate.SetInt(Key, value);
}

/// <summary>-1 unless told otherwise. A change within rounding is none.</summary>
public sealed class PersistantFloat(string key, string name = "", string owner = "", float initial = -1)
    : PersistantNumeric<float>(key, name, owner, initial)
{
    /// <summary>Without its fraction.</summary>
    public int AsInt() => (int)Get();

    protected override bool Matches(float a, float b) => Motion.Approximately(a, b);
    protected override float Read() => PrefsGate.GetFloat(Key);
    protected override void Write(float value) => PrefsGate.SetFloat(Key, value);
}

/// <summary>Stored as 1 or 0; false unless told otherwise.</summary>
public sealed class PersistantBool(string key, string name = "", string owner = "", bool initial = false)
    : PersistantTyped<bool>(key, name, owner, initial)
{
    public float AsFloat() => Get() ? 1 : 0;

    /// <summary>
    /// Only a stored 1 is true; another number, such as 2 or -1, reads as false.
    /// </summary>
    protected override bool Read() => PrefsGate.GetInt(Key) == 1;
    protected override void Write(bool value) => PrefsGate.SetInt(Key, value ? 1 : 0);
}
