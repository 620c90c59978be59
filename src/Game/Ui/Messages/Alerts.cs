namespace Game.Ui.Messages;

/// <summary>There is one window for all alerts, so a new one replaces the last.</summary>
public static class Alerts
{
    extension(IViewService views)
    {
        /// <summary>Whether an alert is open or about to open.</summary>
        public bool HasAlert => views.IsOpen(ViewType.AlertWindowView);
    }
}
