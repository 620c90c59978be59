namespace Tarnwick.Utils;

public static partial class OnDemandRenderTexture
{
    /// <summary>Two square textures for filters of several passes: each pass reads one and writes the other.</summary>
    public sealed partial class DoubleBuffer(string name, int size = 512, bool isFloat = false) : RenderTextureBufferBase, IGotReadOnlyName
    {
        private readonly int _size = PowerOfTwo(size);
        private readonly ShaderProperty.TextureValue _previousTexture = new("_PreviousTex");
        private bool _latestIsZero;
        private int _originalTexturesVersion;

        public RenderTexture[] RenderTextures => field ??= [Create(0), Create(1)];

        /// <summary>Holds the latest result.</summary>
        public ref RenderTexture Target => ref RenderTextures[_latestIsZero ? 0 : 1];

        public ref RenderTexture Previous => ref RenderTextures[_latestIsZero ? 1 : 0];

        public override RenderTexture GetOrCreateTexture => Target;

        public ScreenSize? OriginalSource { get; private set; }

        /// <summary>The global texture that shows the result.</summary>
        public ShaderProperty.TextureValue? ValueToUpdate { get; private set; }

        /// <summary>Whether the source still holds the picture that is being filtered.</summary>
        public bool IsTargetSet => OriginalSource?.Version == _originalTexturesVersion;

        public string GetReadOnlyName() => name;

        public void Swap() => _latestIsZero = !_latestIsZero;

        /// <summary>Copies the result back to the previous source, unless that has a newer picture, and sets a new source.</summary>
        public void TryReturnPreviousSetNew(ScreenSize newTarget)
        {
            if (IsTargetSet && OriginalSource != newTarget)
            {
                BlitInternal(this, OriginalSource!);
                ValueToUpdate?.Set(OriginalSource!);
                ValueToUpdate = null;
            }

            OriginalSource = newTarget;
            _originalTexturesVersion = newTarget.Version;
        }

        public void SetSourceAndTarget(ScreenSize sourceAndTarget, ShaderProperty.TextureValue shaderTexture, Shader? copyDownscale) =>
            SetSourceAndTarget(sourceAndTarget, sourceAndTarget, shaderTexture, copyDownscale);

        /// <summary>Takes a small copy of the source. The global texture shows the source itself until the first pass.</summary>
        public void SetSourceAndTarget(
            RenderTextureBufferBase source, ScreenSize target, ShaderProperty.TextureValue shaderTexture, Shader? copyDownscale)
        {
            TryReturnPreviousSetNew(target);
            BlitInternal(source, this, copyDownscale);
            ValueToUpdate = shaderTexture;
            shaderTexture.Set(source);
        }

        /// <summary>One pass of a filter.</summary>
        public void BlitToTarget(Shader shader)
        {
            Swap();
            RenderTextureBlit.Blit(Previous, Target, shader);
            if (IsTargetSet) ValueToUpdate?.Set(this);
        }

        /// <summary>Filters the caller's texture into the spare one, and exchanges the two.</summary>
        public void ReuseAndSwapPrevious(ref RenderTexture texture, Shader shader) => FilterAndExchange(texture, ref texture, shader);

        /// <summary>Filters the result, with the caller's texture as "_PreviousTex", into the spare one, and exchanges those two.</summary>
        public void BlitTargetWithPreviousAndSwap(ref RenderTexture texture, Shader shader)
        {
            _previousTexture.SetOn(RenderTextureBlit.MaterialReuse(shader), texture);
            FilterAndExchange(Target, ref texture, shader);
        }

        private static int PowerOfTwo(int size)
        {
            if (int.IsPow2(size)) return size;

            Log.Error("Creating a Texture that is not a power of two: " + size);
            var below = 1 << int.Log2(Math.Max(size, 1));
            return size - below < below * 2 - size ? below : below * 2;
        }

        private void FilterAndExchange(Texture source, ref RenderTexture texture, Shader shader)
        {
            RenderTextureBlit.Blit(source, Previous, shader);
            (Previous, texture) = (texture, Previous);
        }

        private RenderTexture Create(int index) => new(_size, _size) { Name = $"{name} {index}", IsFloat = isFloat };
    }
}
