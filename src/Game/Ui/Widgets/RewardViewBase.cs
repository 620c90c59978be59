namespace Game.Ui.Widgets;

/// <summary>One reward as its icon and its amount, side by side.</summary>
public class RewardViewBase : InnerView<IRewardInfo>
{
    private const float IconSize = 76;

    public Image Icon { get; } = new() { Name = "Icon", Place = Place.Square(IconSize) };

    public Label Count { get; } = new(Style.Value.OneLine) { Name = "Count", Place = Place.Fit };

    public override void Fill(IRewardInfo data)
    {
        base.Fill(data);
        (Icon.Sprite, Count.Text) = (Sprite.Get(data.PlainIcon()), data.AmountText());
        Count.Color = data.StatType == OxaStatType.Money ? Palette.Money : Palette.White;
    }

    protected override GameObject Layout() =>
        new("Reward") { Place = Place.Fit, Components = [new Row { Gap = 8 }], Children = [Icon, Count] };
}
