using System.Runtime.CompilerServices;

namespace Fivelane.Game;

/// <summary>The text of a diagnostic line, put together only while the log is on: the compiler makes one of every $"…" given to it.</summary>
[InterpolatedStringHandler]
public ref struct LogText
{
    DefaultInterpolatedStringHandler text;

    public LogText(int letters, int values, out bool isWanted)
    {
        isWanted = IsWanted = Log.Enabled;
        if (isWanted) text = new DefaultInterpolatedStringHandler(letters, values);
    }

    public bool IsWanted { get; }

    public void AppendLiteral(string part) => text.AppendLiteral(part);
    public void AppendFormatted<T>(T value) => text.AppendFormatted(value);
    public void AppendFormatted<T>(T value, string? format) => text.AppendFormatted(value, format);

    public void AppendFormatted(object? value) => text.AppendFormatted(value);

    public string Take() => text.ToStringAndClear();
}
