/*
 * Draws the editing page of a style, which changes only the variant Current returns at that moment
 * and writes each value back once its control reports a change.
 */
namespace Tarnwick.Inspect;

public sealed partial class DuvoGuiStyle : IDUVO
{
    private const int LabelWidth = 90;
    private const int WidestSide = 15;

    private readonly duvo.EnterExitContext _inspectedProperty = new();

    void IDUVO.Inspect()
    {
        using var context = _inspectedProperty.StartContext();
        var alignment = Current.Alignment;
        if ("Allignment".DuvoLabel(LabelWidth).Edit_Enum(ref alignment).Nl()) Current.Alignment = alignment;

        // The cast cuts off any fraction, which is lost only when the user edits the size.
        var size = (int)Current.FontSize;
        if ("Font Size".DuvoLabel(LabelWidth).Edit(ref size).Nl()) Current.FontSize = size;

        var padding = Current.Padding;
        if ("Padding".DuvoLabel().IsFoldout().Nl() && duvo.Edit(ref padding, -WidestSide, WidestSide).Nl()) Current.Padding = padding;

        var margin = Current.Margin;
        if ("Margins".DuvoLabel().IsFoldout().Nl() && duvo.Edit(ref margin, -WidestSide, WidestSide).Nl()) Current.Margin = margin;
    }
}
