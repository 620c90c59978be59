using System.Text;

namespace Tarnwick.Utils;

/// <summary>The byte form of a ".bytes" file: a header record, one string record and an end record. Nothing else is read.</summary>
internal static class BinaryText
{
    private const byte EndRecord = 0x0B;

    private static ReadOnlySpan<byte> Preamble =>
    [
        0x00, 1, 0, 0, 0, 0xFF, 0xFF, 0xFF, 0xFF, 1, 0, 0, 0, 0, 0, 0, 0, // root id 1, header id -1, version 1.0
        0x06, 1, 0, 0, 0, // the string with id 1
    ];

    public static void Write(Stream stream, string text)
    {
        using var writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        writer.Write(Preamble);
        writer.Write(text);
        writer.Write(EndRecord);
    }

    public static string Read(byte[] bytes)
    {
        if (!bytes.AsSpan().StartsWith(Preamble)) throw new InvalidDataException("The bytes do not hold a single text");

        using var reader = new BinaryReader(new MemoryStream(bytes, Preamble.Length, bytes.Length - Preamble.Length), Encoding.UTF8);
        var text = reader.ReadString();
        return reader.ReadByte() == EndRecord ? text : throw new InvalidDataException("The text is not followed by the end record");
    }
}
