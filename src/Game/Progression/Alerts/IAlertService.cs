namespace Game.Progression.Alerts;

/// <summary>Returns, for each kind of attention badge, the object that computes its state.</summary>
public interface IAlertService : IService
{
    IAlertState? GetAlertByType(AlertType type);
}

/// <summary>Computes the state of one kind of badge from the game's services. It keeps no state of its own.</summary>
public interface IAlertState
{
    AlertStateType GetAlertState(object? parameter = null);
}
