namespace Game.Screens.Features.Drones.Goods;

/// <summary>
/// Base of the drone window's contents, one for each kind of offer. The button grants the offer once each time the window opens.
/// </summary>
public abstract class DroneInnerView(params DroneOfferType[] types) : InnerView<DroneInfo>
{
    private readonly Countdown _timer = new(60) { Place = Place.TopRight(18, 18), Active = false };
    private DroneInfo _offer = new();

    public Words Header { get; protected set; }

    public bool ClosedWithAction { get; private set; }

    public Subject<Unit> Taken { get; } = new();

    protected Box Ground { get; } = new(Fills.Picture, Radius.Speech);

    protected Icon Picture { get; } = new(null, 236);

    /// <summary>What there usually is in place of <see cref="Description"/>, crossed out.</summary>
    protected OldPrice OldAmount { get; } = new(Style.Amount.Size) { Active = false };

    protected Label Description { get; } = new(Style.Message with { LineHeight = 1.6f });

    protected ActionButton BuyButton { get; } =
        new(ButtonType.CollectReward, Texts.UiLoginButtonGet, ButtonSize.L) { Name = "Take", Width = 520 };

    [Inject] protected ResourceService Resources { get; private set; } = null!;
    [Inject] private IDroneService Drones { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    public bool Shows(DroneOfferType type) => types.Contains(type);

    public sealed override void Fill(DroneInfo offer)
    {
        base.Fill(offer);
        _offer = offer;
        ClosedWithAction = false;
        Show(offer.RewardId ?? "");
        BindClick(BuyButton, () =>
        {
            if (!ClosedWithAction) Take();
        });
    }

    protected abstract void Show(string rewardId);

    /// <summary>Handles the button. Implementations call <see cref="Claim"/> after granting the reward.</summary>
    protected abstract void Take();

    protected void Describe(LocalizationConst line, string effect)
    {
        var shownEffect = effect.Bold().Colored(Palette.Good).Size((int)Style.Figure.Size);
        Description.Text = LocalizationUtils.HasKey(line.Key) ? $"{line.Text}\n{shownEffect}" : shownEffect;
    }

    /// <summary>Keeps a paid offer as a button on the main screen until it expires.</summary>
    protected void KeepOnOffer()
    {
        Drones.Activate(_offer);
        _timer.Active = true;
    }

    protected void Claim()
    {
        ClosedWithAction = true;
        Taken.OnNext(Unit.Default);
        Drones.Claim(_offer);
    }

    protected override GameObject Layout() => new Column
    {
        Name = GetType().Name,
        Gap = Space.L,
        Padding = (0, Space.XS, 0, 0),
        Children =
        [
            new GameObject("Gift")
            {
                Place = Place.Sized(height: 270),
                Components = [Ground, new Mask(Radius.Speech)],
                Children =
                [
                    new Rays(14, 0.5f) { Place = Place.Square(1300) },
                    new Halo(discs: 2, opacity: 0.36f) { Place = Place.Square(344) },
                    Picture,
                    _timer,
                ],
            },
            new Row { Place = Place.Grow().AtLeast(height: 146), Along = Align.Centre, Children = [OldAmount, Description] },
            BuyButton,
        ],
    };

    protected override void LateUpdate()
    {
        if (_timer.Active) _timer.Show(_offer.GetTimeLeft(LifeCycle.GameDateTime));
    }
}
