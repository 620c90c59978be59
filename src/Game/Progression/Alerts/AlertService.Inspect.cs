namespace Game.Progression.Alerts;

public sealed partial class AlertService : IDUVO
{
    void IDUVO.Inspect()
    {
        foreach (var (type, alert) in _alerts) $"{type}: {alert.GetAlertState(null)}".DuvoLabel().Nl();
    }
}
