using System.Buffers;
using System.Globalization;
using System.Text;

namespace Game.App.Saving.Entries;

/// <summary>A growing UTF-8 text that keeps its memory when it is cleared.</summary>
internal sealed class Utf8Buffer() : TextWriter(CultureInfo.InvariantCulture)
{
    private readonly ArrayBufferWriter<byte> _bytes = new();

    public override Encoding Encoding => Encoding.UTF8;

    public ReadOnlySpan<byte> Bytes => _bytes.WrittenSpan;

    public ReadOnlyMemory<byte> Memory => _bytes.WrittenMemory;

    public int Length => _bytes.WrittenCount;

    public void Clear() => _bytes.ResetWrittenCount();

    public void Write(ReadOnlySpan<byte> utf8) => _bytes.Write(utf8);

    public override void Write(ReadOnlySpan<char> buffer) => Encoding.GetBytes(buffer, _bytes);

    public override void Write(char value) => Write(new ReadOnlySpan<char>(in value));

    public override void Write(string? value) => Write(value.AsSpan());

    public override void Write(char[] buffer, int index, int count) => Write(buffer.AsSpan(index, count));
}
