using Game.Screens.Main.Gauges;

namespace Game.Screens.Main.WelcomeBack;

partial class StatView
{
    private const float Margin = 18;
    private const float HeightWithOffer = 404;

    private readonly TagPill _gift = new() { Name = "Gift", Place = Place.TopCentre(-26, height: 48).Floating(), Picture = "premium" };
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
                new Well(Radius.Row)
                {
                    Place = Place.TopRight(Space.M, 34, 150, 162).Floating(),
                    Children =
                    [
                        new Label(IsHealth ? Texts.UiWelcomeLoss : Texts.UiWelcomeIncome, Style.Note.OneLine.Centred)
                        {
                            Place = Place.Top(Space.XS, 36, Space.XS),
                        },
                        new Icon(Stat.EffectPicture, 64) { Place = Place.TopCentre(46, 64, 64) },
                        _multiplier,
                    ],
                },
                new Well { Place = Place.Sized(height: 56), Children = [_statChanged] },
                offer,
                _gift,
            ],
        };
    }
}
