using static Game.Progression.Alerts.AlertStateType;

namespace Game.Progression.Alerts;

/// <summary>Creates the object that computes the state of one kind of badge.</summary>
public interface IAlertFactory
{
    IAlertState Create(AlertType alertType);
}

/// <summary>Defines when each kind of badge is shown.</summary>
public sealed class AlertFactory : IAlertFactory
{
    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IJobsService Jobs { get; set; } = null!;
    [Inject] private StatBoosterShop BoosterShop { get; set; } = null!;
    [Inject] private IShopService Shop { get; set; } = null!;
    [Inject] private IPremiumShopService PremiumShop { get; set; } = null!;
    [Inject] private IActiveInShopService OnSale { get; set; } = null!;
    [Inject] private IIAPService Products { get; set; } = null!;
    [Inject] private IQuestService Goals { get; set; } = null!;
    [Inject] private IInvestService Investments { get; set; } = null!;
    [Inject] private IChargeManager Charges { get; set; } = null!;
    [Inject] private IAchievementsService Achievements { get; set; } = null!;
    [Inject] private IStoriesService Stories { get; set; } = null!;

    public IAlertState Create(AlertType alertType) => alertType switch
    {
        AlertType.MoneyExampleAlert => new Rule(_ => MoneyExample()),
        AlertType.BoosterShopAlert => new Rule(type => BoosterShop.CountOpen(type as BoosterType? ?? BoosterType.Health) > 0 ? New : None),
        AlertType.RespectShopAlert => new Rule(_ => CanBuyNextPossession() ? Update : None),
        AlertType.CareerAlert => new Rule(_ => Jobs.CanTakeNextJob ? New : Jobs.SkillUgradePossible() ? Update : None),
        AlertType.MainMenuQuestAlert => new Rule(_ => AlertUtility.GetInvestGoalAlert(Investments).And(AlertUtility.GetQuestAlert(Goals))),
        AlertType.PremShopAlert => NewWhen(() => PremiumShop.IsAnyBuyPossible()),
        AlertType.OfferTabAlert => NewWhenOnSale(offer => offer is TimedProductState && !Products.IsBought(offer.Prototype.ID)),
        AlertType.HouseTabAlert => NewWhen(() => Shop.CanAffordBooster(RespectBoosterType.realestate)),
        AlertType.AttireTabAlert => NewWhen(() => Shop.CanAffordBooster(RespectBoosterType.attire)),
        AlertType.RideTabAlert => NewWhen(() => Shop.CanAffordBooster(RespectBoosterType.ride)),
        AlertType.GoalTabAlert => new Rule(_ => AlertUtility.GetQuestAlert(Goals)),
        AlertType.InvestGoalTabAlert => new Rule(_ => AlertUtility.GetInvestGoalAlert(Investments)),
        AlertType.AdChargeAlert => NewWhen(() => Charges.ShowFirstAdNotification || Charges.AdChargeRestored),
        AlertType.LevelChangedAlert => NewWhen(() => Player.SecondJobReached.CurrentValue && !Player.StatisticForLevelViewed),
        AlertType.AchievementUnlocked => NewWhen(() => !Achievements.AlertAchievementShown),
        AlertType.StoriesUnlocked => NewWhen(() => !Stories.IsStoryAlertHandled()),
        _ => throw new ArgumentOutOfRangeException(nameof(alertType)),
    };

    private static Rule NewWhen(Func<bool> condition) => new(_ => condition() ? New : None);

    private AlertStateType MoneyExample() =>
        Money.Money.Value switch { < 5 => None, < 10 => New, < 20 => Update, < 30 => Finish, < 40 => InProgress, _ => None };

    private bool CanBuyNextPossession() =>
        CanBuyNext(RespectBoosterType.attire) || CanBuyNext(RespectBoosterType.realestate) || CanBuyNext(RespectBoosterType.ride);

    private bool CanBuyNext(RespectBoosterType type) =>
        Shop.GetNextAvailableForPurchase(type) is { } next && Shop.CanPurchase(next) == TransactionOperationResult.Success;

    private Rule NewWhenOnSale(Func<ActiveProductStateBase, bool> filter) => NewWhen(() => OnSale.CountActive(filter) > 0);

    private sealed class Rule(Func<object?, AlertStateType> evaluate) : IAlertState
    {
        public AlertStateType GetAlertState(object? parameter = null) => evaluate(parameter);
    }
}
