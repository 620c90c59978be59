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
        var latest = (_coming ?? _shown)?.Key;
        if (cache.InsistsOnExactSizes) _coming = cache.Request(exact);
        else if (latest is not { } held || held.Sprite != exact.Sprite || held.IsTrimmed != exact.IsTrimmed)
            _coming = cache.Request(IsProbablyPassing(size, unscaledSize) ? RasterKey.For(exact.Sprite, unscaledSize, exact.IsTrimmed) : exact);
        else if (_coming is null && IsWorthReplacing(held, exact)) _coming = cache.Request(exact);

        if (_coming is { IsReady: true }) (_shown, _coming) = (_coming, null);
        if (_coming is not null) cache.Touch(_coming);
        var best = _shown ?? cache.AnyReady(exact);
        if (best is not null) cache.Touch(best);
        return best;
    }

    // Things that grow from nothing or from nearly their size are on their way to their own size.
    private static bool IsProbablyPassing(Vector2 size, Vector2 unscaledSize) => size.X / unscaledSize.X is < 0.25f or (> 0.8f and < 1.25f);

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
