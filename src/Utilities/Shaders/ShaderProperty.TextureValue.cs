/*
 * Remembers a texture and writes it to materials or to the globals. A handle can also own a
 * companion vector, created by the constructor's flag or by the first GetScreenFillAspect; once it
 * exists, each global write refreshes it. Tiling and offset are not remembered here but live in
 * the material. Encoding covers the name and the usage tags, not the texture.
 */
namespace Tarnwick.Utils;

public static partial class ShaderProperty
{
    /// <summary>A sampler, with its tiling and offset.</summary>
    public sealed partial class TextureValue : IndexGeneric<Texture?>
    {
        private const string FILL_ASPECT_RATION_SUFFIX = "_ScreenFillAspect";

        private List<string> _usageTags = [];
        private VectorValue? _screenFillAspect;

        /// <param name="setScreenFillAspect">Makes every global write call <see cref="Set_ScreenFillAspect"/> too.</param>
        public TextureValue(string? name = null, bool setScreenFillAspect = false) : base(name)
        {
            if (setScreenFillAspect) GetScreenFillAspect();
        }

        public override Texture? Get(ShaderValues material) => material.GetTexture(Id);

        public override void SetOn(ShaderValues material) => material.SetTexture(Id, LatestValue);

        public override void SetGlobal(Texture? value)
        {
            // Must come first: it stores the texture in LatestValue, from which
            // Set_ScreenFillAspect takes the size.
            base.SetGlobal(value);
            if (_screenFillAspect is not null) Set_ScreenFillAspect();
        }

        public Vector2 GetOffset(Material? material) => material?.GetTiling(Id).Min ?? Vector2.Zero;

        public Vector2 GetTiling(Material? material) => material?.GetTiling(Id).Size ?? Vector2.One;

        /// <summary>
        /// The material takes offset (Min) and tiling (Size) as one Rect, so the half that should
        /// stay is read back first.
        /// </summary>
        public void SetOffset(Material? material, Vector2 value) => Set(material, new Rect(value, GetTiling(material)));

        public void SetTiling(Material? material, Vector2 value) => Set(material, new Rect(GetOffset(material), value));

        public void Set(Material? material, Rect offsetAndTiling) => material?.SetTiling(Id, offsetAndTiling);

        public TextureValue AddUsageTag(string tag)
        {
            _usageTags.AddIfNew(tag);
            return this;
        }

        public bool HasUsageTag(string tag) => _usageTags.Contains(tag);

        public VectorValue GetScreenFillAspect() => _screenFillAspect ??= new VectorValue(Name + FILL_ASPECT_RATION_SUFFIX);

        /// <summary>Tells shaders which part of the texture fills the screen undistorted (xy) and the size of a texel (zw).</summary>
        public void Set_ScreenFillAspect()
        {
            // With no texture there is no size to divide by, and the vector keeps its previous
            // value.
            if (LatestValue is not { } texture) return;

            var size = new Vector2(texture.Width, texture.Height);
            var scale = Screen.Viewport.Size / size;
            // Dividing by the larger scale makes that axis 1 and the other the visible share. A
            // 1024 x 1024 texture on a 1920 x 1080 screen has scales 1.875 and about 1.055, so xy
            // is (1, 0.5625) and zw is 1/1024 each.
            GetScreenFillAspect().GlobalValue = (scale / MathF.Max(scale.X, scale.Y)).ToVector4(Vector2.One / size);
        }

        /// <summary>
        /// The base's data is nested under "b", which keeps its keys apart from those used here.
        /// DecodeTag has to match both keys.
        /// </summary>
        public override CfgEncoder Encode() => new CfgEncoder().Add("b", base.Encode()).Add("tgs", _usageTags);

        public override void DecodeTag(string key, CfgData data)
        {
            if (key == "b") data.ToDelegate(base.DecodeTag);
            if (key == "tgs") data.ToList(out _usageTags);
        }
    }
}
