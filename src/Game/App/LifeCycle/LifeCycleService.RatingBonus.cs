/*
 * Pays premium money at once for opening the rating window, and after a countdown for a rating.
 * GiveBonusForRating starts the countdown on SecondTick, and CountDownToBonus pays and ends it.
 * The flags and the remaining seconds are saved, so OnSaveLoaded can resume a countdown after a
 * restart.
 */
namespace Game.App.LifeCycle;

public sealed partial class LifeCycleService
{
    private IDisposable? _bonusCountdown;

    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private ICurrencyAnimationService CurrencyAnimations { get; set; } = null!;

    public int GiveBonusForRateWindow()
    {
        var cryptals = resources.Get(Const.Settings.CryptalsForRateWindowOpened);
        Money.PremiumMoney.Add(cryptals);
        return cryptals;
    }

    public void GiveBonusForRating()
    {
        if (_ratingBonusGranted) return;
        // A resumed countdown keeps its saved seconds; a new one takes the full pause from the
        // settings.
        if (!_ratingPauseStarted)
        {
            _ratingPauseStarted = true;
            _secondsLeft = resources.Get(Const.Settings.RateRewardPauseSeconds);
        }
        // A repeated call must not subscribe again, or each second would count twice.
        _bonusCountdown ??= SecondTick.Subscribe(_ => CountDownToBonus());
    }

    public Task Reset()
    {
        _ratingBonusGranted = false;
        _ratingPauseStarted = false;
        return Task.CompletedTask;
    }

    private void CountDownToBonus()
    {
        _secondsLeft--;
        if (_secondsLeft > 0) return;

        _ratingBonusGranted = true;
        _bonusCountdown?.Dispose();
        _bonusCountdown = null;
        Money.PremiumMoney.Add(resources.Get(Const.Settings.CryptalsForRatingApp));
        CurrencyAnimations.RequestCurrencyAnimation(OxaStatType.Cryptals);
    }
}
