/*
 * Draws AllElements under the name of T, keeping the inspected element between calls.
 */
namespace Tarnwick.Utils;

public partial class StaticDictionaryGeneric<T> : IDUVO
{
    private int _inspectedElement = -1;

    public void Inspect() => typeof(T).ToDuvoStringType().DuvoLabel().Edit_Dictionary(AllElements, ref _inspectedElement).Nl();
}
