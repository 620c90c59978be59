/*
 * Defines lerps for plain values that belong to no object or shader. The constructors decide
 * whether a value starts at rest or with a way to go. In saved data, the part of the base lies
 * under BaseTag with the kind's own keys beside it; DecodeTag receives one key at a time and
 * passes the nested part down.
 */
namespace Tarnwick.Lerp;

// Members that store their current value themselves; the owner copies it to wherever it is used.
public static partial class LinkedLerp
{
    /// <summary>A number whose initial target is its initial value.</summary>
    public sealed partial class FloatValue : BaseFloatLerp
    {
        /// <summary>
        /// Target and value are set together, so the number rests at initialValue until it is given
        /// another target.
        /// </summary>
        public FloatValue(string name = "Float Value", float initialValue = 1, float maxSpeed = 1) : base(name, maxSpeed) =>
            TargetAndCurrentValue = initialValue;

        /// <summary>
        /// Switches the range on. The initial value is passed on as it is and not fitted between
        /// min and max.
        /// </summary>
        public FloatValue(float initialValue, float maxSpeed, float min, float max, string name) : this(name, initialValue, maxSpeed)
        {
            MinMax = true;
            Min = min;
            Max = max;
        }

        /// <summary>Whether an editor offers only the range from <see cref="Min"/> to <see cref="Max"/>.</summary>
        public bool MinMax { get; set; }

        public float Min { get; set; }

        /// <summary>
        /// Together with the default Min of 0, this gives a range from 0 to 1 when only MinMax is
        /// switched on.
        /// </summary>
        public float Max { get; set; } = 1;

        public override CfgEncoder Encode()
        {
            var encoder = new CfgEncoder().Add(BaseTag, base.Encode()).Add("trgf", TargetValue).Add_Bool("rng", MinMax);
            // The limits are saved only while they are in use. Data without them leaves Min and
            // Max as they are when it is decoded.
            return MinMax ? encoder.Add("min", Min).Add("max", Max) : encoder;
        }

        /// <summary>
        /// Each key sets its own property, so their order does not matter, and an unknown key is
        /// skipped.
        /// </summary>
        public override void DecodeTag(string key, CfgData data)
        {
            switch (key)
            {
                case BaseTag: data.ToDelegate(base.DecodeTag); break;
                // Only the target is assigned, so the number moves to the loaded one from where it
                // is.
                case "trgf": TargetValue = data.ToFloat(); break;
                case "rng": MinMax = data.ToBool(); break;
                case "min": Min = data.ToFloat(); break;
                case "max": Max = data.ToFloat(); break;
            }
        }
    }

    /// <summary>A point in the plane, starting at zero.</summary>
    public sealed partial class Vector2Value(string name = "Vector2 value", float maxSpeed = 1) : BaseVector2Lerp(name, maxSpeed);

    /// <summary>A point in space, starting at zero.</summary>
    public sealed partial class Vector3Value(string name = "Vector3 value", float maxSpeed = 1)
        : StoredTargetLerp<Vector3>(name, maxSpeed, "t", data => data.ToVector3())
    {
        protected override float Distance => Vector3.Distance(CurrentValue, TargetValue);

        /// <summary>
        /// Squared because the tolerance is a squared distance: 0.1 away is compared as 0.01.
        /// </summary>
        protected override bool HasArrived => Distance * Distance < TwMath.EqualDistanceSquared;

        /// <summary>
        /// Covers a share of the way that is left: from (0, 0, 0) to (4, 0, 0), a portion of 0.25
        /// gives (1, 0, 0).
        /// </summary>
        protected override Vector3 Step(float portion) => Vector3.Lerp(CurrentValue, TargetValue, portion);

        protected override CfgEncoder EncodeValue() => CurrentValue.Encode();
    }

    /// <summary>A rotation in space.</summary>
    public sealed partial class QuaternionValue : BaseQuaternionLerp
    {
        /// <summary>
        /// A default argument has to be a constant, so null stands for no rotation given.
        /// </summary>
        public QuaternionValue(string name = "Quaternion value", Quaternion? initialValue = null, float maxSpeed = 1)
            : base(name, maxSpeed)
        {
            CurrentValue = initialValue ?? Quaternion.Identity;
            // A given rotation is value and target at once and starts at rest. Without one, the
            // two differ: the value is Identity, whose W is 1, and the target is Zero, whose four
            // components are all 0.
            TargetValue = initialValue ?? Quaternion.Zero;
        }

        public override CfgEncoder Encode() => new CfgEncoder().Add(BaseTag, base.Encode()).Add("trgf", TargetValue);

        public override void DecodeTag(string key, CfgData data)
        {
            if (key == BaseTag) data.ToDelegate(base.DecodeTag);
            // Uses the same key as FloatValue but reads four components, so the data of the two
            // kinds cannot be exchanged.
            if (key == "trgf") TargetValue = data.ToQuaternion();
        }
    }

    /// <summary>A colour that starts transparent.</summary>
    public sealed partial class ColorValue(string name = "Color value", float maxSpeed = 1) : BaseColorLerp(name, maxSpeed);
}
