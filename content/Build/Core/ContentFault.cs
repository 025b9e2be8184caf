namespace Fivelane.Content;

/// <summary>A mistake in a source, said the way build tools say it, so that editors lead to the line.</summary>
public sealed class ContentFault(string file, int line, string message) : Exception(message)
{
    public override string ToString() => $"{file}({Math.Max(1, line)}): error CONTENT: {Message}";
}
