namespace Game.Screens.Main.Shop;

/// <summary>One list of the shop (clothes, rides or houses), drawn as a ladder with the highest tier at the top.</summary>
public sealed partial class ShopListFiller() : ListFillerBase<ShopCellView>(static () => new())
{
    private const float ScrollSeconds = 1;
    private const float OverlayFadeSeconds = 1;

    private readonly ScrollRectAnimationForGridLayout _scrollAnimation = new() { CellsBeforeTarget = 4 };
    private readonly Box _overlay = new(Fills.Popup, Radius.Card) { Name = "Cover" };
    private ShopView _parentView = null!;
    private RespectBoosterType _kind;
    private bool _anyScrollPlayed;

    [Inject] private IShopService Shop { get; set; } = null!;

    public void Fill(RespectBoosterType kind, ShopView parentView, ViewContext context)
    {
        _kind = kind;
        _parentView = parentView;
        Fill(context);
    }

    /// <param name="index">Index of the item, counted from the lowest tier.</param>
    public void ScrollToCell(int index)
    {
        if (index > 1 && !_anyScrollPlayed) _scrollAnimation.JumpToElement(index - 1);
        if (index != -1) _scrollAnimation.ScrollToElementForDuration(Math.Clamp(index, 0, Count - 1), ScrollSeconds);
        _anyScrollPlayed = true;
    }

    public void HideBlurOverlay()
    {
        Tween.KillAll(_overlay);
        _overlay.FadeTo(0, OverlayFadeSeconds).Eased(Ease.OutCubic);
    }

    protected override GameObject Layout()
    {
        var overhang = (ShopCellView.CardHeight - ShopCellView.RungHeight) / 2;
        var scroll = new ScrollList(gap: 0)
        {
            Name = "Rungs",
            Items = { Place = Place.Bottom(), Padding = (0, overhang + Space.XL, 0, overhang + Space.L) },
            Components = [_scrollAnimation],
        };
        Content = scroll.Items;
        return new("Ladder") { Place = Place.Grow(), Children = [scroll, _overlay] };
    }

    protected override void OnEnabled()
    {
        Tween.KillAll(_overlay);
        _overlay.Alpha = 1;
        _anyScrollPlayed = false;
    }

    protected override void FillInternal(ViewContext context)
    {
        Show(Shop.GetPrototypes(_kind).Reverse(), (cell, item) => Log.Guard(() => cell.Fill(item, StartPurchaseAnimation, context), cell));
        foreach (var cell in Instances) cell.IsFirstInList = IndexOf(cell) == 0;

        var target = TopmostIn(ShopCellView.ShopItemState.Available) - 1 ?? TopmostIn(ShopCellView.ShopItemState.Purchased) ?? 0;
        StartRoutine(context.GetCoroutine(() =>
        {
            if (!_anyScrollPlayed) ScrollToCell(target);
            HideBlurOverlay();
        }));
    }

    private int? TopmostIn(ShopCellView.ShopItemState state) =>
        Instances.FirstOrDefault(cell => cell.State == state) is { } found ? IndexOf(found) : null;

    private int IndexOf(ShopCellView cell) => Count - 1 - Instances.Index().First(entry => entry.Item == cell).Index;

    private ShopCellView? CellAt(int index) => this[Count - 1 - index];
}
