using System.Diagnostics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Shader = Engine.Drawing.Materials.Shader;

namespace Engine.Drawing.OpenGl;

/// <summary>Everything that is asked of OpenGL. The scissor test is always on.</summary>
internal sealed unsafe class GlDevice
{
    private const int MostCallsInScene = 32;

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
        IsSoftware = _gl.GetStringS(StringName.Renderer).StartsWith("llvmpipe", StringComparison.Ordinal);
    }

    public GlTextures Textures { get; }

    public int MaxTextureSize => _gl.GetInteger(GetPName.MaxTextureSize);

    /// <summary>In software, a swap leaves the buffer behind the window as it is. Graphics cards promise nothing.</summary>
    public bool KeepsWindowContent => IsSoftware;

    /// <summary>How long drawing has stood still so far, waiting for the pixels of earlier calls.</summary>
    public TimeSpan Waited { get; private set; }

    private bool IsSoftware { get; }

    public void Target(RenderTexture target)
    {
        // In software, every target that waits for its pixels takes another 1.5 MB, and keeps them for good.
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
        foreach (ref readonly var call in calls)
        {
            if (TryCopy(call, vertices[indices[call.FirstIndex]..])) continue;
            Apply(call.State, globals);
            var offset = (void*)(call.FirstIndex * sizeof(int));
            _gl.DrawElements(PrimitiveType.Triangles, (uint)call.IndexCount, DrawElementsType.UnsignedInt, offset);
            if (IsSoftware && ++_callsInScene == MostCallsInScene) HandOverScene();
        }
    }

    /// <summary>Renews a region of the window: the frame where it has its place, the ground elsewhere.</summary>
    public void Show(RenderTexture frame, PixelRect place, PixelRect region, Color ground)
    {
        _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        if (!place.Contains(region)) Clear(region, ground);
        var shown = region.Intersect(place);
        Copy(frame, shown.Moved(-place.Left, -place.Bottom), shown);
    }

    /// <summary>Copies pixels, one to one, to the present target.</summary>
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
    /// In software, copying an opaque picture is several times quicker than any shader that reads it. But a copy first waits for all
    /// that was drawn before it, so it pays only for a backdrop.
    /// </summary>
    private bool TryCopy(in DrawCall call, ReadOnlySpan<Vertex> quad)
    {
        if (call.IndexCount != 6) return false;
        if (call.State is not { IsTexelExact: true, Blends: false, RoundClip: null, Texture: { } picture }) return false;
        var place = PixelRect.Nearest(new Rect(quad[0].Position, quad[2].Position - quad[0].Position), Matrix3x2.Identity);
        var isMirrored = quad[2].Position.X < quad[0].Position.X || quad[2].Position.Y < quad[0].Position.Y;
        if (isMirrored || (quad[0].PackedColor & quad[0].PackedTint) != uint.MaxValue) return false;

        var target = place.Intersect(call.State.Scissor);
        if (target.Size < _targetSize.X * _targetSize.Y / 2) return false;
        Copy(picture, target.Moved(-place.Left, -place.Bottom), target);
        return true;
    }

    /// <summary>
    /// In software, calls gather in a scene, 64 KB each, and no pixel is drawn before it ends. So the calls are handed over a few at a
    /// time: one scene is drawn while the next one fills, and there are never more than these two.
    /// </summary>
    private void HandOverScene()
    {
        if (_sceneDone != 0)
        {
            var start = Stopwatch.GetTimestamp();
            _gl.ClientWaitSync(_sceneDone, SyncObjectMask.Bit, ulong.MaxValue);
            _gl.DeleteSync(_sceneDone);
            Waited += Stopwatch.GetElapsedTime(start);
        }

        (_sceneDone, _callsInScene) = (_gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None), 0);
        _gl.Flush();
    }

    private void Apply(in DrawState state, ShaderValues globals)
    {
        var inputs = new ShaderInputs(state.Shader, state.Material, globals);
        var variant = (state.Shader, Keywords: inputs.Keywords(), IsMasked: state.RoundClip.HasValue);
        if (!_programs.TryGetValue(variant, out var program))
            program = _programs[variant] = GlProgram.Compile(_gl, state.Shader, variant.Keywords, variant.IsMasked);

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
