namespace Game.Ui.Views;

/// <summary>Turns any number of data changes into one redraw, made when every gate allows it.</summary>
public sealed class HubCollector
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

    /// <summary>Runs the reactions if the data changed. Behind a closed gate the change keeps waiting.</summary>
    public void ManagedUpdate(object? owner = null)
    {
        if (!_isDirty || !CanUpdate(owner)) return;
        _isDirty = false;

        // By index: a reaction may fill its own view again.
        for (var i = 0; i < _reactions.Count; i++)
            Log.Guard(_reactions[i], owner);

        // What the reactions changed themselves, they have shown.
        _isDirty = false;
    }

    private bool CanUpdate(object? owner)
    {
        for (var i = 0; i < _gates.Count; i++)
        {
            try
            {
                if (!_gates[i]()) return false;
            }
            catch (Exception failure)
            {
                Log.Exception(failure, owner);
            }
        }
        return true;
    }
}
