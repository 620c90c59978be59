/*
 * Keeps an OpenGL copy of each texture, made when Bind or FramebufferOf first needs it, or by
 * Upload from a finished pixel block. Bind also sends rows that have changed since the last time.
 * A framebuffer is added only for textures that are copied from, read or drawn to. Copies stay
 * until one of the two delete methods removes them; a texture that is used again after that gets a
 * new copy.
 */
using Silk.NET.OpenGL;

namespace Engine.Drawing.OpenGl;

/// <summary>Manages the OpenGL textures for all <see cref="Texture"/> objects.</summary>
internal sealed unsafe class GlTextures(GL gl)
{
    private const TextureTarget Flat = TextureTarget.Texture2D;

    /// <summary>
    /// Framebuffer is 0 until FramebufferOf makes one; OpenGL never generates that name, as it
    /// means the window.
    /// </summary>
    private readonly Dictionary<Texture, (uint Name, uint Framebuffer)> _copies = [];
    private readonly HashSet<Texture> _rasters = [];
    /// <summary>
    /// Bound in place of disposed textures, so that a draw call still referring to one does not
    /// create its copy again.
    /// </summary>
    private readonly Texture _transparent = new(1, 1);

    public Texture Upload(PixelBlock block)
    {
        var texture = new Texture(block.Area.Width, block.Area.Height);
        Create(texture, InternalFormat.Rgba, PixelFormat.Bgra, (void*)block.Address);
        _rasters.Add(texture);
        return texture;
    }

    /// <summary>Binds a texture to the active unit, after sending its changes. Null binds a white texture.</summary>
    public void Bind(Texture? texture)
    {
        texture = texture is { IsDisposed: true } ? _transparent : texture ?? Texture.White;
        if (!_copies.TryGetValue(texture, out var copy))
        {
            // Create leaves the new texture bound and has sent all its pixels, so nothing else is
            // needed.
            Create(texture);
            return;
        }

        gl.BindTexture(Flat, copy.Name);
        if (!texture.Unsent.IsEmpty) SendChanges(texture);
    }

    public uint FramebufferOf(Texture texture)
    {
        if (!_copies.ContainsKey(texture)) Create(texture);
        // Read only after Create, which already adds a framebuffer for a render texture. That
        // inner call of FramebufferOf finds the entry in _copies, so the recursion ends.
        var (name, framebuffer) = _copies[texture];
        if (framebuffer != 0) return framebuffer;

        framebuffer = gl.GenFramebuffer();
        // Changes the read binding only, so the current drawing target stays bound.
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, Flat, name, 0);
        _copies[texture] = (name, framebuffer);
        return framebuffer;
    }

    public void DeleteDisposed()
    {
        // A Dictionary allows removing entries during the loop, but not adding them.
        foreach (var texture in _copies.Keys)
        {
            if (texture.IsDisposed) Delete(texture);
        }
    }

    /// <summary>For when another world is shown. It can reuse only the rasterised drawings.</summary>
    public void DeleteAllButRasters(Texture except)
    {
        // ToList finishes the query before Delete changes the dictionary it reads.
        foreach (var texture in _copies.Keys.Except(_rasters.Append(except)).ToList()) Delete(texture);
    }

    private static PixelFormat LayoutOf(Texture texture) => texture.Format == TextureFormat.Alpha ? PixelFormat.Red : PixelFormat.Rgba;

    private void Delete(Texture texture)
    {
        _copies.Remove(texture, out var copy);
        _rasters.Remove(texture);
        gl.DeleteTexture(copy.Name);
        if (copy.Framebuffer != 0) gl.DeleteFramebuffer(copy.Framebuffer);
    }

    private void Create(Texture texture)
    {
        if (texture is RenderTexture target)
        {
            CreateTarget(target);
            return;
        }

        var isAlpha = texture.Format == TextureFormat.Alpha;
        var format = isAlpha ? InternalFormat.R8 : InternalFormat.Rgba8;
        fixed (byte* pixels = texture.Pixels) Create(texture, format, LayoutOf(texture), pixels);
        // Sampling returns the single stored channel in all four, so a byte of 128 reads as about
        // 0.5 in each: white at half coverage, premultiplied.
        if (isAlpha) gl.TexParameter(Flat, GLEnum.TextureSwizzleRgba, [(int)GLEnum.Red, (int)GLEnum.Red, (int)GLEnum.Red, (int)GLEnum.Red]);
        texture.Unsent = default;
    }

    private void CreateTarget(RenderTexture target)
    {
        // The byte order of windows, so that a software renderer can copy the frame into the window without converting it.
        Create(target, target.IsFloat ? InternalFormat.Rgba16f : InternalFormat.Rgba, PixelFormat.Bgra, null);
        // A target can be created while another is being drawn to, so the binding is put back at
        // the end.
        var current = (uint)gl.GetInteger(GetPName.DrawFramebufferBinding);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, FramebufferOf(target));
        // The scissor would limit the clear to part of the texture, whose content is undefined
        // until then.
        gl.Disable(EnableCap.ScissorTest);
        gl.ClearBuffer(BufferKind.Color, 0, [0f, 0f, 0f, 0f]);
        gl.Enable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, current);
    }

    private void Create(Texture texture, InternalFormat format, PixelFormat layout, void* pixels)
    {
        var name = gl.GenTexture();
        var wrap = (int)(texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.BindTexture(Flat, name);
        // The default filter needs mipmaps, and without them the texture would be incomplete.
        gl.TexParameter(Flat, GLEnum.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(Flat, GLEnum.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(Flat, GLEnum.TextureWrapS, wrap);
        gl.TexParameter(Flat, GLEnum.TextureWrapT, wrap);
        gl.TexImage2D(Flat, 0, format, (uint)texture.Width, (uint)texture.Height, 0, layout, PixelType.UnsignedByte, pixels);
        _copies[texture] = (name, 0);
    }

    // Sends whole rows, because they are contiguous in memory.
    private void SendChanges(Texture texture)
    {
        var rows = texture.Unsent;
        var layout = LayoutOf(texture);
        // Length divided by height is the size of a row. With 128 bytes in 8 rows, a row has 16,
        // so changes from row 2 start at byte 32. The slice runs to the end of the picture, but
        // OpenGL reads only rows.Height rows.
        var changed = texture.Pixels[(texture.Pixels.Length / texture.Height * rows.Bottom)..];
        gl.TexSubImage2D(Flat, 0, 0, rows.Bottom, (uint)texture.Width, (uint)rows.Height, layout, PixelType.UnsignedByte, changed);
        texture.Unsent = default;
    }
}
