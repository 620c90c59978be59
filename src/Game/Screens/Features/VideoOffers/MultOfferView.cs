namespace Game.Screens.Features.VideoOffers;

/// <summary>The income offer as a band: it stays when today's are used up, and counts down the booster that it has started.</summary>
public sealed class MultOfferView : OfferView
{
    private readonly CoinHeap _coins = new() { Place = Place.Left(20, 176, 114) };
    private readonly Countdown _timeLeft = new(50);

    [Inject] private IBoosterService Boosters { get; set; } = null!;

    protected override GameObject Layout() => new("IncomeOffer")
    {
        Place = Place.Sized(height: 180),
        Components = [new Card(Fills.IncomeOffer) { Shine = 0.55f }],
        Children =
        [
            _coins,
            new Column
            {
                Place = Place.Left(224, 420),
                Gap = Space.XS,
                Children = [Title = new Label(Texts.OfferDoubleName, Style.Heading.Left.OneLine), new Row { Children = [_timeLeft] }],
            },
            Button = new ActionButton(ButtonType.CollectReward) { Name = "Watch", Place = Place.Right(Space.Window, 262, 112) },
        ],
    };

    protected override void ShowOffer()
    {
        (Button.Interactable, _coins.IsGrey) = (OfferState is not null, OfferState is null);
        if (OfferState is { Reward: MoneyBoosterReward reward } offer)
            (Title.Words, Button.Text) = (new LocalizationConst(offer.Prototype.Name), reward.Duration.ToOxaString());

        Boosters.TryGet(Resources.Get(Const.Settings.MultOfferRewardId), BoosterType.MoneyIncomeMult, out var running);
        var left = (running as TimerBoosterState)?.TimeLeft(LifeCycle.GameDateTimeLong) ?? TimeSpan.Zero;
        _timeLeft.GameObject.Parent!.Active = left.TotalSeconds >= 1;
        _timeLeft.Show(left);
    }
}
