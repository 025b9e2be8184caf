/*
 * Whole numbers whose edits in the preferences are noticed by the base class, which these classes
 * give the int calls and the bounds.
 */
namespace Fivelane.Game;

/// <summary>-1 unless told otherwise.</summary>
public class PersistantSecuredInt(string key, string name = "", string owner = "", int initial = -1)
    : PersistantSecuredValue<int>(key, name, owner, initial)
{
    protected override int Read() => PrefsGate.GetInt(Key);
    protected override void Write(int value) => PrefsGate.SetInt(Key, value);
    /// <summary>
    /// The number vouches for itself, so if 500 is found where 120 was written, Get keeps 120.
    /// </summary>
    protected override int Encode(int value) => value;
    protected override int Decode(int encoded) => encoded;
}

/// <summary>Held within bounds; the lower one unless told otherwise.</summary>
public class PersistantSecuredRangedInt(string key, int minimum, int maximum, string name = "", string owner = "", int? initial = null)
    : PersistantSecuredInt(key, name, owner, initial ?? minimum)
{
    /// <summary>
    /// Applied before the old and new values are compared: at a maximum of 100, an increment gives
    /// 101, becomes 100 again and stores nothing.
    /// </summary>
    protected override int Limit(int value) => Math.Clamp(value, minimum, maximum);
}

public sealed class PersistantSecuredPercent(string key, string name = "", string owner = "", int initial = 0)
    : PersistantSecuredRangedInt(key, 0, 100, name, owner, initial);
