namespace Game.Screens.Main.WelcomeBack;

partial class StatView
{
    private const float Margin = 18;

    private readonly Icon _multiplierIcon = new(null, 84) { Place = Place.TopCentre(Space.XS, 84, 84) };
    private readonly Label _multiplier = new(Style.Value.OneLine) { Name = "Multiplier", Place = Place.Bottom(Space.XS, 48, Space.XS) };
    private readonly Label _statChanged = new(Style.Detail.OneLine.Centred) { Name = "Change", Place = Place.Inset(left: 10, right: 10) };

    protected override GameObject Layout()
    {
        bar.Place = Place.At(124, 116, StatGauge.Diameter, StatGauge.Diameter);
        (bar.GameObject.Scale, bar.Gauge.Rate.Active) = (new Vector2(0.95f), true);
        offer.Place = Place.Bottom(14, ButtonSize.XS.Height, Margin);
        return new Card
        {
            Place = Place.Grow().AtLeast(height: 400),
            Shadow = Elevation.Button,
            Children =
            [
                bar,
                new Well(Radius.Row) { Place = Place.TopRight(Space.L, 38, 134, 150), Children = [_multiplierIcon, _multiplier] },
                new Well { Place = Place.Top(256, 56, Margin), Children = [_statChanged] },
                offer,
            ],
        };
    }
}
