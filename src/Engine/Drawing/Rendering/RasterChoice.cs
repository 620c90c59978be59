namespace Engine.Drawing.Rendering;

/// <summary>
/// Decides at which size one shown sprite is rasterised: exactly for its pixels once it rests, and not again and again
/// while it pulses, pops up or the window is being resized.
/// </summary>
internal sealed class RasterChoice
{
    private const int FramesToSettle = 15;
    private const float Wobble = 0.04f;
    private const float MostMagnified = 1.5f;

    private Raster? _shown, _coming;
    private Vector2 _lastSize, _settledSize;
    private int _stillFrames, _settledFrames;

    /// <param name="size">Its pixels in this frame.</param>
    /// <param name="unscaledSize">Its pixels if neither its object nor any parent were scaled.</param>
    /// <returns>The best raster at hand, or null.</returns>
    public Raster? Choose(RasterCache cache, MeshPart part, Vector2 size, Vector2 unscaledSize)
    {
        Watch(size);
        if (_shown is { IsReleased: true }) _shown = null;
        if (_coming is { IsReleased: true }) _coming = null;

        var exact = RasterKey.For(part.Sprite!, size, part.IsTrimmed);
        if ((cache.InsistsOnExactSizes ? exact : Wanted(exact, unscaledSize)) is { } wanted) _coming = cache.Request(wanted);

        if (_coming is { IsReady: true }) (_shown, _coming) = (_coming, null);
        if (_coming is not null) cache.Touch(_coming);
        // An untrimmed raster can stand in for a trimmed one, as when a silhouette gives way to its picture.
        var best = _shown ?? cache.AnyReady(exact) ?? cache.AnyReady(exact with { IsTrimmed = false });
        if (best is not null) cache.Touch(best);
        return best;
    }

    private RasterKey? Wanted(RasterKey exact, Vector2 unscaledSize)
    {
        var latest = (_coming ?? _shown)?.Key;
        if (latest is { } held && held.Sprite == exact.Sprite && held.IsTrimmed == exact.IsTrimmed)
            return _coming is null && IsWorthReplacing(held, exact) ? exact : null;

        // Eyes that blink on a breathing head come back to the rasters that they had.
        if (latest is { } other && _stillFrames == 0 && IsNear(other.Size, exact.Size))
            return exact with { Width = other.Width, Height = other.Height };

        // What grows from nothing, or from nearly its size, is on its way to its own size.
        var isPassing = exact.Width / unscaledSize.X is < 0.25f or (> 0.8f and < 1.25f);
        return isPassing ? RasterKey.For(exact.Sprite, unscaledSize, exact.IsTrimmed) : exact;
    }

    private static bool IsNear(Vector2 size, Vector2 other) =>
        MathF.Abs(size.X - other.X) <= other.X * Wobble && MathF.Abs(size.Y - other.Y) <= other.Y * Wobble;

    private bool IsWorthReplacing(RasterKey held, RasterKey exact) =>
        held != exact
        && (_stillFrames >= FramesToSettle
            || (_settledFrames >= FramesToSettle && !IsNear(held.Size, exact.Size))
            || exact.Width > held.Width * MostMagnified
            || exact.Height > held.Height * MostMagnified);

    private void Watch(Vector2 size)
    {
        _stillFrames = Vector2.DistanceSquared(size, _lastSize) < 1e-6f ? Math.Min(_stillFrames + 1, FramesToSettle) : 0;
        _lastSize = size;
        if (IsNear(size, _settledSize)) _settledFrames = Math.Min(_settledFrames + 1, FramesToSettle);
        else (_settledSize, _settledFrames) = (size, 0);
    }
}
