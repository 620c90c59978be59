using System.Diagnostics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Shader = Engine.Drawing.Materials.Shader;

namespace Engine.Drawing.OpenGl;

/// <summary>All calls of OpenGL, except those for textures and shader programs. The scissor test is always enabled.</summary>
internal sealed unsafe class GlDevice
{
    private const int MaxCallsInScene = 32;

    private readonly GL _gl;
    private readonly Dictionary<(Shader, ulong, bool), GlProgram> _programs = [];
    private readonly uint _exactSampler;
    private Vector2 _targetSize;
    private int _callsInScene;
    private nint _sceneDone;

    public GlDevice(Func<string, nint> findFunction)
    {
        _gl = GL.GetApi(findFunction);
        Textures = new GlTextures(_gl);
        _gl.BindVertexArray(_gl.GenVertexArray());
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _gl.GenBuffer());
        _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _gl.GenBuffer());
        DescribeVertices();
        _exactSampler = CreateExactSampler();
        _gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        _gl.Disable(EnableCap.Dither);
        _gl.Enable(EnableCap.ScissorTest);
        IsSoftware = Name.StartsWith("llvmpipe", StringComparison.Ordinal);
    }

    public GlTextures Textures { get; }

    public string Name => _gl.GetStringS(StringName.Renderer);

    public string Vendor => _gl.GetStringS(StringName.Vendor);

    public int MaxTextureSize => _gl.GetInteger(GetPName.MaxTextureSize);

    /// <summary>
    /// Whether a swap leaves the back buffer unchanged, so that only changed regions need copying. Graphics cards may change it.
    /// </summary>
    public bool KeepsWindowContent => IsSoftware;

    /// <summary>The total time that flushed draw calls have taken on this thread, or have been waited for.</summary>
    public TimeSpan WaitTime { get; private set; }

    private bool IsSoftware { get; }

    public void Target(RenderTexture target)
    {
        // With software rendering, each target that is still being drawn takes another 1.5 MB, which is never freed.
        if (IsSoftware) _gl.Finish();
        _callsInScene = 0;
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, Textures.FramebufferOf(target));
        _gl.Viewport(0, 0, (uint)target.Width, (uint)target.Height);
        _targetSize = new Vector2(target.Width, target.Height);
        target.Version++;
    }

    public void Clear(PixelRect region, Color color)
    {
        Scissor(region);
        _gl.ClearColor(color.R, color.G, color.B, color.A);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    public void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> indices, ReadOnlySpan<DrawCall> calls, ShaderValues globals)
    {
        if (calls.IsEmpty) return;
        _gl.BufferData(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StreamDraw);
        _gl.BufferData(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StreamDraw);

        // A copy waits for everything that was drawn before it, so all copies come first.
        foreach (ref readonly var call in calls)
        {
            if (PlaceOfCopy(call, vertices[indices[call.FirstIndex]..]) is { } place) Copy(call.State, place);
        }

        foreach (ref readonly var call in calls)
        {
            if (PlaceOfCopy(call, vertices[indices[call.FirstIndex]..]) is not null) continue;
            Apply(call.State, globals);
            var offset = (void*)(call.FirstIndex * sizeof(int));
            _gl.DrawElements(PrimitiveType.Triangles, (uint)call.IndexCount, DrawElementsType.UnsignedInt, offset);
            _callsInScene++;
            if (IsSoftware && _callsInScene == MaxCallsInScene) FlushScene();
        }
    }

    /// <summary>Draws a region of the window: the frame inside <paramref name="place"/>, and the background colour outside.</summary>
    public void Show(RenderTexture frame, PixelRect place, PixelRect region, Color background)
    {
        _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        if (!place.Contains(region)) Clear(region, background);
        var shown = region.Intersect(place);
        Copy(frame, shown.Moved(-place.Left, -place.Bottom), shown);
    }

    /// <summary>Copies pixels without scaling to the current target.</summary>
    public void Copy(Texture source, PixelRect from, PixelRect to)
    {
        Scissor(to);
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Textures.FramebufferOf(source));
        _gl.BlitFramebuffer(
            from.Left, from.Bottom, from.Right, from.Top, to.Left, to.Bottom, to.Right, to.Top,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    /// <summary>Red, green, blue and alpha of each pixel, bottom row first.</summary>
    public byte[] Read(RenderTexture source)
    {
        var pixels = new byte[source.Width * source.Height * 4];
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Textures.FramebufferOf(source));
        _gl.ReadPixels(0, 0, (uint)source.Width, (uint)source.Height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        return pixels;
    }

    /// <summary>
    /// With software rendering, copying an opaque picture is several times faster than drawing it with a shader.
    /// </summary>
    /// <returns>The pixels of the whole picture, or null if it has to be drawn.</returns>
    private PixelRect? PlaceOfCopy(in DrawCall call, ReadOnlySpan<Vertex> quad)
    {
        if (!IsSoftware || !call.IsLowest || call.IndexCount != 6) return null;
        if (call.State is not { IsTexelExact: true, Blends: false, RoundClip: null }) return null;
        var isMirrored = quad[2].Position.X < quad[0].Position.X || quad[2].Position.Y < quad[0].Position.Y;
        if (isMirrored || (quad[0].PackedColor & quad[0].PackedTint) != uint.MaxValue) return null;
        return PixelRect.Nearest(new Rect(quad[0].Position, quad[2].Position - quad[0].Position), Matrix3x2.Identity);
    }

    private void Copy(in DrawState picture, PixelRect place)
    {
        var target = place.Intersect(picture.Scissor);
        Copy(picture.Texture!, target.Moved(-place.Left, -place.Bottom), target);
    }

    /// <summary>
    /// The software renderer collects draw calls, 64 KB each, and draws nothing until they are flushed. Flushing every few calls keeps that
    /// memory small. The fence does so if the user lets the renderer draw on threads of its own, while more calls are collected.
    /// </summary>
    private void FlushScene()
    {
        var start = Stopwatch.GetTimestamp();
        if (_sceneDone != 0)
        {
            _gl.ClientWaitSync(_sceneDone, SyncObjectMask.Bit, ulong.MaxValue);
            _gl.DeleteSync(_sceneDone);
        }

        _sceneDone = _gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
        _callsInScene = 0;
        _gl.Flush();
        WaitTime += Stopwatch.GetElapsedTime(start);
    }

    private void Apply(in DrawState state, ShaderValues globals)
    {
        var inputs = state.Inputs(globals);
        var variant = (state.Shader, Keywords: inputs.Keywords(), IsMasked: state.RoundClip.HasValue);
        if (!_programs.TryGetValue(variant, out var program))
        {
            program = GlProgram.Compile(_gl, state.Shader, variant.Keywords, variant.IsMasked);
            _programs[variant] = program;
        }

        program.Use(_targetSize, state.RoundClip, inputs, Textures);
        Textures.Bind(state.Texture);
        _gl.BindSampler(0, state.IsTexelExact ? _exactSampler : 0);
        if (state.Blends) _gl.Enable(EnableCap.Blend);
        else _gl.Disable(EnableCap.Blend);
        Scissor(state.Scissor);
    }

    private void Scissor(PixelRect region) => _gl.Scissor(region.Left, region.Bottom, (uint)region.Width, (uint)region.Height);

    private uint CreateExactSampler()
    {
        var sampler = _gl.GenSampler();
        _gl.SamplerParameter(sampler, SamplerParameterI.MinFilter, (int)GLEnum.Nearest);
        _gl.SamplerParameter(sampler, SamplerParameterI.MagFilter, (int)GLEnum.Nearest);
        _gl.SamplerParameter(sampler, SamplerParameterI.WrapS, (int)GLEnum.ClampToEdge);
        _gl.SamplerParameter(sampler, SamplerParameterI.WrapT, (int)GLEnum.ClampToEdge);
        return sampler;
    }

    private void DescribeVertices()
    {
        (string Field, int Count, bool IsBytes)[] attributes =
        [
            (nameof(Vertex.Position), 2, false), (nameof(Vertex.Uv), 2, false),
            (nameof(Vertex.Uv1), 4, false), (nameof(Vertex.Uv2), 4, false), (nameof(Vertex.Uv3), 4, false),
            (nameof(Vertex.PackedColor), 4, true), (nameof(Vertex.PackedTint), 4, true),
        ];
        foreach (var (index, (field, count, isBytes)) in attributes.Index())
        {
            var type = isBytes ? VertexAttribPointerType.UnsignedByte : VertexAttribPointerType.Float;
            _gl.EnableVertexAttribArray((uint)index);
            _gl.VertexAttribPointer((uint)index, count, type, isBytes, (uint)sizeof(Vertex), (void*)Marshal.OffsetOf<Vertex>(field));
        }
    }
}
