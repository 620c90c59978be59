/*
 * Fills one row of the popup from an IRewardInfo. Title and effect come from the extension methods
 * in OfferRewardTexts, and the lines for description and effect are switched off when they have no
 * text.
 */
namespace Game.Screens.Features.PremiumOffer;

/// <summary>One reward in the offer popup, with an optional description and effect below its title.</summary>
public sealed class PremiumOfferListElement : InnerView<IRewardInfo>
{
    private readonly Icon _icon = new(null, 64);
    private readonly Label _title = new(Style.RowTitle);
    private readonly Label _description = new(Style.Second);
    private readonly Label _effect = new(Style.Detail.OneLine.In(Palette.Good));

    public override void Fill(IRewardInfo data)
    {
        base.Fill(data);
        // Rewards of type Other get the same tick as the lines of DescriptionView.
        _icon.Key = data.StatType == OxaStatType.Other ? "success" : data.PlainIcon();
        // Takes the method and not its result, so the text can be produced again later.
        _title.Words = LocalizationUtils.Follow(data.Line);
        _description.Active = !string.IsNullOrEmpty(data.Description);
        if (_description.Active) _description.Words = new LocalizationConst(data.Description!);
        // Effect returns an empty string for whatever is not a PremiumThingInfo, which hides this
        // line.
        _effect.Active = data.Effect() != "";
        _effect.Words = LocalizationUtils.Follow(data.Effect);
    }

    protected override GameObject Layout() => new("Reward")
    {
        Components = [new ListGround(), new Row { Padding = (20, Space.S), Gap = 20 }],
        Children = [_icon, new Column { Place = Place.Grow(), Along = Align.Centre, Children = [_title, _description, _effect] }],
    };
}
