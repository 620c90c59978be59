/*
 * Lays out the drone, one row for each promised reward and the link button. The rows start with
 * default pictures, which the fill replaces when it finds a set for the offer.
 */
namespace Game.Screens.Features.CrossPromotion;

partial class CrossPromoSupplierView
{
    private readonly Puppet _drone = new("drone") { Place = Place.Centre(400, 310) };
    /// <summary>
    /// The install row has a fixed title; the achievement row gets its title from the offer.
    /// </summary>
    private readonly PromisedReward _install = new("gamepad") { Title = { Words = Texts.UiPromoInstall } }, _achieve = new("trophy");
    private readonly ActionButton _linkButton = new(ButtonType.Action, Texts.UiPromoOpen) { Name = "Link", Width = 520 };
    /// <summary>
    /// Kept as a field because the fill binds the frame's close button.
    /// </summary>
    private PopupFrame _frame = null!;

    protected override GameObject Layout()
    {
        _drone.SetSkin("gem_boost");
        return _frame = new PopupFrame(Texts.UiPromoTitle, width: PopupFrame.Medium)
        {
            Children = [_drone, _install, _achieve, _linkButton],
        };
    }

    /// <summary>
    /// One reward row: picture, title over detail, then amount and currency. The text column grows,
    /// which pushes the amount and currency to the far end.
    /// </summary>
    private sealed class PromisedReward(string picture) : Component
    {
        public Icon Picture { get; } = new(picture, 104);
        public Label Title { get; } = new(Style.RowText.OneLine);
        public Label Detail { get; } = new(Style.Second.OneLine);
        public Icon Currency { get; } = new("crystal", 60);
        public Label Amount { get; } = new(Style.Value.OneLine);

        protected override GameObject Layout() => new Row
        {
            Name = "Promise",
            Padding = (Space.L, Space.M),
            Gap = Space.M,
            Components = [new Well(Radius.Row)],
            Children = [Picture, new Column { Place = Place.Grow(), Along = Align.Centre, Children = [Title, Detail] }, Amount, Currency],
        };
    }
}
