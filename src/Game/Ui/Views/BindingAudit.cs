namespace Game.Ui.Views;

/// <summary>Logs an error when a component binds the same button or value repeatedly without being cleared. For development.</summary>
public sealed class BindingAudit
{
    private const int MostSilentBindings = 3;

    private readonly HashSet<Button> _buttons = [];
    private readonly Dictionary<object, int> _sources = [];

    /// <summary>Applies to components that are created afterwards.</summary>
    public static void SwitchOn() => World.Local<Switch>().IsOn = true;

    internal static BindingAudit? CreateIfOn() => World.Local<Switch>().IsOn ? new BindingAudit() : null;

    internal void CountClick(Button button)
    {
        if (!_buttons.Add(button)) Log.Error($"Duplicate Biding: {button}");
    }

    internal void CountSubscription(object source, Component owner)
    {
        var count = _sources.GetValueOrDefault(source);
        if (count >= MostSilentBindings) TwLog.ChillLogger.LogErrosExpOnly(() => $"Got {count} Bidings", owner.ToString(), owner);
        _sources[source] = count + 1;
    }

    internal void Clear()
    {
        _buttons.Clear();
        _sources.Clear();
    }

    private sealed class Switch
    {
        public bool IsOn;
    }
}
