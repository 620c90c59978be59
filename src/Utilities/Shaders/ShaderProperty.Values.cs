/*
 * Defines how each kind of uniform is read from a material and written to it. A caller's value
 * passes through IndexGeneric, which stores it in LatestValue and then calls the SetOn(material)
 * overridden here, so these overrides write the remembered value. The two feature types have a
 * base that afterwards sets their keyword from DirectiveEnabledForLastValue. VectorArrayValue
 * stands apart: it derives from the untyped base and receives its array through GlobalValue.
 */
namespace Tarnwick.Utils;

public static partial class ShaderProperty
{
    /// <summary>A float uniform.</summary>
    public sealed partial class FloatValue(string? name = null) : IndexGeneric<float>(name)
    {
        /// <summary>
        /// Null for a handle without limits. It only guides the editor: values set by code are not
        /// clamped to it.
        /// </summary>
        private readonly (float Min, float Max)? _range;

        /// <summary>A developer page offers only the range from <paramref name="min"/> to <paramref name="max"/>.</summary>
        public FloatValue(string name, float min, float max) : this(name) => _range = (min, max);

        public override float Get(ShaderValues material) => material.GetFloat(Id);

        public override void SetOn(ShaderValues material) => material.SetFloat(Id, LatestValue);
    }

    /// <summary>A float whose keyword is on while it is above 0.</summary>
    public sealed partial class FloatFeature(string name, string featureDirective)
        : IndexWithShaderFeatureGeneric<float>(name, featureDirective)
    {
        /// <summary>
        /// float.Epsilon is the smallest positive float, not a rounding tolerance, so the limit is
        /// about 1.4e-44. Even 0.000001 turns the keyword on, while 0 and negative values turn it
        /// off.
        /// </summary>
        protected override bool DirectiveEnabledForLastValue => LatestValue > float.Epsilon * 10;

        public override float Get(ShaderValues material) => material.GetFloat(Id);

        public override void SetOn(ShaderValues material) => material.SetFloat(Id, LatestValue);
    }

    /// <summary>A colour whose keyword is on while it can be seen.</summary>
    public sealed partial class ColorFeature(string name, string featureDirective)
        : IndexWithShaderFeatureGeneric<Color>(name, featureDirective)
    {
        /// <summary>
        /// Alpha alone decides: opaque black turns the keyword on, white with alpha 0.005 leaves it
        /// off.
        /// </summary>
        protected override bool DirectiveEnabledForLastValue => LatestValue.A > 0.01f;

        public override Color Get(ShaderValues material) => material.GetColor(Id);

        public override void SetOn(ShaderValues material) => material.SetColor(Id, LatestValue);
    }

    /// <summary>A colour, written unchanged or converted to linear colour space.</summary>
    public sealed partial class ColorFloat4Value : IndexGeneric<Color>
    {
        public ColorFloat4Value(string? name = null, Color? startingColor = null, bool convertToLinear = false) : base(name)
        {
            // Only the remembered value starts as grey; nothing is written to a material or the
            // globals yet.
            LatestValue = startingColor ?? new Color(0.5f, 0.5f, 0.5f);
            ConvertToLinear = convertToLinear;
        }

        /// <summary>
        /// Takes effect at the next write; what has already been written stays as it is.
        /// </summary>
        public bool ConvertToLinear { get; set; }

        /// <summary>
        /// Converted at each write while LatestValue keeps the unconverted colour, so repeated
        /// writes do not convert twice. A channel of 0.5 becomes about 0.214; alpha is passed on
        /// unchanged.
        /// </summary>
        public Color ConvertedColor =>
            ConvertToLinear ? new Color(Linear(LatestValue.R), Linear(LatestValue.G), Linear(LatestValue.B), LatestValue.A) : LatestValue;

        public override Color Get(ShaderValues material) => material.GetColor(Id);

        public override void SetOn(ShaderValues material) => material.SetColor(Id, ConvertedColor);

        // The sRGB curve.
        private static float Linear(float channel) => channel <= 0.04045f ? channel / 12.92f : MathF.Pow((channel + 0.055f) / 1.055f, 2.4f);
    }

    /// <summary>A vec4 uniform, or a shorter vector.</summary>
    public sealed partial class VectorValue(string? name = null) : IndexGeneric<Vector4>(name)
    {
        public override Vector4 Get(ShaderValues material) => material.GetVector(Id);

        public override void SetOn(ShaderValues material) => material.SetVector(Id, LatestValue);
    }

    /// <summary>A mat4 uniform.</summary>
    public sealed partial class MatrixValue(string? name = null) : IndexGeneric<Matrix4x4>(name)
    {
        public override Matrix4x4 Get(ShaderValues material) => material.GetMatrix(Id);

        public override void SetOn(ShaderValues material) => material.SetMatrix(Id, LatestValue);
    }

    /// <summary>An array uniform. Its length is fixed by the first write; another length is logged as an error.</summary>
    public sealed partial class VectorArrayValue(string name) : BaseShaderPropertyIndex(name)
    {
        private readonly Fallback.Int _arraySize = new();
        private Vector4[] _vectorArray = [];

        public Vector4[] GlobalValue
        {
            // Asks the globals rather than _vectorArray, and gives an empty array instead of null
            // when they hold none.
            get => Shader.Globals.GetVectorArray(Id) ?? [];
            set
            {
                // At the first write no length is fixed yet, so Get returns value.Length and the
                // next line keeps it. If the first array has 8 elements and a later one 4,
                // firstLength is still 8 and the mismatch is logged.
                var firstLength = _arraySize.Get(value.Length);
                _arraySize.ManualValue = firstLength;
                if (firstLength != value.Length)
                {
                    TwLog.ChillLogger.LogErrorOnce(
                        $"Trying to SetGlobalVectorArray of size {value.Length} while previous length was {firstLength}. Unsupported.",
                        "GlArSet");
                }

                // Keeps the caller's array itself, not a copy, so elements changed afterwards are
                // included in the next SetOn.
                _vectorArray = value;
                SetOn(Shader.Globals);
            }
        }

        public override void SetOn(ShaderValues material) => material.SetVectorArray(Id, _vectorArray);
    }
}
