/*
 * Draws the progress of two bounded counters as a percentage or as finished, with the maximum
 * editable through one shared helper while DuvoEditorOnly.IsEditing holds.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class LogicWrappers
{
    private static void EditMaximum(string label, ref int maximum)
    {
        // At least 1, since the percentages divide by the maximum: entering 0 stores 1.
        if (DuvoEditorOnly.IsEditing && label.DuvoLabel().EditDelayed(ref maximum).Nl()) maximum = Math.Max(1, maximum);
    }

    public sealed partial class CountUpToMax : IDUVO
    {
        public void Inspect()
        {
            EditMaximum("Max Count", ref maxCount);
            (IsFinished ? "Finished" : $"{Count * 100 / maxCount}% ({Count}/{maxCount})").DuvoLabel().Nl();
        }
    }

    public sealed partial class CountDownFromMax : IDUVO
    {
        public void Inspect()
        {
            EditMaximum("Count", ref maxCount);
            GetReadOnlyName().DuvoLabel().Nl();
        }
    }
}
