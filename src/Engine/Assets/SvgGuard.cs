using System.Xml;
using ShimSkiaSharp;
using Svg.Skia;

namespace Engine.Assets;

/// <summary>
/// Refuses SVG files from elsewhere that would take very long to draw, or end the process. It reads them without recursion.
/// </summary>
internal static class SvgGuard
{
    /// <summary>Enough for any drawing: most of ours have less than 20 KB.</summary>
    public const int MaxFileBytes = 8 * 1024 * 1024;

    private const int MaxDepth = 64;
    private const int LongestReferenceChain = 8;

    // A drawing's size is the length of all its attributes, as if each reference were replaced by a copy of what it refers to.
    // An element takes time even without any.
    private const int MaxSize = 500_000;
    private const int SizeOfElement = 100;

    // Each takes as long as a line of its own, which has about ten characters.
    private const int MaxDashes = MaxSize / 10;

    // All that our own drawings consist of. A small filter, pattern or embedded picture can take any amount of memory.
    private static readonly HashSet<string> KnownElements =
    [
        "svg", "title", "desc", "defs", "g", "use", "clipPath", "linearGradient", "radialGradient", "stop",
        "path", "rect", "circle", "ellipse", "line", "polyline", "polygon",
    ];

    // A style can contain a filter, and references that are hard to recognise.
    private static readonly HashSet<string> RefusedAttributes = ["filter", "style"];

    private static InvalidDataException TooLarge => new("It is too large, or repeats its parts too often.");

    /// <exception cref="InvalidDataException">The drawing is refused.</exception>
    /// <exception cref="XmlException">The file is damaged.</exception>
    public static void Check(string file)
    {
        var elements = Read(file);
        var sizesById = new Dictionary<string, long>();
        long lastSize = 0;

        // Each round follows the references one step further. When that changes nothing, all have been followed to their ends.
        for (var step = 0; step <= LongestReferenceChain; step++)
        {
            var sizes = elements.Select(element => element.Size + element.References.Sum(id => sizesById.GetValueOrDefault(id))).ToArray();
            for (var index = sizes.Length - 1; index > 0; index--) sizes[elements[index].Parent] += sizes[index];
            if (sizes[0] > MaxSize) throw TooLarge;
            if (sizes[0] == lastSize) return;

            lastSize = sizes[0];
            sizesById = elements.Zip(sizes).GroupBy(pair => pair.First.Id, pair => pair.Second)
                .ToDictionary(same => same.Key, same => same.Sum());
        }

        throw new InvalidDataException("Its references form a circle or a long chain.");
    }

    /// <summary>Estimates the dashes of a loaded drawing, because a line can inherit them.</summary>
    /// <exception cref="InvalidDataException">It has too many.</exception>
    public static void CheckDashes(SKSvg drawing)
    {
        var lines = drawing.Model?.Commands?.OfType<DrawPathCanvasCommand>() ?? [];
        if (lines.Sum(CountDashes) is not <= MaxDashes) throw new InvalidDataException($"Its lines have more than {MaxDashes} dashes.");

        double CountDashes(DrawPathCanvasCommand line)
        {
            if (line is not { Path: { } path, Paint: { PathEffect: DashPathEffect { Intervals: { } dashesAndGaps } } paint }) return 0;

            // Such dashes do not grow with their line, so that a short one can have any number.
            if (paint.IsStrokeNonScaling) return double.PositiveInfinity;

            using var outline = drawing.SkiaModel.ToSKPath(path);
            var points = outline.Points;
            var length = points.Zip(points.Skip(1), SkiaSharp.SKPoint.Distance).Sum(part => (double)part);
            return length / dashesAndGaps.Sum() * dashesAndGaps.Length / 2;
        }
    }

    /// <summary>All elements; parents come before their children.</summary>
    private static List<Element> Read(string file)
    {
        using var stream = File.OpenRead(file);
        if (stream.Length > MaxFileBytes) throw new InvalidDataException($"It has more than {MaxFileBytes} bytes.");

        var settings = new XmlReaderSettings
        {
            DtdProcessing = DtdProcessing.Parse,
            XmlResolver = null,
            MaxCharactersFromEntities = MaxSize,
        };
        using var reader = XmlReader.Create(stream, settings);
        var elements = new List<Element>();
        var branch = new int[MaxDepth];
        while (reader.Read())
        {
            if (reader.NodeType != XmlNodeType.Element) continue;
            if (reader.Depth == MaxDepth) throw new InvalidDataException($"Its elements are nested more than {MaxDepth} levels deep.");
            if (elements.Count == MaxSize / SizeOfElement) throw TooLarge;
            if (!KnownElements.Contains(reader.LocalName)) throw new InvalidDataException($"It must not contain <{reader.LocalName}>.");

            branch[reader.Depth] = elements.Count;
            elements.Add(ReadElement(reader, parent: reader.Depth == 0 ? 0 : branch[reader.Depth - 1]));
        }

        return elements;
    }

    private static Element ReadElement(XmlReader reader, int parent)
    {
        var id = "";
        var references = new List<string>();
        var size = SizeOfElement;
        while (reader.MoveToNextAttribute())
        {
            var (name, value) = (reader.LocalName, reader.Value);
            if (RefusedAttributes.Contains(name)) throw new InvalidDataException($"It must not use the attribute '{name}'.");

            if (name == "id") id = Normalised(value);
            size += value.Length;

            // Colours look like references too, but nothing has such an id.
            var mark = value.IndexOf('#');
            if (mark >= 0) references.Add(Normalised(Uri.UnescapeDataString(value[(mark + 1)..])));
        }

        return new Element(parent, id, references, size);
    }

    /// <summary>An id without what can surround it in "url('#id')".</summary>
    private static string Normalised(string id) =>
        string.Concat(id.TakeWhile(letter => letter != ')').Where(letter => letter is not ('\'' or '"') && !char.IsWhiteSpace(letter)));

    /// <param name="Parent">Its index. The root is its own parent.</param>
    private sealed record Element(int Parent, string Id, List<string> References, int Size);
}
