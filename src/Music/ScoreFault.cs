namespace Fivelane.Music;

/// <summary>A mistake in a music text.</summary>
/// <param name="file">name of the text, without ending</param>
public sealed class ScoreFault(string file, int line, string what) : FormatException($"{file}, line {line}: {what}")
{
    public string File { get; } = file;
    public int Line { get; } = line;
    public string What { get; } = what;
}
