namespace Game.Economy.TimeSkips;

public sealed partial class TimeSkipService
{
    [Inject] private IAnalyticService Analytics { get; set; } = null!;
    [Inject] private IPremiumShopService PremiumShop { get; set; } = null!;

    private void Report(TimeSpan span)
    {
        if (Jobs.CurrentJob.CurrentValue is not { } job) return;

        Analytics.LogPreWelcomeScreen(new PreWelcomeScreenAnalyticsData
        {
            Money = Money.Money.Value,
            Cryptals = Money.PremiumMoney.Value,
            Knowledge = Player.Knowledge.Value,
            Respect = Player.Respect.Value,
            HealthPercent = MathF.Floor(Player.HealthStat.Fraction * 100),
            HappinessPercent = MathF.Floor(Player.HappinessStat.Fraction * 100),
            Level = Player.Level.CurrentValue,
            CurrentJob = job.ID,
            AttireBooster = Shop.GetEquippedBooster(RespectBoosterType.attire),
            RideBooster = Shop.GetEquippedBooster(RespectBoosterType.ride),
            EstateBooster = Shop.GetEquippedBooster(RespectBoosterType.realestate),
            WelcomeBackShown = LifeCycle.IsWelcomeBackRequired(span) && Tutorials.IsFinished(RowIds.Tutorials.Boosters),
            PremiumBoosters = PremiumShop.GetAvailableBoosters(),
            AdChargesLeft = Charges.ChargesLeft(Const.Settings.Ads.Charge),
        });
    }
}
