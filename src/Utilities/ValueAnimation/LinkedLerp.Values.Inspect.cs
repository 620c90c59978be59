/*
 * Adds the target to the inspectors of lerps that store one, and gives some kinds their own line
 * in a list. StoredTargetLerp draws the fields of its base, then the target through EditTarget,
 * which the concrete kinds pass to the Edit overload for their type. In lists, FloatValue and
 * QuaternionValue offer the target in place of the speed.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Lerp;

public static partial class LinkedLerp
{
    private const int NameWidth = 90;

    public abstract partial class StoredTargetLerp<T>
    {
        /// <summary>Another speed stops the value where it is.</summary>
        protected virtual bool StopsOnEdit => true;

        public override void Inspect()
        {
            // Starts before the base draws and is read before the target is drawn, so only edits
            // of the base's fields stop the value.
            var changes = ChangeTrackStart();
            base.Inspect();
            if (changes && StopsOnEdit) TargetValue = CurrentValue;
            // Read after the possible stop, so that the field shows the new target and cannot
            // write the old one back.
            var target = TargetValue;
            if (Enabled && EditTarget("Target".DuvoLabel(NameWidth), ref target).Nl()) TargetValue = target;
        }

        /// <summary>
        /// The result tells whether the user changed something; only then does the caller store
        /// what is in target.
        /// </summary>
        protected abstract ChangesToken EditTarget(TextLabel label, ref T target);
    }

    public abstract partial class BaseVector2Lerp
    {
        public override void InspectInList(ref int edited, int ind)
        {
            var changes = ChangeTrackStart();
            base.InspectInList(ref edited, ind);
            // Opening the entry is a click too, but it sets edited to ind and must not stop the
            // value.
            if (changes && edited != ind) TargetValue = CurrentValue;
        }

        protected override ChangesToken EditTarget(TextLabel label, ref Vector2 target) => label.Edit(ref target);
    }

    public abstract partial class BaseQuaternionLerp
    {
        protected override ChangesToken EditTarget(TextLabel label, ref Quaternion target) => label.Edit(ref target);
    }

    public abstract partial class BaseColorLerp
    {
        /// <summary>
        /// A colour keeps fading to its target when its speed or mode is edited.
        /// </summary>
        protected override bool StopsOnEdit => false;

        protected override ChangesToken EditTarget(TextLabel label, ref Color target) => label.Edit(ref target);
    }

    public sealed partial class Vector3Value
    {
        protected override ChangesToken EditTarget(TextLabel label, ref Vector3 target) => label.Edit(ref target);
    }

    public sealed partial class FloatValue
    {
        public override void InspectInList(ref int edited, int ind)
        {
            var target = TargetValue;
            var name = GetReadOnlyName().DuvoLabel(NameWidth);
            // With MinMax the field gets both limits; without it, they are not passed on.
            if (MinMax ? name.Edit(ref target, Min, Max) : name.Edit(ref target)) TargetValue = target;
            if (Icon.Enter.Click()) edited = ind;
        }
    }

    public sealed partial class QuaternionValue
    {
        public override void InspectInList(ref int edited, int ind)
        {
            var target = TargetValue;
            if (GetReadOnlyName().DuvoLabel(NameWidth).Edit(ref target)) TargetValue = target;
            if (Icon.Enter.Click()) edited = ind;
        }
    }

    public sealed partial class GraphicAlpha
    {
        public override void Inspect()
        {
            base.Inspect();
            var isHidden = SetZeroOnStart;
            if ("Set zero On Start".DuvoLabel().ToggleIcon(ref isHidden).Nl()) SetZeroOnStart = isHidden;
        }
    }
}
