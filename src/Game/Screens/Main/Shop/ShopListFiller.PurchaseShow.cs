using System.Collections;
using Game.Screens.Main.Post;

namespace Game.Screens.Main.Shop;

// A purchase is staged: the list scrolls to the item, the post buys it, and then the next rungs light up.
partial class ShopListFiller
{
    private const float PhotoSeconds = 2;
    private const float UnlockSeconds = 1;

    private DelayToken? _delayPopUps;

    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private OxaCurrencyAnimationService Flights { get; set; } = null!;

    public override void ClearCollectors()
    {
        EndShow();
        base.ClearCollectors();
    }

    // A window that covers the shop stops its routines, so the show cannot go on.
    protected override void OnDisabled() => EndShow();

    private void StartShow(ShopCellView cell)
    {
        _delayPopUps = HoldPopups("Purchase Animation");
        ViewContexCurrent.DelayTokensViewOnly.Add(_delayPopUps);
        _parentView.InteractableContent.Interactable = false;
        StartRoutine(PlayPurchaseAnimation(cell));
    }

    private IEnumerator PlayPurchaseAnimation(ShopCellView cell)
    {
        ScrollToCell(RungOf(cell));
        for (var end = Time.Elapsed + PhotoSeconds; Time.Elapsed < end;)
        {
            // Again and again, since a wage that arrives meanwhile puts the unpaid amount back on the counter.
            ShowCoins(Money.Money.Value - Shop.GetCost(cell.Item));
            yield return null;
        }

        var isCelebrated = false;
        ViewService.Show(new PostWindowView.Data
        {
            Item = cell.Item,
            OnOpenedAction = () => Buy(cell.Item),
            OnCloseAction = () => isCelebrated = true,
        });

        // The shop is also back on top when the post cannot be shown, or when the purchase is refused.
        yield return Wait.Until(() => _parentView.IsOnTop);
        if (isCelebrated) yield return PlayUnlockAnimation(cell);
        EndShow();
    }

    private void Buy(RespectBoosterPrototype item)
    {
        var result = Shop.TryPurchase(item);
        if (result == TransactionOperationResult.Success) return;
        Log.Warning($"Purchase failed because {result}");
        ViewService.Hide(ViewType.PostWindowView);
    }

    private IEnumerator PlayUnlockAnimation(ShopCellView bought)
    {
        var rung = RungOf(bought);
        if (CellOn(rung + 1) is not { } next) yield break;
        ScrollToCell(rung + 1);
        next.PlayUnlockAnimation(fullyUnlocked: true);
        yield return Wait.Seconds(UnlockSeconds);

        if (CellOn(rung + 2) is not { } later) yield break;
        later.PlayUnlockAnimation(fullyUnlocked: false);
        yield return Wait.Seconds(UnlockSeconds);
    }

    private void ShowCoins(double amount)
    {
        var counter = Flights.GetAnimatedVaue(OxaStatType.Money);
        if (counter.TargetValue != amount) counter.TargetValue = amount;
    }

    private void EndShow()
    {
        if (_delayPopUps is null) return;
        _delayPopUps.Dispose();
        _delayPopUps = null;
        StopRoutines();
        ShowCoins(Money.Money.Value);
        _parentView.InteractableContent.Interactable = true;
        _parentView.SetLateUpdateDirty();
    }
}
