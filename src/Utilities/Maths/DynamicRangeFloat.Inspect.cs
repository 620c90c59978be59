/*
 * Draws the slider for the value between buttons that narrow or widen the shown part, and on
 * request the fields for the full range. Range edits go through SetRange, which fits the value and
 * the shown part to the new limits.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public partial struct DynamicRangeFloat : IDUVO
{
    private const float Narrower = 0.3f;
    private const float Wider = 3;
    private const int FieldWidth = 40;
    private const float SmallestWidth = float.Epsilon * 10;

    public void Inspect()
    {
        var shown = _value;
        if ("><".DuvoLabel().Click()) UpdateRange(Narrower);
        // Stored directly, since the Value setter would recentre the shown part while the slider
        // is in use.
        if (Edit(ref shown, DynamicMin, DynamicMax)) _value = shown;
        if ("<>".DuvoLabel().Click()) UpdateRange(Wider);
        if (!_showRange)
        {
            if (Icon.Edit.Click("Edit Range").Nl()) _showRange = true;
            return;
        }

        if (Icon.Hide.Click("Hide Range").Nl()) _showRange = false;
        InspectRange();
    }

    private void InspectRange()
    {
        $"[{DynamicMin} : {DynamicMax}] - Focused Range".DuvoLabel().Nl();
        "Range: [".DuvoLabel().Write();
        var min = Min;
        // A minimum at or above Max moves the whole range: 12 entered for 0 to 10 gives 12 to 22.
        if (EditDelayed(ref min, FieldWidth) && min != Min) SetRange(min, min >= Max ? min + Max - Min : Max);
        "-".DuvoLabel().Write();
        var max = Max;
        if (EditDelayed(ref max, FieldWidth) && max != Max) SetRange(MathF.Min(Min, max), max);
        "]".DuvoLabel().Write();
        FullWindow.DocumentationClickOpen(
            "Use >< to shrink range around current value for more precision. And <> to expand range.", "About <> & ><");
        if (Icon.Refresh.Click("Show the full range").Nl())
        {
            DynamicMin = Min;
            DynamicMax = Max;
        }

        "Tap Enter to apply Range change in the field (will Clamp current value)".DuvoLabel().WriteHint();
    }

    /// <summary>
    /// Needs min &lt;= max, or Math.Clamp throws. The limits are set first because UpdateRange
    /// clips the shown part to them.
    /// </summary>
    private void SetRange(float min, float max)
    {
        Min = min;
        Max = max;
        _value = Math.Clamp(_value, min, max);
        UpdateRange(1);
        if (DynamicMax - DynamicMin >= SmallestWidth) return;

        DynamicMin = MathF.Max(Min, DynamicMin - SmallestWidth);
        DynamicMax = MathF.Min(Max, DynamicMax + SmallestWidth);
    }
}
