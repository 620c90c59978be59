namespace Tarnwick.Lerp;

// Members that move an object. They are disabled without one, and so do not slow the group down.
public static partial class LinkedLerp
{
    /// <summary>A vector that is read from the object in each pass.</summary>
    public abstract class TransformVectorBase(GameObject? transform, string name, float maxSpeed) : BaseVector2Lerp(name, maxSpeed)
    {
        public override bool Enabled => base.Enabled && !transform.IsMissing();

        public override Vector2 CurrentValue
        {
            get => transform.IsMissing() ? TargetValue : Read(transform);
            set
            {
                if (!transform.IsMissing()) Write(transform, value);
            }
        }

        protected override bool WritesFirstValue => false;

        protected abstract Vector2 Read(GameObject target);

        protected abstract void Write(GameObject target, Vector2 value);
    }

    /// <summary>The object's pivot on the canvas.</summary>
    public sealed class TransformPosition(GameObject? transform, float maxSpeed) : TransformVectorBase(transform, "Position", maxSpeed)
    {
        protected override Vector2 Read(GameObject target) => target.CanvasPosition;

        protected override void Write(GameObject target, Vector2 value) => target.CanvasPosition = value;
    }

    /// <summary>The object's pivot in its parent.</summary>
    public sealed class TransformLocalPosition(GameObject? transform, float maxSpeed)
        : TransformVectorBase(transform, $"Local Position {transform?.Name ?? "NULL TF"}", maxSpeed)
    {
        protected override Vector2 Read(GameObject target) => target.LocalPosition;

        protected override void Write(GameObject target, Vector2 value) => target.LocalPosition = value;
    }

    /// <summary>The object's own scale.</summary>
    public sealed class TransformLocalScale(GameObject? transform, float maxSpeed) : TransformVectorBase(transform, "Local Scale", maxSpeed)
    {
        protected override Vector2 Read(GameObject target) => target.Scale;

        protected override void Write(GameObject target, Vector2 value) => target.Scale = value;
    }

    /// <summary>The size that is added to the distance between the anchors. For a side sized by its content: its length.</summary>
    public sealed class RectTransformSizeDelta(GameObject? transform, float maxSpeed)
        : TransformVectorBase(transform, "Size Delta", maxSpeed)
    {
        public void PortionX(LerpData ld, float x) => Portion(ld, CurrentValue.X(x));

        public void PortionY(LerpData ld, float y) => Portion(ld, CurrentValue.Y(y));

        protected override Vector2 Read(GameObject target) =>
            Vector2.ConditionalSelect(Vector2.IsNaN(target.Place.Size), target.Size, target.Place.Size);

        protected override void Write(GameObject target, Vector2 value)
        {
            var current = Read(target);
            if (!Mathf.Approximately(value.X, current.X)) target.SetSizeDeltaX(value.X);
            if (!Mathf.Approximately(value.Y, current.Y)) target.SetSizeDeltaY(value.Y);
        }
    }

    /// <summary>The object's rotation around the z axis, the only one that it has. The initial target is the current rotation.</summary>
    public sealed class TransformLocalRotation : BaseQuaternionLerp
    {
        private readonly GameObject? _transform;

        public TransformLocalRotation(GameObject? transform, float maxSpeed)
            : base($"Local Rotation{transform?.Name ?? "NULL TF"}", maxSpeed)
        {
            _transform = transform;
            TargetValue = CurrentValue;
        }

        public override bool Enabled => base.Enabled && !_transform.IsMissing();

        public override Quaternion CurrentValue
        {
            get => TwMath.RotationAroundZ(_transform?.Rotation ?? 0);
            set => _transform?.Rotation = float.RadiansToDegrees(2 * MathF.Atan2(value.Z, value.W));
        }

        protected override bool WritesFirstValue => false;
    }
}
