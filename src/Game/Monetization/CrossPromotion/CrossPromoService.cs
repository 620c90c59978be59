using System.Diagnostics.CodeAnalysis;
using Game.Screens.Features.CrossPromotion;
using ReceiverStatus = Game.Monetization.CrossPromotion.CrossPromo.Receiver.Status;

namespace Game.Monetization.CrossPromotion;

/// <inheritdoc cref="ICrossPromoService"/>
public sealed partial class CrossPromoService(ResourceService resources) : ICrossPromoService, IResourceDependency, IResetable
{
    private CrossPromo.StaticData _staticData = new([], []);
    private List<string> _displayedGames = [];
    private List<string> _completedGames = [];

    public CrossPromo.EventsData Events { get; } = new();
    public CrossPromo.Supplier.DynamicData Supplier { get; } = new();
    public CrossPromo.Receiver.DynamicData Receiver { get; private set; } = new();

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IViewService Views { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    private bool IsMainScreenIdle =>
        !Views.AnyPendingPopups && !Views.AnySoftDelayTokensActive && Views.GetViewState(ViewType.MainMenuWindowView) == ViewState.OnTop;

    public Task OnResourceLoaded()
    {
        CrossPromoDeeplinkManager.Initialize();
        _staticData = new CrossPromo.StaticData(
            resources.Get(Const.Settings.CrossPromo.SupplierPrototypes), resources.Get(Const.Settings.CrossPromo.ReceiverPrototypes));
        return Task.CompletedTask;
    }

    public Task OnSaveLoaded()
    {
        LifeCycle.SecondTick.Subscribe(_ =>
        {
            UpdateReceiver();
            Supplier.UpdateAvailable(_completedGames, _displayedGames);
            Receiver.TrySendAnalytics(Analytics);
            UiUpdate();
        });
        return Task.CompletedTask;
    }

    public void ActivateCrossPromo()
    {
        if (!Supplier.IsReadyToShow) return;
        var offer = Supplier.ActiveSupplier.Prototype;
        var link = Supplier.OnActivate(LifeCycle.GameDateTime);
        if (offer.HasWebLink) Device.OpenUrl(link);
        else Log.Error($"crosspromo.supplier, {offer.Id}: '{link.HideValues()}' is not opened; use an http or https link");
        Analytics.OnCrossPromoClick(offer.GameName);
    }

    public bool TryGetReward([NotNullWhen(true)] out Action? pay)
    {
        pay = Supplier.TryGetReward(out var reward) ? () => Pay(reward) : null;
        if (pay is null && Receiver is { Status: ReceiverStatus.RewardAvailable, DeepLinkId: { } link })
        {
            Analytics.FromOtherTargetReached(link);
            Receiver.Status = ReceiverStatus.RewardReceived;
        }

        return pay is not null;
    }

    public Task Reset()
    {
        _displayedGames.Clear();
        _completedGames.Clear();
        return Task.CompletedTask;
    }

    private void Pay(CrossPromo.Supplier.DynamicReward reward)
    {
        if (reward.Taken || Supplier.ActiveSupplier is not { } offer) return;
        var game = offer.Prototype.GameName;
        if (reward.RewardType == CrossPromo.Supplier.SuplierReward.Type.Install) Analytics.OnCrossPromoRewarded(game, reward.Id);
        else Analytics.OnCrossPromoRewardedLong(game, reward.Id);

        reward.Reward.Apply(RewardSource.CrossPromo, 1);
        reward.Taken = true;
        if (!offer.Rewards.All(each => each.Taken)) return;
        _completedGames.Add(game);
        Supplier.Complete();
    }

    private void UpdateReceiver()
    {
        if (Receiver.Prototype is null && CrossPromoDeeplinkManager.DeepLinkId != "")
        {
            if (InitializeReceiver(CrossPromoDeeplinkManager.DeepLinkId, ReceiverStatus.Pending, false))
                Events.ReceiverAvailable.OnNext(Receiver);
            else TwLog.ChillLogger.LogErrorOnce("_crossPromoDynamicData.Receiver.Conditions == null", "NoCpRecCnd");
        }

        if (Receiver.Status == ReceiverStatus.Pending && Receiver.Conditions.All(condition => condition.CheckCondition()))
            Receiver.Status = ReceiverStatus.RewardAvailable;
    }

    private bool InitializeReceiver(string id, ReceiverStatus status, bool analyticSent) =>
        _staticData.Receivers.Find(receiver => receiver.Id == id) is { } prototype
        && Log.Guard(() => Receiver = new(prototype) { Status = status, AnalyticSent = analyticSent }, $"crosspromo.receiver, {id}");

    private void UiUpdate()
    {
        if (!Supplier.IsReadyToShow || !IsMainScreenIdle) return;
        _displayedGames.AddIfNew(Supplier.ActiveSupplier.Prototype.GameName);
        Show(Supplier.ActiveSupplier);
    }

    private void Show(CrossPromo.Supplier.DynamicInfo offer)
    {
        Views.Show(new CrossPromoSupplierView.Data { Supplier = offer });
        Analytics.OnCrossPromoShow(offer.Prototype.GameName, offer.Prototype.Id);
    }
}
