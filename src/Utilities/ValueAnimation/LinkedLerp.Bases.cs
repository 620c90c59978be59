/*
 * Supplies the part of a group member that depends on its type of value. In a pass, Portion uses
 * Distance to find how far the member may go; Lerp then asks HasArrived and writes the result of
 * Step into CurrentValue, which derived classes can bind to an object. For storage, the settings
 * of the base go under a nested tag, so their keys cannot clash with those added here.
 */
namespace Tarnwick.Lerp;

// For each type of value: its distance, its interpolation and how it is stored.
public static partial class LinkedLerp
{
    /// <summary>An animated number.</summary>
    public abstract partial class BaseFloatLerp(string name, float maxSpeed) : BaseLerpGeneric<float>(name, maxSpeed)
    {
        /// <summary>
        /// False stops only the writing. Portion does not ask it, so the distance still slows the
        /// group.
        /// </summary>
        protected virtual bool CanLerp => true;

        protected override float Distance => MathF.Abs(TargetValue - CurrentValue);

        protected override bool HasArrived => Mathf.Approximately(CurrentValue, TargetValue);

        /// <summary>
        /// Stores the settings only, neither the target nor the current value.
        /// </summary>
        public override CfgEncoder Encode() => new CfgEncoder().Add(BaseTag, base.Encode());

        public override void DecodeTag(string key, CfgData data)
        {
            if (key == BaseTag) data.ToDelegate(base.DecodeTag);
        }

        protected override bool LerpInternal(float linkedPortion) => CanLerp && base.LerpInternal(linkedPortion);

        protected override float Step(float portion) => float.Lerp(CurrentValue, TargetValue, portion);
    }

    /// <summary>A member that also stores a value, which is read back as its target.</summary>
    public abstract partial class StoredTargetLerp<T>(string name, float maxSpeed, string tag, Func<CfgData, T> read)
        : BaseLerpGeneric<T>(name, maxSpeed) where T : struct
    {
        public override CfgEncoder Encode() => new CfgEncoder().Add(BaseTag, base.Encode()).Add(tag, EncodeValue());

        public override void DecodeTag(string key, CfgData data)
        {
            if (key == BaseTag) data.ToDelegate(base.DecodeTag);
            // Only the target is set, so the value moves there in later passes. The tag must
            // differ from BaseTag, or both branches would read the same data.
            if (key == tag) TargetValue = read(data);
        }

        protected abstract CfgEncoder EncodeValue();
    }

    /// <summary>A point that moves in a straight line.</summary>
    public abstract partial class BaseVector2Lerp(string name, float maxSpeed)
        : StoredTargetLerp<Vector2>(name, maxSpeed, "t", data => data.ToVector2())
    {
        protected override float Distance => Vector2.Distance(CurrentValue, TargetValue);

        /// <summary>
        /// The tolerance is a squared length, so the distance is squared too.
        /// </summary>
        protected override bool HasArrived => Distance * Distance < TwMath.EqualDistanceSquared;

        protected override Vector2 Step(float portion) => Vector2.Lerp(CurrentValue, TargetValue, portion);

        /// <summary>
        /// Stores the current point: saved midway, it is read back as a target at that place.
        /// </summary>
        protected override CfgEncoder EncodeValue() => CurrentValue.Encode();
    }

    /// <summary>A rotation, whose distance is measured in degrees.</summary>
    public abstract partial class BaseQuaternionLerp(string name, float maxSpeed)
        : StoredTargetLerp<Quaternion>(name, maxSpeed, "t", data => data.ToQuaternion())
    {
        protected override float Distance => TwMath.AngleBetween(CurrentValue, TargetValue);

        protected override bool HasArrived => TwMath.SameQuaternion(CurrentValue, TargetValue);

        protected override Quaternion Step(float portion) => LerpUtils.LerpRotation(CurrentValue, TargetValue, portion);

        protected override CfgEncoder EncodeValue() => TargetValue.Encode();
    }

    /// <summary>A colour, whose initial target is white.</summary>
    public abstract partial class BaseColorLerp : StoredTargetLerp<Color>
    {
        /// <summary>
        /// The TargetValue setter is virtual, so an override runs here before the body of the
        /// derived constructor.
        /// </summary>
        protected BaseColorLerp(string name, float maxSpeed)
            : base(name, maxSpeed, "col", data => data.ToColor()) => TargetValue = Color.White;

        /// <summary>
        /// Black to white counts 3 × 0.33 = 0.99, about as much as alpha from 0 to 1, so either
        /// takes about a second at speed 1.
        /// </summary>
        protected override float Distance => CurrentValue.DistanceRgba(TargetValue);

        protected override bool HasArrived => TwMath.SameColor(CurrentValue, TargetValue);

        protected override Color Step(float portion) => Color.Lerp(CurrentValue, TargetValue, portion);

        protected override CfgEncoder EncodeValue() => TargetValue.Encode();
    }
}
