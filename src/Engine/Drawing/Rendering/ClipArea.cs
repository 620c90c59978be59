namespace Engine.Drawing.Rendering;

/// <summary>
/// The area of the screen that the masks above an object leave visible. Of nested rounded masks, only the innermost has round corners.
/// </summary>
internal readonly record struct ClipArea(
    PixelRect Scissor, RoundClip? Round = null, PixelRect WideCore = default, PixelRect TallCore = default)
{
    public ClipArea Within(Rect rect, Corners corners, in Matrix3x2 toPixels)
    {
        if (rect.IsEmpty) return default;
        var isUpright = toPixels.IsUpright;
        if (isUpright && corners.Largest <= 0) return this with { Scissor = Scissor.Intersect(PixelRect.Nearest(rect, toPixels)) };
        if (!Matrix3x2.Invert(toPixels, out var toLocal)) return default;

        var radii = corners.FittedTo(rect.Size);
        var reach = MathF.Min(corners.Largest, MathF.Min(rect.Width, rect.Height) / 2);
        var wide = rect.Shrink((0, reach));
        var tall = rect.Shrink((reach, 0));
        return new ClipArea(
            Scissor.Intersect(PixelRect.Around(rect, toPixels)),
            new RoundClip(toLocal * Matrix3x2.CreateTranslation(-rect.Centre), rect.Size / 2, radii),
            isUpright ? PixelRect.Around(wide, toPixels) : default,
            isUpright ? PixelRect.Around(tall, toPixels) : default);
    }

    /// <summary>The rounded mask, or null if these pixels are not near its corners.</summary>
    public RoundClip? RoundFor(PixelRect bounds) => WideCore.Contains(bounds) || TallCore.Contains(bounds) ? null : Round;
}
