/*
 * Draws one sprite at each size through a temporary world, then writes a header, one directory
 * entry per size and the PNG data. The entries hold the length and position of each PNG, so all
 * pictures are drawn before the first byte is written.
 */
namespace Gallery;

/// <summary>Writes the program's picture as an icon for Windows, with a PNG for each size.</summary>
internal static class IconFile
{
    /// <summary>
    /// Both must match what Write emits: three shorts make 6 bytes, and two bytes, three shorts and
    /// two ints make 16.
    /// </summary>
    private const int HeaderBytes = 6;
    private const int EntryBytes = 16;

    private static readonly int[] Sizes = [16, 24, 32, 48, 64, 128, 256];

    public static void Write(string path, GameWindow window)
    {
        using var world = new World();
        window.Show(world);
        var square = Place.BottomLeft(0, 0, Screen.CanvasWidth, Screen.CanvasWidth);
        var image = world.Canvas.AddChild(new Image("ProgramIcon") { Place = square });
        byte[][] pictures = [.. Sizes.Select(size => Draw(image.GameObject, size))];

        using var file = new BinaryWriter(File.Create(path));
        file.Write((short)0);
        file.Write((short)1);
        file.Write((short)Sizes.Length);
        // The first picture follows the header and all entries: 6 + 16 * 7 = 118.
        var offset = HeaderBytes + EntryBytes * Sizes.Length;
        foreach (var (size, picture) in Sizes.Zip(pictures))
        {
            // A size of 256 is written as 0.
            file.Write((byte)size);
            file.Write((byte)size);
            file.Write((short)0);
            file.Write((short)1);
            file.Write((short)32);
            file.Write(picture.Length);
            file.Write(offset);
            // Correct only as long as the last loop writes the pictures in the order of Sizes.
            offset += picture.Length;
        }

        foreach (var picture in pictures) file.Write(picture);
    }

    private static byte[] Draw(GameObject image, int size)
    {
        using var target = new RenderTexture(size, size);
        using var png = new MemoryStream();
        Graphics.Photograph(image, target, Color.Clear);
        target.WritePng(png);
        return png.ToArray();
    }
}
