namespace Fivelane.Engine;

/// <summary>A text or a run of bytes from the package.</summary>
public sealed class DataAsset(string name, byte[] bytes) : EngineObject
{
    public override string Name { get; set; } = name;
    public byte[] Bytes { get; } = bytes;

    /// <summary>UTF-8; a mark at the start is no part of the text.</summary>
    public string Text => System.Text.Encoding.UTF8.GetString(Bytes.AsSpan().StartsWith("\uFEFF"u8) ? Bytes.AsSpan(3) : Bytes);
}
