namespace Game.Screens.Features.VideoOffers;

/// <summary>A button that lifts a stat to the top of its next band for a video. It fills and hides itself.</summary>
public abstract class OfferViewStatBase(BoosterType type, string placement, string placementUponReturn) : OfferView
{
    private const int HighestPercent = 94;

    /// <summary>False keeps it from appearing by itself.</summary>
    public bool AllowAppearance { get; set; } = true;

    [Inject] private IPlayerService Player { get; set; } = null!;

    private PlayerStat Stat => Player.Get(type)!;

    public void UpdateVisibility()
    {
        var percent = (int)(Stat.Fraction * 100);
        var gain = (int)MathF.Round(Stat.GetNextFraction() * 100) - percent - 1;
        Active = AllowAppearance && percent <= HighestPercent;
        if (!Active) return;
        var moods = type == BoosterType.Happiness ? Const.RichSprites.Happiness : Const.RichSprites.Health;
        var moodAfterwards = percent switch { < 25 => moods.Percent50, < 50 => moods.Percent75, _ => moods.MAX };
        Button.Text = $"{moodAfterwards.XmlTag} +{gain}%";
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
        var promised = Stat.GetNextFraction() - 0.01f;
        WatchVideo(ViewService.LatestTopVisibleView.CurrentValue == ViewType.WelcomeBack ? placementUponReturn : placement, () =>
        {
            Stat.Fraction = Math.Max(Stat.Fraction, promised);
            Offers.OfferGranted.OnNext(Unit.Default);
        });
    }
}

/// <summary>The video that mends health.</summary>
public sealed class HealthBoostOfferView()
    : OfferViewStatBase(BoosterType.Health, AdPlacement.BoostHealthIngame, AdPlacement.BoostHealthUponReturn);

/// <summary>The video that mends happiness.</summary>
public sealed class HappinessBoostOfferView()
    : OfferViewStatBase(BoosterType.Happiness, AdPlacement.BoostHappinessIngame, AdPlacement.BoostHappinessUponReturn);
