/*
 * Tests the PNG reader with files that the texture's own writer makes. One test expects the same
 * pixels back, and the other expects an InvalidDataException that names the reason for foreign,
 * cut and oversized files.
 */
using System.Buffers.Binary;

namespace Engine.Tests.Drawing;

public sealed class PngTests
{
    private static readonly byte[] Pixels = [255, 0, 0, 255, 0, 128, 0, 128, 0, 0, 0, 0, 0, 0, 255, 255, 9, 9, 9, 255, 255, 255, 255, 255];

    [Fact]
    public void A_written_texture_reads_as_it_was()
    {
        var texture = Png.Read(Write(2, 3, Pixels), "flag");

        Assert.Equal(("flag", 2, 3), (texture.Name, texture.Width, texture.Height));
        Assert.Equal(Pixels, texture.Pixels.ToArray());
    }

    [Fact]
    public void Other_files_cut_ones_and_huge_pictures_are_refused()
    {
        // Four bytes for each of 100 x 100 pixels, with full alpha. The colours vary so much that
        // the file stays longer than the 500 bytes it is cut to.
        var stripes = Enumerable.Range(0, 40_000).Select(index => (byte)(index % 4 == 3 ? 255 : index * index / 7)).ToArray();
        Refuses([], "no PNG");
        Refuses("<svg/>"u8.ToArray(), "no PNG");
        Refuses(Write(100, 100, stripes)[..500], "cannot be read");
        Refuses(Write(9000, 1, new byte[9000 * 4]), "9000 x 1");
        // One row more than 8192 x 2048 = 16,777,216 pixels, claimed by the head alone, so no
        // large picture has to be made.
        Refuses(WithSize(Write(2, 3, Pixels), 8192, 2049), "8192 x 2049");

        static void Refuses(byte[] file, string reason) =>
            Assert.Contains(reason, Assert.Throws<InvalidDataException>(() => Png.Read(file, "")).Message);
    }

    /// <summary>Changes only the size that the head of a file names, and the head's checksum.</summary>
    private static byte[] WithSize(byte[] file, int width, int height)
    {
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(16), width);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(20), height);
        var sum = uint.MaxValue;
        // The CRC-32 of PNG covers the chunk's type and its 13 bytes of data, 17 bytes from offset
        // 12, and is stored at 29.
        foreach (var value in file.AsSpan(12, 17))
        {
            sum ^= value;
            for (var bit = 0; bit < 8; bit++) sum = sum >> 1 ^ (sum & 1) * 0xEDB88320;
        }

        BinaryPrimitives.WriteUInt32BigEndian(file.AsSpan(29), ~sum);
        return file;
    }

    private static byte[] Write(int width, int height, byte[] pixels)
    {
        var texture = new Texture(width, height);
        texture.Write(0, 0, width, height, pixels);
        using var file = new MemoryStream();
        texture.WritePng(file);
        return file.ToArray();
    }
}
