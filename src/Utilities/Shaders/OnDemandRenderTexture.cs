namespace Tarnwick.Utils;

/// <summary>Render textures that are created at their first use.</summary>
public static partial class OnDemandRenderTexture
{
    /// <summary>Points a global shader texture at the buffer.</summary>
    public static void Set(this ShaderProperty.TextureValue property, RenderTextureBufferBase buffer) =>
        property.GlobalValue = buffer.GetOrCreateTexture;

    /// <summary>A render texture with a version number for its content.</summary>
    public abstract partial class RenderTextureBufferBase
    {
        /// <summary>The owner increments it for every new picture.</summary>
        public int Version { get; set; }

        public abstract RenderTexture GetOrCreateTexture { get; }

        public static void BlitInternal(RenderTextureBufferBase from, RenderTextureBufferBase to, Shader? shader = null) =>
            RenderTextureBlit.Blit(from.GetOrCreateTexture, to.GetOrCreateTexture, shader);
    }

    /// <summary>A texture of the canvas's size in pixels, recreated when that changes.</summary>
    public sealed partial class ScreenSize(string name) : RenderTextureBufferBase
    {
        public RenderTexture? GetIfExists { get; private set; }

        public override RenderTexture GetOrCreateTexture
        {
            get
            {
                var (width, height) = ((int)Screen.Viewport.Width, (int)Screen.Viewport.Height);
                if (GetIfExists?.Width == width && GetIfExists.Height == height) return GetIfExists;

                // The window can be resized during an effect, which then continues with the old picture, stretched.
                using var old = GetIfExists;
                GetIfExists = new RenderTexture(width, height) { Name = name };
                if (old is not null) RenderTextureBlit.Blit(old, GetIfExists);
                return GetIfExists;
            }
        }

        public bool IsInitialized
        {
            get => GetIfExists is not null;
            set
            {
                if (!value) GetIfExists?.Dispose();
                GetIfExists = value ? GetOrCreateTexture : null;
            }
        }
    }
}
