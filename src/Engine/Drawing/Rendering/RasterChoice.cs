namespace Engine.Drawing.Rendering;

/// <summary>
/// Chooses the size at which a visible sprite is rasterised: its exact size in pixels when it does not change, but not a new one for
/// each frame of a scale animation or while the window is being resized.
/// </summary>
internal sealed class RasterChoice
{
    private const int FramesToSettle = 15;

    // A breathing character keeps its size for a moment whenever it breathes in or out.
    private const int FramesToSettleExactly = 120;

    private const float SizeTolerance = 0.04f;
    private const float MaxMagnification = 1.5f;

    private Raster? _shown, _requested;
    private Vector2 _lastSize, _settledSize;
    private int _stillFrames, _settledFrames;

    /// <param name="size">Its size in pixels in this frame.</param>
    /// <param name="unscaledSize">Its size in pixels without the scale of its object and ancestors.</param>
    /// <returns>The best raster that is ready, or null.</returns>
    public Raster? Choose(RasterCache cache, MeshPart part, Vector2 size, Vector2 unscaledSize)
    {
        TrackSize(size);
        if (_shown is { IsReleased: true }) _shown = null;
        if (_requested is { IsReleased: true }) _requested = null;

        var exact = RasterKey.For(part.Sprite!, size, part.IsTrimmed);
        var needed = cache.RequiresExactSizes ? exact : FindNeededSize(exact, unscaledSize);
        if (needed is { } key) _requested = cache.Request(key);
        if (_requested is { IsReady: true })
        {
            _shown = _requested;
            _requested = null;
        }

        if (_requested is not null) cache.Touch(_requested);

        // An untrimmed raster can replace a trimmed one, for example when a silhouette is replaced by its picture.
        var best = _shown ?? cache.AnyReady(exact) ?? cache.AnyReady(exact with { IsTrimmed = false });
        if (best is not null) cache.Touch(best);
        return best;
    }

    /// <summary>Returns null if no new raster is needed.</summary>
    private RasterKey? FindNeededSize(RasterKey exact, Vector2 unscaledSize)
    {
        var latest = (_requested ?? _shown)?.Key;
        if (latest is { } current && current.Sprite == exact.Sprite && current.IsTrimmed == exact.IsTrimmed)
            return _requested is null && IsWorthReplacing(current, exact) ? exact : null;

        // When sprites alternate while they are slightly scaled, such as eyes on a breathing head, each keeps its old raster.
        if (latest is { } other && _stillFrames == 0 && IsNear(other.Size, exact.Size))
            return exact with { Width = other.Width, Height = other.Height };

        // An object that is very small or nearly unscaled is probably being animated to its unscaled size.
        var isAnimated = exact.Width / unscaledSize.X is < 0.25f or (> 0.8f and < 1.25f);
        return isAnimated ? RasterKey.For(exact.Sprite, unscaledSize, exact.IsTrimmed) : exact;
    }

    private static bool IsNear(Vector2 size, Vector2 other) =>
        MathF.Abs(size.X - other.X) <= other.X * SizeTolerance && MathF.Abs(size.Y - other.Y) <= other.Y * SizeTolerance;

    private bool IsWorthReplacing(RasterKey current, RasterKey exact) =>
        current != exact
        && (_stillFrames >= FramesToSettleExactly
            || (_settledFrames >= FramesToSettle && !IsNear(current.Size, exact.Size))
            || exact.Width > current.Width * MaxMagnification
            || exact.Height > current.Height * MaxMagnification);

    private void TrackSize(Vector2 size)
    {
        _stillFrames = Vector2.DistanceSquared(size, _lastSize) < 1e-6f ? _stillFrames + 1 : 0;
        _lastSize = size;
        if (IsNear(size, _settledSize))
        {
            _settledFrames = Math.Min(_settledFrames + 1, FramesToSettle);
            return;
        }

        _settledSize = size;
        _settledFrames = 0;
    }
}
