/*
 * Gives out the address and length of files inside an embedded assembly image, without copying
 * their bytes. A static initialiser does the work once: FindArchive walks the image's metadata to
 * the archive resource, and ReadIndex turns the index at its start into a table from path to
 * memory. Of only looks up that table, and throws for a weight that has no entry.
 */
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;

namespace Engine.Text;

/// <summary>Finds the TrueType files in the typeface's assembly, which is embedded as a resource and never loaded as code.</summary>
internal static unsafe class FontFiles
{
    private const string ArchiveName = "!AvaloniaResources";

    private static readonly Dictionary<string, (nint Start, int Length)> Files = ReadIndex(FindArchive());

    /// <summary>The memory is part of the loaded engine assembly, so it is never moved or freed.</summary>
    public static (nint Start, int Length) Of(FontWeight weight) => Files[$"/Assets/Inter-{weight}.ttf"];

    private static BlobReader FindArchive()
    {
        // Disposing the stream and the reader leaves the bytes in place, so the returned pointer
        // may outlive both.
        using var package = (UnmanagedMemoryStream)typeof(FontFiles).Assembly.GetManifestResourceStream("Inter")!;
        using var image = new PEReader(package.PositionPointer, (int)package.Length);
        var metadata = image.GetMetadataReader();
        var resources = image.GetSectionData(image.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress).GetReader();
        foreach (var handle in metadata.ManifestResources)
        {
            var resource = metadata.GetManifestResource(handle);
            if (!metadata.StringComparer.Equals(resource.Name, ArchiveName)) continue;
            resources.Offset = (int)resource.Offset;
            // The data follows its four-byte length, so this read also moves CurrentPointer to the
            // first byte.
            var length = resources.ReadInt32();
            return new BlobReader(resources.CurrentPointer, length);
        }

        throw new InvalidDataException($"The typeface's package has no resource {ArchiveName}; use an older version of it.");
    }

    private static Dictionary<string, (nint, int)> ReadIndex(BlobReader archive)
    {
        using var index = new BinaryReader(new UnmanagedMemoryStream(archive.StartPointer, archive.Length));
        // File offsets count from the end of the index: an index of 100 bytes puts the contents at
        // 104, after the length field.
        var contents = (nint)archive.StartPointer + sizeof(int) + index.ReadInt32();
        _ = index.ReadInt32(); // version
        var files = new Dictionary<string, (nint, int)>();
        var count = index.ReadInt32();
        for (var i = 0; i < count; i++)
        {
            var path = index.ReadString();
            var start = contents + index.ReadInt32();
            files[path] = (start, index.ReadInt32());
        }

        return files;
    }
}
