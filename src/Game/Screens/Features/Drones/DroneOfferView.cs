/*
 * Shows one kept offer as a button with a countdown, and opens the drone window when clicked. The
 * offer's type decides which product table its reward id is looked up in. A late-update reaction
 * rechecks the time left and the ownership, and hides the button when either rules the offer out.
 */
using Game.Screens.Features.PremiumOffer.Buttons;

namespace Game.Screens.Features.Drones;

/// <summary>The main screen's button of a drone offer that was opened but not bought. Hidden when it is bought or expires.</summary>
public sealed class DroneOfferView : InnerViewGeneric<DroneInfo>, ITimedOffer
{
    private readonly TimedOfferButton _button = new();
    /// <summary>
    /// An empty offer lets the time left be asked for before the first fill.
    /// </summary>
    private DroneInfo _offer = new();

    [Inject] private ResourceService Resources { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private DroneLogic Logic { get; set; } = null!;

    public TimeSpan GetTimeleft() => _offer.GetTimeLeft(LifeCycle.GameDateTime);

    protected override GameObject Layout() =>
        new("DroneOffer") { Place = Place.Sized(height: TimedOfferButton.Height), Children = [_button] };

    protected override void FillInternal(DroneInfo offer, ViewContext context)
    {
        // Has to be set before the name is looked up, because NameAndPicture reads the type from
        // this field.
        _offer = offer;
        _button.Kind = offer.Type == DroneOfferType.PremiumBooster ? ButtonType.Discount : ButtonType.Ad;
        var (name, picture) = NameAndPicture(offer.RewardId ?? "");
        _button.Icon.Key = picture;
        _button.Title.Words = name is null ? "" : new LocalizationConst(name).InCapitals();
        // The button stays usable with an empty title; the log tells which id and type had no
        // match.
        if (name is null) Log.Error($"There is no description for reward {offer.RewardId} with type {offer.Type}");

        // The flag makes the drone window report this as a click on an offer, along with the time
        // left.
        BindClick(_button, () => ViewService.Show(new DroneWindowView.Data(offer) { OpenedFromOffer = true }));
        LateUpdateBind(LifeCycle.SecondTick);
        LateUpdateBind(ViewService.LatestTopVisibleView);
        LateUpdateReaction(() =>
        {
            // Exactly zero time left already hides the button.
            Active = GetTimeleft() > TimeSpan.Zero && !Logic.IsOwned(offer);
            _button.ShowTime(GetTimeleft());
        });
    }

    /// <summary>
    /// A type outside these three, or an id missing from its table, falls through to the last case
    /// and gives two nulls.
    /// </summary>
    private (string? Name, string? Picture) NameAndPicture(string id) => _offer.Type switch
    {
        DroneOfferType.PremiumBooster when Resources.PremiumBoosterPrototype.Data.TryGetValue(id, out var thing) => (thing.Name, thing.Key),
        DroneOfferType.MoneyIAP when Resources.CoinProductPrototype.Data.TryGetValue(id, out var pack) => (pack.Name, pack.Key),
        DroneOfferType.CryptalsIAP when Resources.IapProductPrototype.Data.TryGetValue(id, out var pack) => (pack.Name, pack.Key),
        _ => (null, null),
    };
}
