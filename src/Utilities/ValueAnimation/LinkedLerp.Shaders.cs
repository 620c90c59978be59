/*
 * Keeps the current value of a lerp in a ShaderProperty and sends it to the shader after each step
 * that moved it. LerpInternal leaves the step to its base and then calls Set, which chooses
 * between a material and the global input. The concrete kinds supply Distance, HasArrived and Step
 * for their type. Saved data is nested: each Encode puts the data of its base under BaseTag, the
 * concrete kinds add their target beside it, and DecodeTag unpacks it in the same order.
 */
namespace Tarnwick.Lerp;

// The kinds that move a shader input: that of a graphic's own material, of a given one or, with neither, the global one.
public static partial class LinkedLerp
{
    /// <summary>An input that is written whenever it has moved.</summary>
    public abstract class BaseShaderLerp<T>(ShaderProperty.IndexGeneric<T> property, float startingSpeed, Material? m, Graphic? renderer)
        : BaseLerpGeneric<T>(property.ToString(), startingSpeed) where T : struct
    {
        /// <summary>
        /// The graphic wins: m is ignored when both are given. It is asked at each read and not
        /// once at construction. A null result sends Set to the global input.
        /// </summary>
        public Material? Material => renderer is null ? m : renderer.MaterialWhatever();

        /// <summary>Written from outside, it reaches the shader in the next pass, even if it does not move there.</summary>
        public override T CurrentValue
        {
            get => property.LatestValue;
            set
            {
                // The property itself holds the value, so there is no second copy that could
                // differ from what is sent.
                property.LatestValue = value;
                // Without this, a value that already equals its target would count as finished and
                // not be sent.
                DefaultSet = false;
            }
        }

        /// <summary>
        /// Can be called directly when a change has to show at once, as the inspector of
        /// ShaderFloat does after an edit.
        /// </summary>
        public void Set()
        {
            if (Material is { } material) property.SetOn(material, CurrentValue);
            else property.SetGlobal();
        }

        public override CfgEncoder Encode() => new CfgEncoder().Add(BaseTag, base.Encode());

        public override void DecodeTag(string key, CfgData data)
        {
            // The delegate is bound to the version of the base class. The virtual one would bring
            // the nested tags back to the derived class, which does not know them, and they would
            // be lost.
            if (key == BaseTag) data.ToDelegate(base.DecodeTag);
        }

        protected override bool LerpInternal(float linkedPortion)
        {
            // False ends the pass without a write, so a value at rest causes no call to the
            // shader.
            if (!base.LerpInternal(linkedPortion)) return false;

            Set();
            return true;
        }
    }

    /// <summary>A number, which starts at rest.</summary>
    public partial class ShaderFloat : BaseShaderLerp<float>
    {
        /// <summary>
        /// The key of the target in saved data. The other kinds use different keys, so none reads a
        /// target of another type as its own. Renaming it loses the targets that are already saved.
        /// </summary>
        private const string TargetTag = "f";

        /// <summary>
        /// Here renderer comes before m, while ShaderColor and ShaderVector4 take m first, so
        /// positional arguments cannot be carried over from one kind to another.
        /// </summary>
        public ShaderFloat(string nName, float initialValue, float maxSpeed = 1, Graphic? renderer = null, Material? m = null)
            : this(new ShaderProperty.FloatValue(nName), initialValue, maxSpeed, renderer, m) { }

        /// <param name="featureDirective">The keyword that is on while the value is above 0.</param>
        public ShaderFloat(
            string nName, string featureDirective, float initialValue = 0, float maxSpeed = 1, Graphic? renderer = null, Material? m = null)
            : this(new ShaderProperty.FloatFeature(nName, featureDirective), initialValue, maxSpeed, renderer, m) { }

        /// <summary>
        /// Both public constructors end here. Setting target and value together leaves no distance
        /// to cover, so nothing moves until another target is given.
        /// </summary>
        private ShaderFloat(ShaderProperty.IndexGeneric<float> property, float initialValue, float maxSpeed, Graphic? renderer, Material? m)
            : base(property, maxSpeed, m, renderer) => TargetAndCurrentValue = initialValue;

        protected override float Distance => MathF.Abs(CurrentValue - TargetValue);

