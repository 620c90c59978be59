/*
 * Draws a window's debug page: its own controls first, then a list of the parts below it that have
 * a page too. While one of those parts is entered, the window's controls are skipped. The list is
 * cached between draws, and setting it to null makes the next step search again.
 */
namespace Game.Ui.Views;

public abstract partial class TypedView
{
    private List<Component>? _innerViews;

    private CollectionInspectorMeta InnerViewsMeta => field ??= CollectionInspectorMeta.Fixed("Inner Views");

    /// <summary>The window's own controls, above the pages of all its parts.</summary>
    public sealed override void Inspect()
    {
        if (!InnerViewsMeta.IsAnyEntered)
        {
            InspectWindow();
            if ("Refresh List of inner Views".DuvoLabel("Find parts that were added since").Click().Nl()) _innerViews = null;
            _innerViews ??= FindInnerViews();
            _innerViews.RemoveAll(view => view.IsDestroyed);
        }

        InnerViewsMeta.Edit_List(_innerViews).Nl();
    }

    protected virtual void InspectWindow() { }

    /// <summary>
    /// The window has a page itself, so it is left out of its own list.
    /// </summary>
    private List<Component> FindInnerViews() =>
        [.. GameObject.GetAllInChildren<Component>(includeInactive: true).Where(part => part is IDUVO && part != this)];
}
