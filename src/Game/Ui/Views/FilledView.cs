namespace Game.Ui.Views;

/// <summary>The base of windows and their parts. Each fill removes the earlier bindings, and fills the nested views first.</summary>
public abstract class FilledView : ReactiveHubBehaviour
{
    private readonly List<OxaInnerView> _nestedViews = [];

    public override void ClearCollectors()
    {
        base.ClearCollectors();
        Hub.Clear();
    }

    /// <summary>For layouts: registers a part that is activated and filled whenever this view is filled, before the view itself.</summary>
    protected T Nested<T>(T view) where T : OxaInnerView
    {
        _nestedViews.Add(view);
        return view;
    }

    /// <summary>Removes the bindings of all nested views, recursively.</summary>
    private protected void ClearNestedViews()
    {
        foreach (var view in _nestedViews.Where(view => !view.IsDestroyed))
        {
            Log.Guard(view.ClearCollectors, view);
            view.ClearNestedViews();
        }
    }

    /// <summary>Runs the reactions immediately. The gate applies only to later changes.</summary>
    private protected void FillTree(ViewContext context, Action fillSelf, Func<bool>? gate)
    {
        Initialize();
        GameObject.Active = true;
        foreach (var view in _nestedViews.Where(view => !view.IsDestroyed)) Log.Guard(() => view.Fill(context), view);

        if (!Log.Guard(fillSelf, this)) return;
        Hub.SetDirty();
        Hub.ManagedUpdate(this);
        if (gate is not null) Hub.AddGate(gate);
    }
}
