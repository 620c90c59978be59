namespace Game.Screens.Features.PremiumOffer;

/// <summary>A blue pill with the number of crystals that an offer contains.</summary>
public sealed class PremiumOfferCrystalsReward(float height) : Component
{
    private readonly Label _amount = new(Style.Fat(height * 0.57f).OneLine);

    /// <summary>Shows the amount; hides the pill if there are none.</summary>
    public void Fill(double amount)
    {
        Active = amount > 0;
        _amount.Text = $"+{amount.ToShortOxaString()}";
    }

    protected override GameObject Layout() => new("Crystals")
    {
        Place = Place.Centre(height: height),
        Components = [new Box(Fills.Crystals, Corners.Round) { Rim = Elevation.ThinRim }, new Row { Padding = (height + 8, 0, 22, 0) }],
        Children =
        [
            new Box(Palette.White.WithAlpha(0.3f), Corners.Round) { Place = Place.Top(6, height * 0.3f, sides: 12).Floating() },
            new Icon("crystal", height + 12) { Place = Place.Left(-8, height + 12, height + 12).Floating() },
            _amount,
        ],
    };
}
