/*
 * Shows whether a drag is in progress, or warns that the ScrollView is missing.
 */
namespace Game.Ui.Scrolling;

public partial class ScrollRectangleEventHandler : IDUVO
{
    public virtual void Inspect()
    {
        if (ScrollRect is null) "There is no scroll view on this object".DuvoLabel().WriteWarning();
        else $"Dragging: {IsDragging}".DuvoLabel().Nl();
    }
}
