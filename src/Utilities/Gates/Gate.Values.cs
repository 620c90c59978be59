using System.Globalization;

namespace Tarnwick.Utils;

public static partial class Gate
{
    private const string UndefinedName = "NOT INIT";

    /// <summary>Stores the last accepted value. The first value always counts as a change.</summary>
    public abstract class GateGenericBase<T> : GateBase where T : struct
    {
        protected GateGenericBase(T? initialValue)
        {
            if (initialValue is { } value) SetValue(value);
        }

        public T CurrentValue { get; private set; }

        public bool IsDirty(T newValue) => !ValueIsDefined || DifferentFromPrevious(newValue);

        public bool TryChange(T value) => AcceptIf(IsDirty(value), value);

        public bool TryChange(T value, out bool wasInitialized)
        {
            wasInitialized = ValueIsDefined;
            return TryChange(value);
        }

        protected virtual bool DifferentFromPrevious(T newValue) => !EqualityComparer<T>.Default.Equals(newValue, CurrentValue);

        protected bool AcceptIf(bool changed, T value)
        {
            if (changed) SetValue(value);
            return changed;
        }

        protected void SetValue(T val)
        {
            CurrentValue = val;
            ValueIsDefined = true;
        }
    }

    /// <summary>For any type with value equality, such as a tuple.</summary>
    public sealed class GateGenericValue<T>() : GateGenericBase<T>(null) where T : struct;

    /// <summary>Lets a flipped flag pass.</summary>
    public sealed class Bool(bool? initialValue = null) : GateGenericBase<bool>(initialValue);

    /// <summary>Lets a changed whole number pass, such as a version.</summary>
    public sealed class Integer(int? initialValue = null) : GateGenericBase<int>(initialValue), IGotReadOnlyName
    {
        public string GetReadOnlyName() => ValueIsDefined ? CurrentValue.ToString(CultureInfo.InvariantCulture) : UndefinedName;
    }

    /// <summary>Lets a colour pass that differs from the last one in any channel.</summary>
    public sealed class ColorValue(Color? initialValue = null) : GateGenericBase<Color>(initialValue), IGotReadOnlyName
    {
        public bool TryChange32(byte r, byte g, byte b, byte a) => TryChange(new Color(r / 255f, g / 255f, b / 255f, a / 255f));

        public string GetReadOnlyName()
        {
            var color = CurrentValue;
            return ValueIsDefined
                ? string.Create(CultureInfo.InvariantCulture, $"RGBA({color.R:F3}, {color.G:F3}, {color.B:F3}, {color.A:F3})")
                : UndefinedName;
        }
    }
}
