namespace Tarnwick.Utils;

/// <summary>
/// Typed handles of an animator's parameters. A handle remembers what it sent last, so that setting it in every frame costs nothing.
/// </summary>
public static partial class AnimatorValue
{
    public static void Reset(this IEnumerable<Base> values, Animator animator)
    {
        foreach (var value in values) value.Reset(animator);
    }

    /// <summary>A parameter by its name.</summary>
    public abstract partial class Base(string name)
    {
        protected string Name { get; } = name;

        /// <summary>Clears a trigger; gives a value back its default.</summary>
        public abstract void Reset(Animator animator);
    }

    /// <summary>Starts a state once.</summary>
    public sealed partial class Trigger(string name) : Base(name)
    {
        public void SetOn(Animator animator) => animator.SetTrigger(Name);

        public override void Reset(Animator animator) => animator.ResetTrigger(Name);
    }

    /// <summary>A parameter with a value. Before the first write the handle takes it for zero, whatever its default.</summary>
    public abstract partial class ValueGeneric<T>(string name, T defaultValue) : Base(name) where T : struct
    {
        private T _latestValue;

        public T Get() => _latestValue;

        /// <summary>False, without touching the animator, when the value is the one that was sent last.</summary>
        public bool SetOn(T value, Animator animator)
        {
            if (EqualityComparer<T>.Default.Equals(value, _latestValue)) return false;

            _latestValue = value;
            SetInternal(value, animator);
            return true;
        }

        public override void Reset(Animator animator) => SetOn(defaultValue, animator);

        protected abstract void SetInternal(T value, Animator animator);
    }

    /// <summary>A fraction.</summary>
    public sealed partial class Float(string name, float defaultValue) : ValueGeneric<float>(name, defaultValue)
    {
        protected override void SetInternal(float value, Animator animator) => animator.SetFloat(Name, value);
    }

    /// <summary>A flag.</summary>
    public sealed partial class Bool(string name, bool defaultValue) : ValueGeneric<bool>(name, defaultValue)
    {
        protected override void SetInternal(bool value, Animator animator) => animator.SetBool(Name, value);
    }

    /// <summary>A whole number.</summary>
    public sealed partial class Integer(string name, int defaultValue) : ValueGeneric<int>(name, defaultValue)
    {
        protected override void SetInternal(int value, Animator animator) => animator.SetInteger(Name, value);
    }
}
