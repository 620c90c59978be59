namespace Tarnwick.Utils;

/// <summary>Values that have a default until they are set.</summary>
public static partial class Fallback
{
    /// <summary>A value for which the caller passes the default; the default is used until the value is set.</summary>
    public class FallbackValueGeneric<T>
    {
        public bool IsSet { get; set; }

        /// <summary>Reading it while unset logs an error and returns the type's default.</summary>
        public T? ManualValue
        {
            get
            {
                if (IsSet) return Stored;

                TwLog.ChillLogger.LogErrosExpOnly(static () => "Getting unset {0} Value. Returning default".F(typeof(T)), "FallBackInt");
                return default;
            }
            set
            {
                Stored = value;
                IsSet = true;
            }
        }

        protected T? Stored { get; private set; }

        public T Get(T defaultValue) => IsSet ? Stored! : defaultValue;

        public T Get(Func<T> defaultValueGetter) => IsSet ? Stored! : defaultValueGetter();
    }

    /// <summary>A whole number, which may be set from the start.</summary>
    public partial class Int : FallbackValueGeneric<int>
    {
        public Int(int? startValue = null)
        {
            if (startValue is { } value) ManualValue = value;
        }
    }

    /// <summary>An enumeration value kept as its number.</summary>
    public sealed class EnumValueUndefined(int? startValue = null) : Int(startValue)
    {
        public void SetManualEnum<T>(T value) where T : Enum => ManualValue = Convert.ToInt32(value);

        public T GetManualEnum<T>() where T : Enum => Stored.ToEnum<T>();
    }
}
