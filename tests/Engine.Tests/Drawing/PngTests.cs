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
        var stripes = Enumerable.Range(0, 40_000).Select(index => (byte)(index % 4 == 3 ? 255 : index * index / 7)).ToArray();
        Refuses([], "no PNG");
        Refuses("<svg/>"u8.ToArray(), "no PNG");
        Refuses(Write(100, 100, stripes)[..500], "cannot be read");
        Refuses(Write(9000, 1, new byte[9000 * 4]), "9000 x 1");

        static void Refuses(byte[] file, string reason) =>
            Assert.Contains(reason, Assert.Throws<InvalidDataException>(() => Png.Read(file, "")).Message);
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
