using SupplierStatus = Game.Monetization.CrossPromotion.CrossPromo.Supplier.Status;

namespace Game.Monetization.CrossPromotion;

public sealed partial class CrossPromoService : IManualPersistent
{
    public Type SaveType => typeof(CrossPromo.PersistentData);

    [Inject] private ISaveService Saves { get; set; } = null!;

    public object GetSave() => new CrossPromo.PersistentData
    {
        LastSupplierId = Supplier.ActiveSupplier is { Status: SupplierStatus.RewardPending } accepted ? accepted.Prototype.Id : null,
        SupplierCompletedId = [.. Supplier.Infos.Where(info => info.Status == SupplierStatus.Completed).Select(info => info.Prototype.Id)],
        SupplierCompletedRewardId = [.. Supplier.Infos.SelectMany(info => info.Rewards).Where(each => each.Taken).Select(each => each.Id)],
        DisplayedCrossPromoGames = _displayedGames,
        CompletedCrossPromoGames = _completedGames,
        ReceiverStatus = Receiver.Status,
        ReceiverDeepLink = Receiver.DeepLinkId,
        ReceiverAnalyticSent = Receiver.AnalyticSent,
        CrossPromoOpenedTime = Supplier.ActivateDateTime,
    };

    public void LoadDefaults() => LoadSave(new CrossPromo.PersistentData());

    public void LoadSave(object save)
    {
        var saved = (CrossPromo.PersistentData)save;
        if (saved.ReceiverDeepLink is { } link) InitializeReceiver(link, saved.ReceiverStatus, saved.ReceiverAnalyticSent);

        // Called before _completedGames is loaded. Otherwise Initialize would leave out the completed games, and GetSave would lose
        // the rewards taken for them.
        Supplier.Initialize(_staticData.Suppliers, saved.SupplierCompletedRewardId ?? [], _completedGames);
        Supplier.ActivateDateTime = saved.CrossPromoOpenedTime;
        foreach (var info in Supplier.Infos.IntersectBy(saved.SupplierCompletedId ?? [], info => info.Prototype.Id))
            info.Status = SupplierStatus.Completed;

        _completedGames = saved.CompletedCrossPromoGames ?? _completedGames;
        _displayedGames = saved.DisplayedCrossPromoGames ?? _displayedGames;
        if (!string.IsNullOrEmpty(saved.LastSupplierId)) ResumePaying(saved.LastSupplierId);
    }

    private void ResumePaying(string id)
    {
        if (Supplier.Infos.Find(info => info.Prototype.Id == id) is not { } accepted)
        {
            Log.Error("Can't find last cross promo supplier");
            Saves.ReportLoss();
            return;
        }

        Supplier.MakeAvailable(accepted);
        accepted.Status = SupplierStatus.RewardPending;
    }
}
