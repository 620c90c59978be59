namespace Game.Progression.Alerts;

/// <summary>Creates one <see cref="IAlertState"/> for each kind of badge and keeps it.</summary>
public sealed partial class AlertService(IAlertFactory factory) : IAlertService
{
    private readonly Dictionary<AlertType, IAlertState> _alerts = Enum.GetValues<AlertType>().ToDictionary(type => type, factory.Create);

    public IAlertState? GetAlertByType(AlertType type) => _alerts.GetValueOrDefault(type);
}
