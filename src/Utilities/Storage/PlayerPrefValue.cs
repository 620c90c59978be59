namespace Tarnwick.Utils;

/// <summary>Typed settings in <see cref="Preferences"/>: read at first use, then cached; written at every change.</summary>
public static partial class PlayerPrefValue
{
    /// <summary>The setting of one key. After the first read it does not notice writes by other code.</summary>
    public abstract partial class BaseGeneric<T>(string key, T defaultValue)
    {
        private readonly T _defaultValue = defaultValue;
        private T _value = defaultValue;
        private bool? _setByUser;

        protected string Key { get; } = key;

        /// <summary>Whether a value was stored or set; false while the default applies.</summary>
        public bool SetByUser()
        {
            if (_setByUser is { } known) return known;

            var isStored = Preferences.Has(Key);
            if (isStored) _value = LoadValue(_defaultValue);
            _setByUser = isStored;
            return isStored;
        }

        public T GetValue() => SetByUser() ? _value : _defaultValue;

        public void SetValue(T value)
        {
            _value = value;
            _setByUser = true;
            SaveValue(value);
        }

        /// <summary>Stores the default; the entry stays.</summary>
        public void Clear() => SetValue(_defaultValue);

        public override string ToString() => GetValue()?.ToString() ?? "";

        protected abstract void SaveValue(T value);

        protected abstract T LoadValue(T fallback);
    }

    /// <summary>A stored whole number.</summary>
    public sealed partial class Int(string key, int defaultValue) : BaseGeneric<int>(key, defaultValue)
    {
        protected override void SaveValue(int value) => Preferences.SetInt(Key, value);

        protected override int LoadValue(int fallback) => Preferences.GetInt(Key, fallback);
    }

    /// <summary>A stored fraction.</summary>
    public sealed partial class Float(string key, float defaultValue) : BaseGeneric<float>(key, defaultValue)
    {
        protected override void SaveValue(float value) => Preferences.SetFloat(Key, value);

        protected override float LoadValue(float fallback) => Preferences.GetFloat(Key, fallback);
    }

    /// <summary>A stored text.</summary>
    public sealed partial class String(string key, string defaultValue) : BaseGeneric<string>(key, defaultValue)
    {
        protected override void SaveValue(string value) => Preferences.SetString(Key, value);

        protected override string LoadValue(string fallback) => Preferences.GetString(Key, fallback);
    }

    /// <summary>A flag, stored as 1 or 0.</summary>
    public sealed partial class Bool(string key, bool defaultValue) : BaseGeneric<bool>(key, defaultValue)
    {
        protected override void SaveValue(bool value) => Preferences.SetInt(Key, value ? 1 : 0);

        protected override bool LoadValue(bool fallback) => Preferences.GetInt(Key, fallback ? 1 : 0) > 0;
    }
}
