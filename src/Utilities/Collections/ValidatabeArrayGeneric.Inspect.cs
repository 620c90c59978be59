/*
 * Draws the array's page: the entered element if its slot is valid, otherwise rows of slots in
 * pages of 30. Inspect chooses by _inspectedIndex, which the rows receive by reference and
 * InspectElement sets back to -1 on leaving.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public abstract partial class ValidatabeArrayGeneric<T> : IDUVO
{
    private const int RowsOnPage = 30;

    private int _inspectStart;
    private int _inspectedIndex = -1;

    /// <summary>Whether the page has a button that creates an element.</summary>
    protected virtual bool CanAddFromInspector => false;

    /// <summary>The page's delete buttons call this, so that a derived class can refuse or do more.</summary>
    public virtual void TryDestroyFromInspectro(int index) => TryDestroy(index);

    public virtual void Inspect()
    {
        $"Vacant: {_firstVacantElement}".DuvoLabel().Nl();
        $"Last Valid: {_lastValidElement}".DuvoLabel().Nl();
        if (Length == 0) "Empty Array".DuvoLabel().Nl();
        else if (IsValid(_inspectedIndex)) InspectElement(_inspectedIndex);
        else InspectRows();

        if (CanAddFromInspector && !IsValid(_inspectedIndex) && "Create {0}".F(typeof(T)).DuvoLabel().Click().Nl()) Create(out _);
    }

    private void InspectElement(int index)
    {
        // The | operator does not short-circuit, so the label is still drawn when the icon was
        // clicked.
        if (Icon.Exit.Click() | _array[index].GetNameForInspector().DuvoLabel().ClickLabel()) _inspectedIndex = -1;
        Nl();
        object? element = _array[index];
        // The element is edited through an object variable, so a changed struct or a replaced
        // object has to be written back to its slot.
        if (element is IDUVO && Nested_Inspect(ref element)) _array[index] = (T)element!;
    }

    private void InspectRows()
    {
        // The entered slot is not valid here; forgetting it keeps a later Create in that slot from
        // opening its page.
        _inspectedIndex = -1;
        if (_inspectStart > 0 && Icon.Up.Click().Nl()) _inspectStart = Math.Max(0, _inspectStart - RowsOnPage);

        // With 64 slots the pages are 0-29, 30-59 and 60-63.
        var end = Math.Min(Length, _inspectStart + RowsOnPage);
        for (var i = _inspectStart; i < end; i++)
        {
            if (!IsValid(i)) $"{i}: vacant".DuvoLabel().Write();
            else if (Icon.Delete.Click()) TryDestroyFromInspectro(i);
            else InspectValueInArray(ref _array, i, ref _inspectedIndex);
            Nl();
        }

        if (end < Length && Icon.Down.Click().Nl()) _inspectStart = end;
    }
}