        /// <summary>
        /// Compares with a tolerance, because steps in floating point may end beside the target and
        /// not exactly on it.
        /// </summary>
        protected override bool HasArrived => Mathf.Approximately(CurrentValue, TargetValue);

        public override CfgEncoder Encode() => new CfgEncoder().Add(BaseTag, base.Encode()).Add(TargetTag, TargetValue);

        public override void DecodeTag(string key, CfgData data)
        {
            if (key == BaseTag) data.ToDelegate(base.DecodeTag);
            // Assigns the target and leaves the current value alone, so the number moves from
            // where it is to the loaded target.
            if (key == TargetTag) TargetValue = data.ToFloat();
        }

        /// <summary>
        /// The portion is a share of the way that is left, not of the whole way: from 2 to 6, a
        /// portion of 0.25 gives 3, and another 0.25 gives 3.75.
        /// </summary>
        protected override float Step(float portion) => float.Lerp(CurrentValue, TargetValue, portion);
    }

    /// <summary>A number with a keyword.</summary>
    public sealed class ShaderFloatFeature(
        string nName, string featureDirective, float initialValue = 0, float maxSpeed = 1, Graphic? renderer = null, Material? m = null)
        : ShaderFloat(nName, featureDirective, initialValue, maxSpeed, renderer, m);

    /// <summary>A colour, which fades to nothing until it is given a target.</summary>
    public sealed class ShaderColor : BaseShaderLerp<Color>
    {
        private const string TargetTag = "c";

        /// <summary>
        /// Sets the value but not the target, unlike ShaderFloat. For a colour that should stay,
        /// assign TargetValue as well.
        /// </summary>
        public ShaderColor(string nName, Color initialValue, float maxSpeed = 1, Material? m = null, Graphic? renderer = null)
            : base(new ShaderProperty.ColorFloat4Value(nName), maxSpeed, m, renderer) => CurrentValue = initialValue;

        /// <param name="shaderFeatureDirective">The keyword that is on while the colour can be seen.</param>
        public ShaderColor(
            string nName, Color initialValue, string shaderFeatureDirective, float maxSpeed = 1, Material? m = null,
            Graphic? renderer = null)
            : base(new ShaderProperty.ColorFeature(nName, shaderFeatureDirective), maxSpeed, m, renderer) => CurrentValue = initialValue;

        protected override float Distance => CurrentValue.DistanceRgba(TargetValue);

        protected override bool HasArrived => TwMath.SameColor(CurrentValue, TargetValue);

        public override CfgEncoder Encode() => new CfgEncoder().Add(BaseTag, base.Encode()).Add(TargetTag, TargetValue);

        public override void DecodeTag(string key, CfgData data)
        {
            if (key == BaseTag) data.ToDelegate(base.DecodeTag);
            if (key == TargetTag) TargetValue = data.ToColor();
        }

        protected override Color Step(float portion) => Color.Lerp(CurrentValue, TargetValue, portion);
    }

    /// <summary>A vector, which moves to zero until it is given a target.</summary>
    public sealed class ShaderVector4 : BaseShaderLerp<Vector4>
    {
        private const string TargetTag = "v4";

        public ShaderVector4(string nName, Vector4 initialValue, float maxSpeed = 1, Material? m = null, Graphic? renderer = null)
            : base(new ShaderProperty.VectorValue(nName), maxSpeed, m, renderer) => CurrentValue = initialValue;

        protected override float Distance => Vector4.Distance(CurrentValue, TargetValue);

        /// <summary>
        /// The tolerance is a squared distance, so Distance is squared to match it: for a distance
        /// of 0.1, it is 0.01 that is compared.
        /// </summary>
        protected override bool HasArrived => Distance * Distance < TwMath.EqualDistanceSquared;

        public override CfgEncoder Encode() => new CfgEncoder().Add(BaseTag, base.Encode()).Add(TargetTag, TargetValue);

        public override void DecodeTag(string key, CfgData data)
        {
            if (key == BaseTag) data.ToDelegate(base.DecodeTag);
            if (key == TargetTag) TargetValue = data.ToVector4();
        }

        protected override Vector4 Step(float portion) => Vector4.Lerp(CurrentValue, TargetValue, portion);
    }
}
