/*
 * Adds an inspector line to each kind of animator parameter. A trigger is a button; the kinds with
 * a value share one layout in ValueGeneric and supply only the control through EditValue. Changes
 * go through SetOn, so the remembered value and the animator stay in step.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class AnimatorValue
{
    private const int NameWidth = 90;

    public abstract partial class Base
    {
        /// <summary>One line that shows the parameter and changes it.</summary>
        public abstract void Inspect(Animator animator);
    }

    public sealed partial class Trigger
    {
        public override void Inspect(Animator animator)
        {
            if (Name.DuvoLabel().Click().Nl()) SetOn(animator);
        }
    }

    public abstract partial class ValueGeneric<T>
    {
        public override void Inspect(Animator animator)
        {
            // Compares the value sent last, which is zero before the first write: a handle with
            // default 1 offers the reset at once.
            var isDefault = EqualityComparer<T>.Default.Equals(_latestValue, defaultValue);
            if (!isDefault && Icon.Refresh.Click("Back to the default")) Reset(animator);

            Name.DuvoLabel(NameWidth).Write();
            // Must be a copy: if the field itself were edited, SetOn would find the values equal
            // and send nothing.
            var value = _latestValue;
            if (EditValue(ref value)) SetOn(value, animator);
            Nl();
        }

        protected abstract ChangesToken EditValue(ref T value);
    }

    public sealed partial class Float
    {
        protected override ChangesToken EditValue(ref float value) => Edit(ref value);
    }

    public sealed partial class Bool
    {
        protected override ChangesToken EditValue(ref bool value) => ToggleIcon(ref value);
    }

    public sealed partial class Integer
    {
        protected override ChangesToken EditValue(ref int value) => Edit(ref value);
    }
}
