namespace Game.Ui.Widgets;

/// <summary>One reward as its picture and its amount, side by side.</summary>
public class RewardViewBase : InnerView<IRewardInfo>
{
    private const float IconSize = 76;

    public Image Icon { get; } = new() { Name = "Icon", Place = Place.Square(IconSize) };

    public Label Count { get; } = new(Style.Value.OneLine) { Name = "Count", Place = Place.Fit };

    [Inject] private IOxaSpriteService Sprites { get; set; } = null!;

    public override void Fill(IRewardInfo data)
    {
        base.Fill(data);
        Sprites.SetSprite(Icon, data).Forget();
        string unit = data.StatType is OxaStatType.Health or OxaStatType.Happiness ? "%" : "";
        Count.Text = NotationConverter.FormatNumber(data.Value, 3) + unit;
        Count.Color = data.StatType == OxaStatType.Money ? Palette.Money : Palette.White;
    }

    protected override GameObject Layout() =>
        new("Reward") { Place = Place.Fit, Components = [new Row { Gap = 8 }], Children = [Icon, Count] };
}
