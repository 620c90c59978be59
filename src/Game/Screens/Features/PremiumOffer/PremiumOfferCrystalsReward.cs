namespace Game.Screens.Features.PremiumOffer;

/// <summary>A blue pill with the number of crystals that an offer contains.</summary>
public sealed class PremiumOfferCrystalsReward(float height) : Component
{
    private readonly Label _amount = new(Style.Fat(height * 0.57f).OneLine);

    /// <summary>Shows the reward's amount; hides the pill if <paramref name="reward"/> is null.</summary>
    public void Fill(CryptalsReward? reward)
    {
        Active = reward is not null;
        if (reward?.Info is { } info) _amount.Text = $"+{info.Value.ToShortOxaString()}";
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
