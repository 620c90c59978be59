using System.Collections;
using Game.Screens.Main.Post;

namespace Game.Screens.Main.Shop;

// The animation of a purchase: the list scrolls to the item, the post window completes the purchase, and the next items unlock.
partial class ShopListFiller
{
    private const float PhotoSeconds = 2;
    private const float UnlockSeconds = 1;

    private DelayToken? _delayPopUps;

    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private OxaCurrencyAnimationService Flights { get; set; } = null!;

    public override void ClearCollectors()
    {
        EndPurchaseAnimation();
        base.ClearCollectors();
    }

    // A window that covers the shop deactivates this list, which stops the animation's routine.
    protected override void OnDisabled() => EndPurchaseAnimation();

    private void StartPurchaseAnimation(ShopCellView cell)
    {
        _delayPopUps = HoldPopups("Purchase Animation");
        ViewContexCurrent.DelayTokensViewOnly.Add(_delayPopUps);
        _parentView.InteractableContent.Interactable = false;
        StartRoutine(PlayPurchaseAnimation(cell));
    }

    private IEnumerator PlayPurchaseAnimation(ShopCellView cell)
    {
        ScrollToCell(IndexOf(cell));
        for (var end = Time.Elapsed + PhotoSeconds; Time.Elapsed < end;)
        {
            // Set in every frame, because each wage resets the counter to the full amount of money.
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

        // The shop is also on top again if the post window fails to open or the purchase fails.
        yield return Wait.Until(() => _parentView.IsOnTop);
        if (isCelebrated)
        {
            // The purchase is complete, so the player may leave now, which ends the animation.
            _parentView.InteractableContent.Interactable = true;
            yield return PlayUnlockAnimation(cell);
        }

        EndPurchaseAnimation();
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
        var index = IndexOf(bought);
        if (CellAt(index + 1) is not { } next) yield break;
        ScrollToCell(index + 1);
        next.PlayUnlockAnimation(fullyUnlocked: true);
        yield return Wait.Seconds(UnlockSeconds);

        if (CellAt(index + 2) is not { } later) yield break;
        later.PlayUnlockAnimation(fullyUnlocked: false);
        yield return Wait.Seconds(UnlockSeconds);
    }

    private void ShowCoins(double amount)
    {
        var counter = Flights.GetAnimatedVaue(OxaStatType.Money);
        if (counter.TargetValue != amount) counter.TargetValue = amount;
    }

    private void EndPurchaseAnimation()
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
