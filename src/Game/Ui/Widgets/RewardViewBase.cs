/*
 * Shows a reward as its icon beside a plus sign and its amount, with money in a colour of its own.
 * Icon and label are created once per view, and each fill overwrites the sprite, text and colour,
 * so a reused view keeps nothing of the previous reward.
 */
namespace Game.Ui.Widgets;

/// <summary>A reward: its icon and its amount side by side.</summary>
public class RewardViewBase : InnerView<IRewardInfo>
{
    private const float IconSize = 76;

    public Image Icon { get; } = new() { Name = "Icon", Place = Place.Square(IconSize) };

    public Label Count { get; } = new(Style.Value.OneLine) { Name = "Count", Place = Place.Fit };

    public override void Fill(IRewardInfo data)
    {
        base.Fill(data);
        Icon.Sprite = Sprite.Get(data.PlainIcon());
        Count.Text = $"+{data.AmountText()}";
        Count.Color = data.StatType == OxaStatType.Money ? Palette.Money : Palette.White;
    }

    protected override GameObject Layout() =>
        new("Reward") { Place = Place.Fit, Components = [new Row { Gap = 4 }], Children = [Icon, Count] };
}
