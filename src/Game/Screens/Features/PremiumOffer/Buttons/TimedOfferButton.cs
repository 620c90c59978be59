namespace Game.Screens.Features.PremiumOffer.Buttons;

/// <summary>A button in the main screen's column of timed offers: picture, name and countdown.</summary>
public sealed class TimedOfferButton : KeyButton
{
    public const float Width = 292;
    public const float Height = 94;

    private readonly Label _time = new(Style.SmallTime.Centred);
    private readonly Gate.Integer _secondsShown = new();

    public TimedOfferButton(ButtonType kind = ButtonType.Ad) : base(kind, corner: 26, lip: 8)
    {
        Face.AddChild(Icon);
        Face.AddChild(Title);
        Face.AddChild(new Box(Palette.Plum900.WithAlpha(0.86f), Corners.Round)
        {
            Place = Place.TopRight(12, 56, 190, 27),
            Children = [_time],
        });
    }

    public Icon Icon { get; } = new(null, 82) { Place = Place.Left(5, 82, 82) };

    public Label Title { get; } = new(Style.OfferName) { Place = Place.TopRight(12, 2, 190, 52) };

    /// <summary>Shows the remaining time, or nothing for null. Cheap enough to call in every frame.</summary>
    public void ShowTime(TimeSpan? left)
    {
        if (_secondsShown.TryChange((int?)left?.TotalSeconds ?? int.MinValue)) _time.Text = left?.ToOxaString(showZeroNum: true) ?? "";
    }

    protected override GameObject Layout() => new("Open") { Place = Place.Centre(Width, Height) };
}
