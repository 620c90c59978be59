using System.Text;

namespace Tarnwick.Utils;

/// <summary>How an HTTP request ended.</summary>
/// <param name="Status">Null when no server answered.</param>
/// <param name="Failure">Why the request failed, in one line without secrets; null after a success.</param>
public sealed record WebReply(int? Status, string? Failure = null)
{
    /// <summary>Whether there was an answer that is not accepted, so that another attempt would be no better.</summary>
    public bool IsRefused { get; init; }

    /// <summary>The body of the answer, also when its status is an error.</summary>
    public byte[] Bytes { get; init; } = [];

    /// <summary>The body as a text without its byte order mark.</summary>
    public string Text => field ??= new StreamReader(new MemoryStream(Bytes), EncodingOf(Charset)).ReadToEnd();

    internal string? Charset { get; init; }

    // Servers also send names that are none, such as "utf8".
    private static Encoding EncodingOf(string? charset)
    {
        try
        {
            return charset is null ? Encoding.UTF8 : Encoding.GetEncoding(charset.Trim('"'));
        }
        catch (Exception unknown) when (unknown is ArgumentException or NotSupportedException)
        {
            return Encoding.UTF8;
        }
    }
}
