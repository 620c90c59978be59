namespace Game.Ui.Views;

/// <summary>Combines any number of data changes into one redraw, which waits until every gate returns true.</summary>
public sealed partial class HubCollector
{
    private readonly List<Func<bool>> _gates = [];
    private readonly List<Action> _reactions = [];
    private bool _isDirty = true;

    public void SetDirty() => _isDirty = true;

    public void AddGate(Func<bool> allowUpdateIf) => _gates.Add(allowUpdateIf);

    public void AddReaction(Action? action)
    {
        if (action is null) return;
        _reactions.Add(action);
        SetDirty();
    }

    public void Clear()
    {
        _gates.Clear();
        _reactions.Clear();
        SetDirty();
    }

    /// <summary>Runs the reactions if data has changed and every gate returns true.</summary>
    public void ManagedUpdate(object? owner = null)
    {
        if (!_isDirty || !CanUpdate(owner)) return;
        _isDirty = false;

        // Not a foreach, because a reaction may fill its own view again, which changes the list.
        for (var i = 0; i < _reactions.Count; i++)
            Log.Guard(_reactions[i], owner);

        // Changes that the reactions made themselves need no further redraw.
        _isDirty = false;
    }

    private bool CanUpdate(object? owner)
    {
        for (var i = 0; i < _gates.Count; i++)
        {
            if (!Log.Guard(_gates[i], otherwise: true, owner)) return false;
        }
        return true;
    }
}
