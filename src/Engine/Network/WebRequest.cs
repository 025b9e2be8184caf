using System.Text;

namespace Fivelane.Engine;

/// <summary>
/// One request to a server or for a local file. It runs by itself from the start; <see cref="IsDone"/> changes only between
/// frames, so a task waits with <c>Wait.Until(() => request.IsDone)</c>.
/// </summary>
public sealed class WebRequest
{
    byte[]? bytes;

    WebRequest(string address, byte[]? body, IReadOnlyDictionary<string, string>? headers, WebLimits? limits)
    {
        (Address, Body, Headers, Limits) = (address, body, headers, limits ?? WebLimits.Question);
        Deadline = Time.Real + Limits.Whole;
        WebPump.Start(this);
    }

    /// <summary>Gets what lies at an http, https, file or "jar:file" address.</summary>
    /// <param name="limits">those of a question without others</param>
    public static WebRequest Get(string address, IReadOnlyDictionary<string, string>? headers = null, WebLimits? limits = null) =>
        new(address, null, headers, limits);

    /// <summary>Sends the body as it is, and the headers too, also empty ones.</summary>
    public static WebRequest Post(string address, byte[] body, IReadOnlyDictionary<string, string>? headers = null, WebLimits? limits = null) =>
        new(address, body, headers, limits);

    /// <summary>As the caller gave it.</summary>
    public string Address { get; }

    /// <summary>Finished, well or not.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Why it failed; null while it runs and when all went well. A status of 400 or more is a failure.</summary>
    public string? Error { get; private set; }

    /// <summary>It failed because the server has no such thing. Where that needn't be there, all is well.</summary>
    public bool IsMissing { get; private set; }

    /// <summary>What came, also with a failure's status; empty before the end.</summary>
    public byte[] Bytes => bytes ?? [];
    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>What came as a picture; null when it is none.</summary>
    public Texture? ToTexture() => Texture.Decode(Bytes, System.IO.Path.GetFileNameWithoutExtension(Address));

    internal byte[]? Body { get; }
    internal IReadOnlyDictionary<string, string>? Headers { get; }
    internal WebLimits Limits { get; }
    internal double Deadline { get; }

    internal void Finish(WebAnswer answer) => (bytes, Error, IsMissing, IsDone) = (answer.Bytes, answer.Error, answer.IsMissing, true);
}

/// <summary>What a worker thread brings back.</summary>
readonly record struct WebAnswer(byte[]? Bytes, string? Error, bool IsMissing = false);
