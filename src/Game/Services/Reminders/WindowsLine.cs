namespace Fivelane.Game;

/// <summary>Arguments as one line, as Windows wants them.</summary>
static class WindowsLine
{
    /// <summary>Paths and addresses hold no quotes there; only a \ at the very end would take the quote along.</summary>
    public static string Of(IEnumerable<string> arguments) =>
        string.Join(' ', arguments.Select(static a => a.EndsWith('\\') ? $"\"{a}\\\"" : $"\"{a}\""));
}
