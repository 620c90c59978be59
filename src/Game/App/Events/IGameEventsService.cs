namespace Game.App.Events;

/// <summary>Lets tutorials switch features on and off without knowing who owns them. A game reset drops every handler.</summary>
public interface IGameEventsService : IService
{
    /// <param name="tutorialEvent">Also run the handler when the tutorials are skipped.</param>
    void Subscribe(GameEventType type, Action action, bool tutorialEvent = false);

    /// <summary>Removes all handlers of the event, whoever subscribed them.</summary>
    void Unsubscribe(GameEventType type);

    /// <summary>Removes one handler, for a subscriber that does not live as long as the game.</summary>
    void Unsubscribe(GameEventType type, Action action);

    void Invoke(GameEventType type, bool removeAfterInvoke = true);

    /// <summary>Returns true once after the event was raised, for code that may not have been subscribed at that moment.</summary>
    bool TryConsumeEvent(GameEventType type);
}
