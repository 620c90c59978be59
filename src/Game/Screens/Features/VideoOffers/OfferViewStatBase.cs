namespace Game.Screens.Features.VideoOffers;

/// <summary>Raises a stat to the top of its next band in return for a video. Hidden while the stat is high.</summary>
public abstract partial class OfferViewStatBase(BoosterType type, string placement, string placementUponReturn) : OfferView
{
    private const int HighestPercent = 94;

    /// <summary>Set to false to keep the button hidden.</summary>
    public bool AllowAppearance { get; set; } = true;

    [Inject] private IPlayerService Player { get; set; } = null!;

    private PlayerStat Stat => Player.Get(type)!;

    /// <summary>The fraction to which a video raises the stat.</summary>
    private float Promised => Stat.GetNextFraction() - 0.01f;

    public void UpdateVisibility()
    {
        var percent = (int)(Stat.Fraction * 100);
        var gain = (int)MathF.Round(Stat.GetNextFraction() * 100) - percent - 1;
        Active = AllowAppearance && percent <= HighestPercent;
        if (!Active) return;
        var moods = type == BoosterType.Happiness ? Const.RichSprites.Happiness : Const.RichSprites.Health;
        var moodAfterwards = percent switch { < 25 => moods.Percent50, < 50 => moods.Percent75, _ => moods.MAX };
        Button.Text = $"{moodAfterwards} +{gain}%";
    }

    protected override GameObject Layout() =>
        Button = new ActionButton(ButtonType.CollectReward, size: ButtonSize.XS) { Name = $"Boost{type}", Place = Place.Sized(height: 60) };

    protected override void OnStarted() => Fill(OfferType.custom, new ViewContext(null));

    protected override void FillInternal(OfferType offerType, ViewContext context)
    {
        base.FillInternal(offerType, context);
        Subscribe(Stat.ReactiveProperty, _ => UpdateVisibility());
    }

    protected override void CheckOfferAvailable(OfferGetType getType) { }

    protected override void OnButtonPressed()
    {
        var promised = Promised;
        var isInWelcomeBack = ViewService.LatestTopVisibleView.CurrentValue == ViewType.WelcomeBack;
        WatchVideo(isInWelcomeBack ? placementUponReturn : placement, () => Offers.GrantStatOffer(Stat, promised));
    }
}

/// <summary>Raises health.</summary>
public sealed class HealthBoostOfferView()
    : OfferViewStatBase(BoosterType.Health, AdPlacement.BoostHealthIngame, AdPlacement.BoostHealthUponReturn);

/// <summary>Raises happiness.</summary>
public sealed class HappinessBoostOfferView()
    : OfferViewStatBase(BoosterType.Happiness, AdPlacement.BoostHappinessIngame, AdPlacement.BoostHappinessUponReturn);
