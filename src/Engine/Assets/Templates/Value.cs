using System.Text;

namespace Fivelane.Engine;

/// <summary>A value as it stands in a tree text: a word, a quoted text, a list in brackets, or members in braces.</summary>
abstract record Value
{
    public sealed record Word(string Text) : Value;
    public sealed record List(Value[] Items) : Value;
    public sealed record Members((string Name, Value Value)[] Items) : Value;
}

/// <summary>Reads the words and values of one line.</summary>
ref struct ValueReader(string line)
{
    readonly string line = line;
    int at;

    public bool AtEnd
    {
        get
        {
            while (at < line.Length && line[at] == ' ') at++;
            return at == line.Length;
        }
    }

    public bool AtQuote => !AtEnd && line[at] == '"';

    /// <summary>A word that ends at a blank, a bracket or an equals sign.</summary>
    public string Name()
    {
        if (AtEnd) throw new FormatException("A name is missing at the line's end");
        int start = at;
        while (at < line.Length && !IsEnd(line[at]) && line[at] != '=') at++;
        return at > start ? line[start..at] : throw new FormatException($"A name is expected where '{line[at]}' stands");
    }

    /// <summary>Steps over an equals sign if one follows at once.</summary>
    public bool TakeEquals()
    {
        if (at == line.Length || line[at] != '=') return false;
        at++;
        return true;
    }

    public Value Value()
    {
        if (AtEnd) throw new FormatException("A value is missing at the line's end");
        switch (line[at])
        {
            case '"': return new Value.Word(Quoted());
            case '[':
                at++;
                var items = new List<Value>();
                while (!Closed(']')) items.Add(Value());
                return new Value.List([.. items]);
            case '{':
                at++;
                var members = new List<(string, Value)>();
                while (!Closed('}'))
                {
                    string name = Name();
                    if (!TakeEquals()) throw new FormatException($"\"{name}\" has no value");
                    members.Add((name, Value()));
                }
                return new Value.Members([.. members]);
            default:
                int start = at;
                while (at < line.Length && !IsEnd(line[at])) at++;
                return at > start ? new Value.Word(line[start..at]) : throw new FormatException($"A value is expected where '{line[at]}' stands");
        }
    }

    public string Quoted()
    {
        var text = new StringBuilder();
        for (at++; at < line.Length; at++)
        {
            char c = line[at];
            if (c == '"')
            {
                at++;
                return text.ToString();
            }
            if (c == '\\' && at + 1 < line.Length)
                c = line[++at] switch { 'n' => '\n', 't' => '\t', 'r' => '\r', var other => other };
            text.Append(c);
        }
        throw new FormatException("A quotation mark is missing");
    }

    bool Closed(char bracket)
    {
        if (AtEnd) throw new FormatException($"'{bracket}' is missing");
        if (line[at] != bracket) return false;
        at++;
        return true;
    }

    static bool IsEnd(char c) => c is ' ' or '"' or '[' or ']' or '{' or '}';
}

static class ValueText
{
    /// <summary>The text as a word where that reads back the same, else in quotes.</summary>
    public static string Write(string text, bool mayBeWord = true)
    {
        if (mayBeWord && text.Length > 0 && text != "null" && !text.AsSpan().ContainsAny(" \"[]{}=\\\n\r\t")) return text;
        return '"' + text.Replace("\\", "\\\\").Replace("\"", "\\\"").Replace("\n", "\\n").Replace("\r", "\\r").Replace("\t", "\\t") + '"';
    }
}
