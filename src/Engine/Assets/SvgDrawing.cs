using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;
using Svg;
using Svg.Model;
using Svg.Skia;

namespace Engine.Assets;

/// <summary>One SVG file, or several that are drawn on top of each other in the view box of the first.</summary>
internal sealed partial class SvgDrawing(string[] files)
{
    private const int HeadLength = 512;
    private static readonly Rect FallbackViewBox = new(0, 0, 64, 64);

    /// <summary>Whether the files may be hostile.</summary>
    public bool IsForeign { get; init; }

    /// <summary>Read from the start of the file, which is much quicker than parsing it.</summary>
    public Rect ViewBox { get; } = ReadViewBox(files[0]);

    /// <summary>Draws it at that size. Can be called on any thread. Throws when a file is broken.</summary>
    public PixelBlock Rasterise(int width, int height, bool trim)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        foreach (var file in files)
        {
            using var svg = new SKSvg();
            var picture = Load(svg, file);

            // Flipped, because the first row of a texture is the bottom one.
            canvas.SetMatrix(SKMatrix.CreateScaleTranslation(width / picture.CullRect.Width, -height / picture.CullRect.Height, 0, height));
            canvas.DrawPicture(picture);
        }

        var block = PixelBlock.Cut(bitmap.GetPixelSpan(), width, height, trim);
        if (files.Length > 1) block.FillSeams();
        return block;
    }

    private SKPicture Load(SKSvg svg, string file)
    {
        try
        {
            if (IsForeign) SvgGuard.Check(file);

            // A downloaded drawing must not open other files or addresses.
            var closed = new SvgParameters(null, null)
            {
                LoadOptions = new() { ExternalResources = SvgExternalResourcePolicy.SameDocumentAndDataOnly },
            };
            using var stream = File.OpenRead(file);
            if (svg.Load(stream, closed) is not { CullRect.IsEmpty: false } picture) throw new FormatException("It is empty.");
            if (IsForeign) SvgGuard.CheckDashes(svg);
            return picture;
        }
        catch (Exception exception)
        {
            throw new InvalidDataException($"The picture {file} is broken; repair or replace it. {exception.Message}", exception);
        }
    }

    private static Rect ReadViewBox(string file)
    {
        Span<char> head = stackalloc char[HeadLength];
        try
        {
            using var reader = new StreamReader(file);
            var match = ViewBoxPattern().Match(head[..reader.ReadBlock(head)].ToString());
            float Number(int index) => float.Parse(match.Groups[1].Captures[index].ValueSpan, CultureInfo.InvariantCulture);
            return match.Success && Number(2) > 0 && Number(3) > 0 ? new Rect(Number(0), Number(1), Number(2), Number(3)) : FallbackViewBox;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The error is logged when the file is drawn.
            return FallbackViewBox;
        }
    }

    [GeneratedRegex("""viewBox="(?:(-?\d+(?:\.\d+)?)(?:[ ,]+|")){4}""")]
    private static partial Regex ViewBoxPattern();
}
