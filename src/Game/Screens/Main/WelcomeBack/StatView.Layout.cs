namespace Game.Screens.Main.WelcomeBack;

partial class StatView
{
    private const float Margin = 18;
    private const float HeightWithOffer = 404;

    private readonly Icon _multiplierIcon = new(null, 84) { Place = Place.TopCentre(Space.XS, 84, 84) };
    private readonly Label _multiplier = new(Style.Value.OneLine) { Name = "Multiplier", Place = Place.Bottom(Space.XS, 48, Space.XS) };
    private readonly Label _statChanged = new(Style.Detail.OneLine.Centred) { Name = "Change", Place = Place.Inset(left: 10, right: 10) };

    protected override GameObject Layout()
    {
        bar.Place = Place.At(124, 116, StatGauge.Diameter, StatGauge.Diameter).Floating();
        bar.GameObject.Scale = new Vector2(0.95f);
        bar.Gauge.Rate.Active = true;
        return new Card
        {
            Place = Place.Grow(),
            Shadow = Elevation.Button,
            Components = [new Column { Padding = (Margin, 256, Margin, Margin), Gap = 14 }],
            Children =
            [
                bar,
                new Well(Radius.Row) { Place = Place.TopRight(Space.L, 38, 134, 150).Floating(), Children = [_multiplierIcon, _multiplier] },
                new Well { Place = Place.Sized(height: 56), Children = [_statChanged] },
                offer,
            ],
        };
    }
}
