/*
 * Draws a labelled field for a reactive number and returns whether the user changed it. The
 * property is assigned only after a change, so merely drawing a field does not write to it.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel.Cheats;

/// <summary>Number fields for cheats.</summary>
public static class OxaInspectorUtils
{
    public const int LabelWidth = 128;
    public const int FieldWidth = 115;

    /// <summary>Edits an amount, which cannot become negative.</summary>
    public static bool Inspect(this ReactiveProperty<double> property, string fieldName)
    {
        var value = property.Value;
        var isChanged = fieldName.DuvoLabel(LabelWidth).Edit(ref value, FieldWidth);
        // The limit applies to the entry, not to the stored value: typing -5 stores 0.
        if (isChanged) property.Value = Math.Max(0, value);
        return isChanged;
    }

    /// <inheritdoc cref="Inspect(ReactiveProperty{double}, string)"/>
    public static bool Inspect(this ReactiveProperty<int> property, string fieldName)
    {
        var value = property.Value;
        var isChanged = fieldName.DuvoLabel(LabelWidth).Edit(ref value, FieldWidth);
        if (isChanged) property.Value = Math.Max(0, value);
        return isChanged;
    }
}
