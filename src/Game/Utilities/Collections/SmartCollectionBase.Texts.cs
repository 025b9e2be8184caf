/*
 * Turns a collection into display text and words the messages for failed accesses. Describe first
 * asks TryDescribeEmpty whether there is anything to list, then joins the items through ItemText,
 * by slot or by position as MapIndex translates it. The ErrorString overloads end in one private
 * method that builds the message and leaves logging it to the caller.
 */
using System.Text;

namespace Fivelane.Game;

public abstract partial class SmartCollectionBase<T>
{
    public override string ToString() => ToString(null);

    /// <summary>The format is for subclasses; items are written in their own form.</summary>
    public virtual string ToString(string? format) => Describe(format, true);

    /// <summary>All items, either as they are stored or as the positions show them.</summary>
    protected string Describe(string? format, bool raw)
    {
        if (!TryDescribeEmpty(out string? text)) return text!;
        var line = new StringBuilder(ItemText(0, raw));
        // Raw stops at the stored slots, so free ones at the end of the array stay out; otherwise
        // the overridable Count sets the number of positions.
        int count = raw ? StoredCount : Count;
        for (int i = 1; i < count; i++) line.Append(", ").Append(ItemText(i, raw));
        return line.ToString();
    }

    /// <summary>"Null" or "Empty" and false when there is nothing to show.</summary>
    protected bool TryDescribeEmpty(out string? text)
    {
        // The null test has to come first, since a missing array also counts as empty. A new list
        // gives "Null"; reading any index allocates its array, and from then on it gives "Empty".
        text = IsNull ? "Null" : IsEmpty ? "Empty" : null;
        return text is null;
    }

    string ItemText(int index, bool raw)
    {
        // Changes only the local copy of the index, so the caller's loop goes on undisturbed.
        if (!raw) MapIndex(ref index, false);
        return ValueText.Of(items![index]);
    }

    protected string ErrorString(int index, Function function) => ErrorString(index, function, default!);
    protected string ErrorString(int index, Function function, T value) => ErrorString(index.ToString(), function, value);
    protected string ErrorString(string key, Function function) => ErrorString(key, function, default!);

    string ErrorString(string key, Function function, T value)
    {
        string action = "", suffix = "";
        switch (function)
        {
            case Function.Get or Function.GetKey:
                action = "get value from";
                break;
            case Function.Set or Function.SetKey:
                action = $"set value of {ValueText.Of(value)} for";
                suffix = $".  Returning default {ErrorStrings.TypeName<T>()} value of {ValueText.Of<T>(default!)}";
                break;
            case Function.Insert:
                action = $"insert new value of {ValueText.Of(value)} into";
                break;
            default:
                Log.Message($"{Code}: Internal logic error: recieved unhandled Operation case of {function} - "
                    + $"please extend the switch statement in {DisplayName}.ErrorString to include a {Code}-case");
                break;
        }
        // Count and StoredCount both appear because a subclass may override Count.
        string target = function is Function.GetKey or Function.SetKey
            ? $"unound key: {key}"
            : $"invalid index: {key} (outside of current index range 0 to {Count} ({StoredCount}){suffix}";
        return $"{Code}: attempt to {action} {DisplayName} using the {target}";
    }
}
