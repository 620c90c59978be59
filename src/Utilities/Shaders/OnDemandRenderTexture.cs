namespace Tarnwick.Utils;

/// <summary>Off-screen pictures that exist only once they are used.</summary>
public static partial class OnDemandRenderTexture
{
    /// <summary>Points a global shader texture at the buffer.</summary>
    public static void Set(this ShaderProperty.TextureValue property, RenderTextureBufferBase buffer) =>
        property.GlobalValue = buffer.GetOrCreateTexture;

    /// <summary>A texture to draw into, and a count of the pictures that it has held.</summary>
    public abstract class RenderTextureBufferBase
    {
        /// <summary>The owner raises it whenever it puts a new picture in.</summary>
        public int Version { get; set; }

        public abstract RenderTexture GetOrCreateTexture { get; }

        public static void BlitInternal(RenderTextureBufferBase from, RenderTextureBufferBase to, Shader? shader = null) =>
            RenderTextureBlit.Blit(from.GetOrCreateTexture, to.GetOrCreateTexture, shader);
    }

    /// <summary>As large as the canvas is on the screen; made anew when that has changed.</summary>
    public sealed class ScreenSize(string name) : RenderTextureBufferBase
    {
        public RenderTexture? GetIfExists { get; private set; }

        public override RenderTexture GetOrCreateTexture
        {
            get
            {
                var (width, height) = ((int)Screen.Viewport.Width, (int)Screen.Viewport.Height);
                if (GetIfExists?.Width == width && GetIfExists.Height == height) return GetIfExists;

                // A window can be resized in the middle of an effect, which then goes on with the stretched picture.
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
