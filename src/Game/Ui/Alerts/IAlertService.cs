namespace Game.Ui.Alerts;

/// <summary>Knows, for every kind of attention badge, who works out its state.</summary>
public interface IAlertService : IService
{
    IAlertState? GetAlertByType(AlertType type);
}

/// <summary>Works out the state of one kind of badge from the game's services; nothing is remembered.</summary>
public interface IAlertState
{
    AlertStateType GetAlertState(object? parameter = null);
}
