namespace Game.Ui.Views;

/// <summary>What windows and their parts share: every fill starts from nothing, and fills the nested views first.</summary>
public abstract class FilledView : ReactiveHubBehaviour
{
    private readonly List<OxaInnerView> _nestedViews = [];

    public override void ClearCollectors()
    {
        base.ClearCollectors();
        Hub.Clear();
    }

    /// <summary>For layouts: the part is switched on and filled with every fill of this view, before it.</summary>
    protected T Nested<T>(T view) where T : OxaInnerView
    {
        _nestedViews.Add(view);
        return view;
    }

    /// <summary>Ends what the nested views have bound, and their nested views too.</summary>
    private protected void ClearNestedViews()
    {
        foreach (var view in _nestedViews.Where(view => !view.IsDestroyed))
        {
            Log.Guard(view.ClearCollectors, view);
            view.ClearNestedViews();
        }
    }

    /// <summary>The reactions run at once; the gate holds only for later changes.</summary>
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
