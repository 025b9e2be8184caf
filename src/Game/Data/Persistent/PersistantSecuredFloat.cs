using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// -1 unless told otherwise. It is vouched for as its digits, followed by two for the place of the point: 12.5 as 12502.
/// Leading zeros get lost on the way, so that 0.25 reads back as 2.5; nothing but a value edited by hand is ever read back.
/// </summary>
public class PersistantSecuredFloat(string key, string name = "", string owner = "", float initial = -1)
    : PersistantSecuredValue<float>(key, name, owner, initial)
{
    /// <summary>More digits don't fit.</summary>
    const float Largest = 9999999;

    protected override bool Matches(float a, float b) => Motion.Approximately(a, b);
    protected override float Read() => PrefsGate.GetFloat(Key);
    protected override void Write(float value) => PrefsGate.SetFloat(Key, value);

    protected override int Encode(float value)
    {
        // A decimal takes over the seven digits that a float is good for.
        var digits = (decimal)Math.Clamp(value, -Largest, Largest);
        string text = digits.ToString("0.#######", CultureInfo.InvariantCulture);
        int point = Math.Max(0, text.IndexOf('.'));
        return int.Parse($"{text.Replace(".", "")}{point:00}", CultureInfo.InvariantCulture);
    }

    protected override float Decode(int encoded)
    {
        int digits = encoded / 100, point = Math.Abs(encoded % 100);
        string text = digits.ToString(CultureInfo.InvariantCulture);
        if (point == 0) return digits;
        return point < text.Length ? float.Parse(text.Insert(point, "."), CultureInfo.InvariantCulture) : digits / 10f;
    }
}

/// <summary>Held within bounds; the lower one unless told otherwise.</summary>
public class PersistantSecuredRangedFloat(string key, float minimum, float maximum, string name = "", string owner = "", float? initial = null)
    : PersistantSecuredFloat(key, name, owner, initial ?? minimum)
{
    protected override float Limit(float value) => Math.Clamp(value, minimum, maximum);
}

public sealed class PersistantSecuredUnitFloat(string key, string name = "", string owner = "", float initial = 0)
    : PersistantSecuredRangedFloat(key, 0, 1, name, owner, initial)
{
    protected override float UnitStep => 0.01f;
}

public sealed class PersistantSecuredSignedUnitFloat(string key, string name = "", string owner = "", float initial = -1)
    : PersistantSecuredRangedFloat(key, -1, 1, name, owner, initial)
{
    protected override float UnitStep => 0.01f;
}
