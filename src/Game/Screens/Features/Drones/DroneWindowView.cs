/*
 * Picks the inner view that shows the offer, fills it and reports the outcome to analytics once
 * per opening. Taking the offer reports at once and returns to the main menu; closing the window
 * reports too, and whichever comes first counts. The outcome is read from the selected inner view
 * at that moment.
 */
using Game.Analytics.Sinks;
using Game.Screens.Features.Drones.Goods;
using Game.Screens.Main.MainMenu;

namespace Game.Screens.Features.Drones;

/// <summary>Shows the offer of the flying drone, or one that was kept as a button on the main screen.</summary>
public sealed partial class DroneWindowView : TypedViewWithCloseButton
{
    private Data _request = null!;
    private DroneInnerView? _selected;
    private double _secondsLeft;
    private bool _isReported;

    public override ViewType Type => ViewType.DroneWindowView;

    [Inject] private IDroneService Drones { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;
    [Inject] private ISkylineSdk CrashReports { get; set; } = null!;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        HoldPopups();
        // Without a request the flying drone's offer is used, and OpenedFromOffer stays false,
        // which selects the other analytics event.
        _request = data as Data ?? new Data(Drones.FlyingDroneInfo);
        var offer = _request.DroneInfo;
        // Measured at opening, so the report tells how much time was left then, not at closing.
        _secondsLeft = offer.GetTimeLeft(LifeCycle.GameDateTime).TotalSeconds;
        // Cleared on each fill; otherwise a window filled again would not report its second
        // opening.
        _isReported = false;
        Drones.DroneHandled = true;

        ShowHost(offer.Type);
        _crystals.Active = offer.Type == DroneOfferType.PremiumBooster;
        _selected = Array.Find(_innerViews, view => view.Shows(offer.Type));
        // With no match every inner view is switched off, and the fill ends after logging.
        foreach (var view in _innerViews) view.Active = view == _selected;
        if (_selected is null)
        {
            Log.Error("Unexpected behaviour while filling drone window");
            return;
        }

        _selected.Fill(offer);
        _frame.TitleWords = _selected.Header;
        Subscribe(_selected.Taken, _ =>
        {
            Report();
            ViewService.Show<MainMenuWindowView.Data>(clearStack: true);
        });
    }

    protected override void ForceCloseView()
    {
        // Reports before the base class closes the window, while the request and the selected view
        // are still in place.
        Report();
        base.ForceCloseView();
    }

    private void Report()
    {
        if (_isReported) return;
        // Set before sending, so a failed report is not tried again.
        _isReported = true;
        var type = _request.DroneInfo.Type;
        // The result is 1 if the view closed with an action, and 0 if it did not or no view was
        // found.
        var result = _selected is { ClosedWithAction: true } ? 1 : 0;
        try
        {
            if (_request.OpenedFromOffer) Analytics.LogDroneOfferClicked(type, _secondsLeft, result);
            else Analytics.LogDroneWindowOpened(type, result);
        }
        catch (Exception failure)
        {
            // A failure in analytics is logged and recorded here, so it cannot stop the window
            // from closing.
            Log.Error($"The drone window could not be reported: {failure}");
            CrashReports.RecordNonFatal(failure.Message);
        }
    }
}
