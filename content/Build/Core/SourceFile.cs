using System.Security.Cryptography;

namespace Fivelane.Content;

/// <summary>An authored file, read when first asked for.</summary>
public sealed class SourceFile(string path, string fullPath)
{
    byte[]? bytes;
    string? text, hash;

    /// <summary>From the project's root, with slashes.</summary>
    public string Path { get; } = path;
    public string FullPath { get; } = fullPath;

    /// <summary>File name without folder and ending.</summary>
    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);

    public byte[] Bytes => bytes ??= File.ReadAllBytes(FullPath);
    public string Text => text ??= File.ReadAllText(FullPath);

    /// <summary>Lines without their ends; line numbers in faults count from 1.</summary>
    public string[] Lines => Text.ReplaceLineEndings("\n").Split('\n');

    /// <summary>To be thrown, or handed to <see cref="Output.Report"/> when the search for mistakes should go on.</summary>
    public ContentFault Fault(int line, string message) => new(FullPath, line, message);

    internal string Hash => hash ??= Convert.ToHexString(SHA256.HashData(Bytes));
}
