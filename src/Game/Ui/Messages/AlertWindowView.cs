/*
 * Fills the shared message popup with one button. OK closes the window by force and then runs the
 * close action, so that action can already open something else.
 */
namespace Game.Ui.Messages;

/// <summary>A message with an OK button, which works even while the tutorial keeps windows from closing.</summary>
public sealed class AlertWindowView : MessageWindowView
{
    private AlertWindowData _alert = null!;

    public override ViewType Type => ViewType.AlertWindowView;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        HoldPopups();
        var alert = _alert = data as AlertWindowData ?? new AlertWindowData(NoDataDesc, NoDataTitle);
        ShowMessage(alert.TitleText, alert.Desc, alert.Host);
        AddAnswer("Ok", ButtonType.Action, Texts.UiAcceptWindowOk, () =>
        {
            ForceCloseView();
            alert.OnCloseAction?.Invoke();
        });
        // The close button doesn't go through the OK handler, so the action is bound to it
        // separately.
        if (alert.OnCloseAction is { } action) Collector.Add(CloseButton.BindClick(action));
    }

    protected override void ForceCloseView()
    {
        // Set before closing, so code that runs during the close already sees it.
        _alert.IsClosed = true;
        base.ForceCloseView();
    }
}
