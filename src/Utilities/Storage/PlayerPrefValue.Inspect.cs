/*
 * Draws a stored setting as one editable control. Inspect gets the value from GetValue, lets the
 * subclass's Edit choose the control for its type, and hands a changed value to SetValue, which
 * caches and saves it.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class PlayerPrefValue
{
    public abstract partial class BaseGeneric<T> : IDUVO
    {
        public void Inspect()
        {
            var value = GetValue();
            // Saves only after a change; otherwise merely drawing the page would store the default
            // and make SetByUser true.
            if (Edit(Key.DuvoLabel(), ref value).Nl()) SetValue(value);
        }

        private protected abstract ChangesToken Edit(TextLabel label, ref T value);
    }

    public sealed partial class Int
    {
        private protected override ChangesToken Edit(TextLabel label, ref int value) => label.Edit(ref value);
    }

    public sealed partial class Float
    {
        private protected override ChangesToken Edit(TextLabel label, ref float value) => label.Edit(ref value);
    }

    public sealed partial class String
    {
        private protected override ChangesToken Edit(TextLabel label, ref string value) => label.Edit(ref value!);
    }

    public sealed partial class Bool
    {
        private protected override ChangesToken Edit(TextLabel label, ref bool value) => label.ToggleIcon(ref value);
    }
}
