using Game.Screens.Main.Popups;

namespace Game.Screens.Main.Shop;

/// <summary>One item of the shop: a rung of the ladder, and a card to its left or right.</summary>
public sealed partial class ShopCellView : GameBehaviour
{
    private const float LockOpensAfter = 1.8f;

    /// <summary>The state of an item. WillBeUnlocked is the next locked one, whose name is already visible.</summary>
    public enum ShopItemState { Unavailable, WillBeUnlocked, Available, Purchased }

    public RespectBoosterPrototype Item { get; private set; } = null!;

    public ShopItemState State
    {
        get;
        set
        {
            field = value;
            _progressBar.Fill(value);
            _purchaseButton.CanClick = value == ShopItemState.Available;
            ApplyLook(value);
            ShowWhetherAffordable();
        }
    }

    /// <summary>Set for the lowest item, which has no ladder below it.</summary>
    public bool IsFirstInList { set => _progressBar.Active = !value; }

    [Inject] private IShopService Shop { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private IAchievementsService Achievements { get; set; } = null!;
    [Inject] private IOxaSpriteService Sprites { get; set; } = null!;
    [Inject] private ISoundService Sounds { get; set; } = null!;

    public void Fill(RespectBoosterPrototype item, Action<ShopCellView> onPurchase, ViewContext context)
    {
        ClearCollectors();
        Item = item;
        Name = item.ID;
        if (item.ID == RowIds.RespectBoosters.Rags)
        {
            _productTarget.TutorialId = "shopWindowView.firstAttire";
            _buttonTarget.TutorialId = "shopWindowView.firstAttireButton";
        }

        context += Sprites.GetSprite(item, ShowPicture);
        _name.Words = new LocalizationConst(item.Name);
        _respect.Text = $"+{item.RespectAdded.ToShortOxaString()}";
        _level.Text = $"{item.RBTier}";
        Arrange(item);
        Subscribe(Achievements.AchievementUnlocked, () => _purchaseButton.Text = Shop.GetCost(item).ToShortOxaString(), andInvoke: true);

        State = Shop.IsBought(item) ? ShopItemState.Purchased
            : item.ID == Shop.GetNextAvailableForPurchase(item.RBType)?.ID ? ShopItemState.Available
            : item.ID == Shop.GetNextLocked(item.RBType)?.ID ? ShopItemState.WillBeUnlocked
            : ShopItemState.Unavailable;
        _unlockConditions.Fill([]);
        Subscribe(Money.Money.Current, ShowWhetherAffordable, andInvoke: false);
        BindClick(_purchaseButton, () => OnPurchaseClicked(onPurchase, context));
    }

    /// <summary>
    /// Animates the ladder below the item. If the item is fully unlocked, its lock opens at the end; otherwise its name appears.
    /// </summary>
    public void PlayUnlockAnimation(bool fullyUnlocked)
    {
        if (!fullyUnlocked) State = ShopItemState.WillBeUnlocked;
        Collector.Add(_progressBar.PlayFill(fullyUnlocked));
        if (!fullyUnlocked) return;

        Collector.Add(_lock.GameObject.Shake().Delayed(LockOpensAfter - 0.4f));
        Collector.Add(Tween.After(this, LockOpensAfter, () =>
        {
            Sounds.PlayOneShot("Lock");
            State = ShopItemState.Available;
            _card.GameObject.Jump();
        }));
    }

    // A grey button stays clickable: it opens the popup that shows how much money is missing.
    private void ShowWhetherAffordable() =>
        _purchaseButton.Button.Kind = Money.Money.IsEnough(Shop.GetCost(Item)) ? ButtonType.Purchase : ButtonType.Disabled;

    private void ShowPicture(AssetHandle<Sprite> picture)
    {
        if (!picture.Succeeded)
        {
            Log.Error($"Result for {Item.ID} isn't valid");
            return;
        }

        _itemGraphic.Sprite = picture.Result;
        _silhouette.Sprite = picture.Result;
    }

    private void OnPurchaseClicked(Action<ShopCellView> onPurchase, ViewContext context)
    {
        if (!context.DelayTokensViewOnly.AllDisposed())
        {
            Log.Info("Delay Tokens are locking the click");
            return;
        }

        switch (Shop.CanPurchase(Item))
        {
            case TransactionOperationResult.Success:
                TakePhoto();
                onPurchase(this);
                break;
            case TransactionOperationResult.NotEnoughCurrency:
                ViewService.Show(new NotEnoughCurrencyWindowView.Data(CurrencyType.Money, Shop.GetCost(Item)));
                break;
            case var refusal:
                Log.Warning($"Purchase failed because {refusal}");
                break;
        }
    }

    private void TakePhoto()
    {
        _purchaseButton.Play(canPlayAgain: false);
        Sounds.PlayOneShot("Shutter");
        _viewfinder.Play();

        // Waits until the animation of the price leaving its button has ended.
        Collector.Add(Tween.After(this, 0.7f, () => State = ShopItemState.Purchased));
    }
}
