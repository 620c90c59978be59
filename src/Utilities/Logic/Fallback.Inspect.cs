/*
 * Draws one line for a number with a default: either the default with a button to override it, or
 * the stored value with an edit field and a button to drop it.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class Fallback
{
    public partial class Int
    {
        /// <summary>One line of the owner's page: the default, or the value that replaces it.</summary>
        public void Inspect(string label, int fallbackValue)
        {
            if (!IsSet)
            {
                if (Icon.Edit.Click("Input value manually")) ManualValue = fallbackValue;
                $"{label}: {fallbackValue}".DuvoLabel().Nl();
                return;
            }

            var isCleared = Icon.Clear.Click("Switch to default value");
            var value = Stored;
            if (label.DuvoLabel(70).Edit(ref value, 60).Nl()) ManualValue = value;
            // Done last, because assigning ManualValue sets IsSet again.
            if (isCleared) IsSet = false;
        }
    }
}
