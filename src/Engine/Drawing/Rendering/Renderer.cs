namespace Engine.Drawing.Rendering;

/// <summary>Keeps a picture of the current world's canvas up to date.</summary>
internal sealed class Renderer
{
    // While more than this share of the screen waits for its pictures, the last frame stays, but only for so long.
    private const float MostMissingShare = 0.2f;
    private const int MostHeldFrames = 30;

    private readonly GlDevice _device;
    private readonly RasterCache _rasters;
    private readonly DrawList _list;
    private readonly Damage _damage = new();
    private readonly Batcher _batcher = new();
    private readonly Mesh _wholeTarget = new();
    private RenderTexture _scene = new(1, 1);
    private RenderTexture? _veiled;
    private int _heldFrames, _topSignature;
    private bool _isVeiled;

    public Renderer(GlDevice device)
    {
        _device = device;
        _rasters = new RasterCache(device.Textures.Upload);
        _list = new DrawList(_rasters);
    }

    /// <summary>Shows wherever nothing is drawn.</summary>
    public Color Ground { get; init; }

    public RenderTexture Frame => _isVeiled ? _veiled! : _scene;

    /// <summary>Whether the world's frames are drawn at present. One that is captured always is.</summary>
    public bool IsDue { get; set; }

    /// <summary>For still pictures: every frame waits for its drawings, at their exact sizes.</summary>
    public bool IsPatient
    {
        get => _rasters.InsistsOnExactSizes;
        set => _rasters.InsistsOnExactSizes = value;
    }

    public int MaxTextureSize => _device.MaxTextureSize;

    public bool PicturesReady => _rasters.IsIdle;

    /// <summary>What has been drawn since somebody last emptied this.</summary>
    public PixelRect Changed { get; set; }

    private PixelRect Whole => new(0, 0, Frame.Width, Frame.Height);

    public void OnFrame(bool isNeeded)
    {
        if (IsDue || isNeeded) Draw();
    }

    public void Draw()
    {
        FitFrame();
        Collect();
        while (IsPatient && !_rasters.IsIdle)
        {
            _rasters.WaitForWorkers();
            Collect();
        }

        _heldFrames = _list.MissingPixels > Whole.Size * MostMissingShare ? _heldFrames + 1 : 0;
        if (_heldFrames is 0 or > MostHeldFrames) PaintFrame(_list.Items);
    }

    /// <summary>Has the next frame drawn in full.</summary>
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

    public byte[] Read(RenderTexture source) => _device.Read(source);

    private void Collect()
    {
        _rasters.BeginFrame(Environment.TickCount64, Whole.Size);
        _device.Textures.DeleteDisposed();
        _list.Collect(World.Current.Canvas, Whole);
    }

    // A veil that fades over the whole screen would have everything below it drawn anew in each frame. So it goes onto a copy.
    private void PaintFrame(ReadOnlySpan<DrawItem> items)
    {
        var top = items is [.., var last] ? last : default;
        if (_isVeiled) Changed = Whole;
        (_isVeiled, _topSignature) = (top.Bounds == Whole && top.State.Blends && top.Signature != _topSignature, top.Signature);

        var scene = _isVeiled ? items[..^1] : items;
        Paint(_scene, scene, _damage.Compare(scene));
        if (!_isVeiled) return;

        _device.Target(_veiled ??= new RenderTexture(_scene.Width, _scene.Height) { Name = "Veiled frame" });
        _device.Copy(_scene, Whole, Whole);
        _batcher.Clear();
        _batcher.Add(items[^1..], Changed = Whole);
        DrawBatches();
    }

    private void Paint(RenderTexture target, ReadOnlySpan<DrawItem> items, ReadOnlySpan<PixelRect> regions)
    {
        if (regions.IsEmpty) return;
        _device.Target(target);
        _batcher.Clear();
        foreach (var damaged in regions)
        {
            var region = damaged.Intersect(new PixelRect(0, 0, target.Width, target.Height));
            Changed = Changed.Union(region);
            if (!region.IsEmpty && !_batcher.Add(items, region)) _device.Clear(region, Ground);
        }

        DrawBatches();
    }

    private void DrawBatches() => _device.Draw(_batcher.Vertices, _batcher.Indices, _batcher.Calls, Shader.Globals);

    private void FitFrame()
    {
        var (width, height) = ((int)Screen.Viewport.Width, (int)Screen.Viewport.Height);
        if (Frame.Width == width && Frame.Height == height) return;

        // The old picture stands in until the first frame of the new size is complete.
        using RenderTexture? oldScene = _scene, oldVeiled = _veiled;
        var old = Frame;
        (_scene, _veiled, _isVeiled) = (new RenderTexture(width, height) { Name = "Frame" }, null, false);
        _device.Target(Frame);
        _device.Clear(Whole, Ground);
        if (old.Version > 0) Blit(old, Frame, null);
        Invalidate();
    }
}
