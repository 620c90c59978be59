/*
 * Keeps one combined delegate per event type, and a set of events that were raised but not yet
 * consumed. Invoke fills the set whether or not anyone listens, so late code can still ask
 * TryConsumeEvent.
 */
namespace Game.App.Events;

/// <inheritdoc cref="IGameEventsService"/>
public sealed class GameEventsService : IGameEventsService, IResetable
{
    private readonly Dictionary<GameEventType, Action> _handlers = [];
    private readonly HashSet<GameEventType> _unconsumed = [];

    public void Subscribe(GameEventType type, Action action, bool tutorialEvent = false)
    {
        // Adding to a missing (null) delegate yields the action itself. An action subscribed twice
        // runs twice.
        _handlers[type] = _handlers.GetValueOrDefault(type) + action;
        if (tutorialEvent) Subscribe(GameEventType.skipTutorial, action);
    }

    public void Unsubscribe(GameEventType type) => _handlers.Remove(type);

    public void Unsubscribe(GameEventType type, Action action)
    {
        // Subtraction removes one occurrence and gives null when none is left; the key is then
        // dropped, so no null is stored.
        var remaining = _handlers.GetValueOrDefault(type) - action;
        if (remaining is null) Unsubscribe(type);
        else _handlers[type] = remaining;
    }

    public void Invoke(GameEventType type, bool removeAfterInvoke = true)
    {
        if (type == GameEventType.none) return;

        _unconsumed.Add(type);
        Log.Info($"Game Event: {type}");
        // A throwing handler skips the handlers after it, but the caller carries on.
        try
        {
            _handlers.GetValueOrDefault(type)?.Invoke();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            Log.Error($"{nameof(GameEventsService)} Invoking event {type} caused error {exception.Message}");
        }

        if (removeAfterInvoke) Unsubscribe(type);
    }

    /// <summary>
    /// Several raises before this call count as one, because the set holds each type once.
    /// </summary>
    public bool TryConsumeEvent(GameEventType type) => _unconsumed.Remove(type);

    public Task Reset()
    {
        _handlers.Clear();
        _unconsumed.Clear();
        return Task.CompletedTask;
    }

    internal int CountHandlers(GameEventType type) => _handlers.GetValueOrDefault(type)?.GetInvocationList().Length ?? 0;
}
