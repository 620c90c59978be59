namespace Game.Screens.Features.TimeSkip;

/// <summary>The main screen's button that opens the time-skip popup. While no skip is available it shows the remaining time.</summary>
public sealed class TimeSkipView : OxaInnerView
{
    private const float Corner = 26;

    private readonly Label _timeLeft = new(Style.Tiny.OneLine.Tabular.In(Palette.Best)) { Name = "TimeLeft", Place = CaptionPlace };
    private readonly Label _caption = new(Texts.UiMainTimeskip, Style.Small.OneLine) { Place = CaptionPlace };
    private readonly Box _inactiveOverlay = new(Palette.Dimmed, Corner) { Place = Place.Inset(bottom: -8) };
    private KeyButton _button = null!;

    private static Place CaptionPlace => Place.Inset(left: 80, right: Space.M);

    [Inject] private ITimeSkipService TimeSkips { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    protected override GameObject Layout() => _button = new KeyButton(ButtonType.Action, Corner, lip: 8)
    {
        Name = "TimeSkip",
        Place = Place.Centre(292, 66),
        Components = [new TutorialTarget("mainMenuWindowView.timeSkipButton")],
        Children = [new Icon("time_skip", 62) { Place = Place.Left(14, 62, 62) }, _caption, _inactiveOverlay, _timeLeft],
    };

    protected override void FillInternal(ViewContext context)
    {
        Active = TimeSkips.TimeTravelViewEnabled;
        if (!Active) return;
        Subscribe(ViewService.LatestTopVisibleView, _ => Redraw());
        Subscribe(LifeCycle.SecondTick, _ => Redraw());
        BindClick(_button, () => ViewService.Show(new BackToTheFuturePopupView.Data { InitiatedByPlayerInput = true }));
    }

    private void Redraw()
    {
        var isUsedUp = !TimeSkips.CanSkipTime(TimeSkipType.Ad) && !TimeSkips.CanSkipTime(TimeSkipType.Cryptal);
        _timeLeft.Active = isUsedUp;
        _inactiveOverlay.Active = isUsedUp;
        _caption.Active = !isUsedUp;
        if (isUsedUp) _timeLeft.Text = TimeSkips.GetTimeLeftBeforeReset().ToOxaString(showZeroNum: true);
    }
}
