using System.Runtime.InteropServices;

namespace Engine.Drawing.Rendering;

/// <summary>Draws the current world's canvas into <see cref="Frame"/>, and only where it has changed.</summary>
internal sealed class Renderer
{
    // If more pictures than this are not rasterised yet, the last frame is kept until all are, but at most for MaxHeldFrames.
    private const float MaxMissingShare = 0.2f;
    private const int MaxHeldFrames = 30;

    private readonly GlDevice _device;
    private readonly RasterCache _rasters;
    private readonly DrawList _list;
    private readonly Damage _damage = new();
    private readonly Batcher _batcher = new();
    private readonly Mesh _wholeTarget = new();
    private readonly List<PixelRect> _changes = [];
    private RenderTexture _scene = new(1, 1);
    private RenderTexture? _sceneWithOverlay;
    private int _heldFrames, _topSignature;
    private bool _hasOverlay;

    public Renderer(GlDevice device)
    {
        _device = device;
        _rasters = new RasterCache(device.Textures.Upload);
        _list = new DrawList(_rasters);
    }

    /// <summary>The colour where nothing is drawn.</summary>
    public Color Background { get; init; }

    public RenderTexture Frame => _hasOverlay ? _sceneWithOverlay! : _scene;

    /// <summary>Whether the world's next frame is drawn. Frames that are captured are always drawn.</summary>
    public bool IsDue { get; set; }

    /// <summary>For taking pictures: each frame waits until all drawings are rasterised at their exact sizes.</summary>
    public bool WaitsForPictures
    {
        get => _rasters.RequiresExactSizes;
        set => _rasters.RequiresExactSizes = value;
    }

    public int MaxTextureSize => _device.MaxTextureSize;

    public string DeviceName => _device.Name;

    public string DeviceVendor => _device.Vendor;

    public bool PicturesReady => _rasters.IsIdle;

    /// <summary>The areas of the frame that have changed since <see cref="ClearChanges"/>.</summary>
    public ReadOnlySpan<PixelRect> Changes => CollectionsMarshal.AsSpan(_changes);

    private PixelRect Whole => new(0, 0, Frame.Width, Frame.Height);

    public void ClearChanges() => _changes.Clear();

    public void OnFrame(bool isNeeded)
    {
        if (IsDue || isNeeded) Draw();
    }

    public void Draw()
    {
        FitFrame();
        Collect();
        while (WaitsForPictures && !_rasters.IsIdle)
        {
            _rasters.WaitForWorkers();
            Collect();
        }

        var allowedShare = _heldFrames == 0 ? MaxMissingShare : 0;
        _heldFrames = _list.MissingPixels > Whole.Size * allowedShare ? _heldFrames + 1 : 0;
        if (_heldFrames is 0 or > MaxHeldFrames) PaintFrame(_list.Items);
    }

    /// <summary>Makes the next frame redraw everything.</summary>
    public void Invalidate() => _damage.Force(Whole);

    public void Blit(Texture? source, RenderTexture target, Material? material)
    {
        if (target.IsDisposed) return;
        var whole = new PixelRect(0, 0, target.Width, target.Height);
        var state = new DrawState(material?.Shader ?? Shader.Plain, material, source, Blends: false, whole, null);
        _wholeTarget.Clear();
        _wholeTarget.AddQuad(new Rect(0, 0, target.Width, target.Height), Color.White);
        foreach (ref var vertex in _wholeTarget.Vertices) vertex.PackedTint = vertex.PackedColor;
        _device.Target(target);
        _device.Draw(_wholeTarget.Vertices, _wholeTarget.Indices, [new DrawCall(state, 0, _wholeTarget.Indices.Length)], Shader.Globals);
    }

    public void Render(GameObject root, RenderTexture target)
    {
        var whole = new PixelRect(0, 0, target.Width, target.Height);
        _list.Collect(root, whole);
        Paint(target, _list.Items, [whole]);
    }

    public void Photograph(GameObject root, RenderTexture target, Color background) =>
        new StillRenderer(_device).Draw(root, target, background);

    public void UnloadUnusedPictures() => _rasters.ReleaseUnused();

    public byte[] Read(RenderTexture source) => _device.Read(source);

    private void Collect()
    {
        _rasters.BeginFrame(Environment.TickCount64, Whole.Size);
        _device.Textures.DeleteDisposed();
        _list.Collect(World.Current.Canvas, Whole);
    }

    // While an overlay over the whole screen fades in or out, everything below it would have to be redrawn in each frame. Instead, the
    // scene is kept without it, and the overlay is drawn onto a copy.
    private void PaintFrame(ReadOnlySpan<DrawItem> items)
    {
        var whole = Whole;
        var top = items is [.., var last] ? last : default;
        var hadOverlay = _hasOverlay;
        _hasOverlay = top.Bounds == whole && top.State.Blends && top.Signature != _topSignature;
        _topSignature = top.Signature;

        var scene = WithoutHidden(_hasOverlay ? items[..^1] : items, whole);
        var regions = _damage.Compare(scene);
        Paint(_scene, scene, regions);
        if (hadOverlay || _hasOverlay) _changes.Add(whole);
        else _changes.AddRange(regions);
        if (!_hasOverlay) return;

        _sceneWithOverlay ??= new RenderTexture(_scene.Width, _scene.Height) { Name = "Frame with overlay" };
        _device.Target(_sceneWithOverlay);
        _device.Copy(_scene, whole, whole);
        _batcher.Clear();
        _batcher.Add(items[^1..], whole);
        DrawBatches();
    }

    /// <summary>Leaves out what is behind a cover of the whole frame, so that changes there do not redraw anything.</summary>
    private static ReadOnlySpan<DrawItem> WithoutHidden(ReadOnlySpan<DrawItem> items, PixelRect frame)
    {
        for (var index = items.Length - 1; index > 0; index--)
        {
            if (items[index].Cover.Contains(frame)) return items[index..];
        }

        return items;
    }

    private void Paint(RenderTexture target, ReadOnlySpan<DrawItem> items, ReadOnlySpan<PixelRect> regions)
    {
        if (regions.IsEmpty) return;
        _device.Target(target);
        _batcher.Clear();
        foreach (var damaged in regions)
        {
            var region = damaged.Intersect(new PixelRect(0, 0, target.Width, target.Height));
            if (!region.IsEmpty && !_batcher.Add(items, region)) _device.Clear(region, Background);
        }

        DrawBatches();
    }

    private void DrawBatches() => _device.Draw(_batcher.Vertices, _batcher.Indices, _batcher.Calls, Shader.Globals);

    private void FitFrame()
    {
        var width = (int)Screen.Viewport.Width;
        var height = (int)Screen.Viewport.Height;
        if (Frame.Width == width && Frame.Height == height) return;

        // The old picture is shown, scaled, until the first frame of the new size is complete.
        using var oldScene = _scene;
        using var oldSceneWithOverlay = _sceneWithOverlay;
        var old = Frame;
        _scene = new RenderTexture(width, height) { Name = "Frame" };
        _sceneWithOverlay = null;
        _hasOverlay = false;
        _device.Target(Frame);
        _device.Clear(Whole, Background);
        if (old.Version > 0) Blit(old, Frame, null);
        Invalidate();
    }
}
