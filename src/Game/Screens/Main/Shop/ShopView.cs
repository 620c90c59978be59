using Game.Screens.Main.MainMenu;

namespace Game.Screens.Main.Shop;

/// <summary>The respect shop, with a tab each for clothes, rides and houses.</summary>
public sealed partial class ShopView : SecondaryScreen
{
    private readonly TabSwitchEffect _tabSwitch = new();

    public override ViewType Type => ViewType.ShopWindowView;

    [Inject] private IShopService Shop { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;

    /// <summary>False until a purchase is complete, because closing the window would cancel it.</summary>
    public override bool CanCloseView() => InteractableContent.Interactable && base.CanCloseView();

    public void SetTab(RespectBoosterType type) => _tabSwitch.SetTabAsync(type, chosen =>
    {
        Shop.SetCurrentTab(chosen);
        SetLateUpdateDirty();
    });

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        if (Shop.GetCurrentTab() == RespectBoosterType.none) Shop.SetCurrentTab(RespectBoosterType.realestate);
        SetTab(Shop.GetCurrentTab());
        Subscribe(ViewService.LatestTopVisibleView, top => _topView.IsCurrentlyVisible = top == Type);

        foreach (var ladder in _ladders)
        {
            BindClick(ladder.Tab, () => SetTab(ladder.Kind));
            Subscribe(Money.Money.Current, _ => ladder.Badge.Check(ladder.Alert));
        }

        LateUpdateReaction(() => ShowTab(Shop.GetCurrentTab(), context));
    }

    private void ShowTab(RespectBoosterType kind, ViewContext context)
    {
        foreach (var ladder in _ladders)
        {
            ladder.List.Active = ladder.Kind == kind;
            if (!ladder.List.Active) continue;
            ladder.Tab.Change(true);
            ladder.List.Fill(kind, this, context);
        }
    }
}
