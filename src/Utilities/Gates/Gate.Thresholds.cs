namespace Tarnwick.Utils;

public static partial class Gate
{
    /// <summary>A gate whose values have a distance, so that small changes can be ignored.</summary>
    public abstract class ThresholdGate<T>(T? initialValue) : GateGenericBase<T>(initialValue) where T : struct
    {
        public bool IsDirty(T newValue, double changeTreshold) =>
            !ValueIsDefined || LeavesNaN(newValue) || Exceeds(newValue, changeTreshold);

        public bool TryChange(T value, double changeTreshold) => AcceptIf(IsDirty(value, changeTreshold), value);

        public bool TryChange(T value, double changeTreshold, out bool wasInitialized)
        {
            wasInitialized = ValueIsDefined;
            return TryChange(value, changeTreshold);
        }

        protected abstract bool Exceeds(T newValue, double changeTreshold);

        protected abstract bool IsNaN(T value);

        // Every distance from NaN is NaN, so without this check no later value would count as a change.
        protected bool LeavesNaN(T newValue) => IsNaN(CurrentValue) && !IsNaN(newValue);
    }

    /// <summary>Accepts a change that is as large as the threshold.</summary>
    public abstract class NumberGate<T>(T? initialValue) : ThresholdGate<T>(initialValue) where T : struct, IFloatingPointIeee754<T>
    {
        private static readonly T SmallestChange = T.Epsilon * T.CreateChecked(10);

        protected override bool DifferentFromPrevious(T newValue) => T.Abs(newValue - CurrentValue) > SmallestChange || LeavesNaN(newValue);

        protected override bool Exceeds(T newValue, double changeTreshold) =>
            T.Abs(newValue - CurrentValue) >= T.CreateTruncating(changeTreshold);

        protected override bool IsNaN(T value) => T.IsNaN(value);
    }

    /// <summary>Lets a changed <see cref="double"/> pass.</summary>
    public sealed class Double(double? initialValue = null) : NumberGate<double>(initialValue);

    /// <summary>Lets a changed <see cref="float"/> pass.</summary>
    public sealed class Float(float? initialValue = null) : NumberGate<float>(initialValue);

    /// <summary>Accepts only a distance that is larger than the threshold.</summary>
    public abstract class VectorGate<T>(T? initialValue, Func<T, T, float> distanceSquared)
        : ThresholdGate<T>(initialValue) where T : struct
    {
        protected override bool DifferentFromPrevious(T newValue) =>
            !(distanceSquared(newValue, CurrentValue) < TwMath.EqualDistanceSquared);

        protected override bool Exceeds(T newValue, double changeTreshold) =>
            MathF.Sqrt(distanceSquared(newValue, CurrentValue)) > changeTreshold;

        protected override bool IsNaN(T value) => float.IsNaN(distanceSquared(value, default));
    }

    /// <summary>Lets a moved <see cref="Vector2"/> pass.</summary>
    public sealed class Vector2Value(Vector2? initialValue = null) : VectorGate<Vector2>(initialValue, Vector2.DistanceSquared);

    /// <summary>Lets a moved <see cref="Vector3"/> pass.</summary>
    public sealed class Vector3Value(Vector3? initialValue = null) : VectorGate<Vector3>(initialValue, Vector3.DistanceSquared);

    /// <summary>Lets a moved <see cref="Vector4"/> pass.</summary>
    public sealed class Vector4Value(Vector4? initialValue = null) : VectorGate<Vector4>(initialValue, Vector4.DistanceSquared);

    /// <summary>Its threshold is an angle in degrees.</summary>
    public sealed class QuaternionValue(Quaternion? initialValue = null) : ThresholdGate<Quaternion>(initialValue)
    {
        protected override bool DifferentFromPrevious(Quaternion newValue) => !TwMath.SameQuaternion(newValue, CurrentValue);

        protected override bool Exceeds(Quaternion newValue, double changeTreshold) =>
            TwMath.AngleBetween(newValue, CurrentValue) > changeTreshold;

        protected override bool IsNaN(Quaternion value) => float.IsNaN(value.LengthSquared());
    }
}
