namespace Game.Screens.Features.Investments;

/// <summary>One path through the graph with its probability: up to the reward, or down to the broken piggy bank.</summary>
public sealed class InvestmentGraphAnimatedCurve(bool isSuccess, bool isLit) : InnerView<int>
{
    private readonly Group _group = new();
    private readonly Label _chance = new((isSuccess ? Style.WindowTitle.In(Palette.Good) : Style.Heading.In(Palette.Bad)).OneLine);
    private readonly Label _amount = new(Style.WindowTitle.OneLine) { Name = "Prize" };

    public Icon PrizeIcon { get; } = new(null, 184) { Place = Place.TopLeft(601, 122, 184, 184) };

    public float Alpha { get => _group.Alpha; set => _group.Alpha = value; }

    public override void Fill(int chance)
    {
        base.Fill(chance);
        _chance.Text = $"{chance}%";
    }

    public void ShowPrize(IRewardInfo? prize)
    {
        PrizeIcon.Key = prize?.PlainIcon();
        _amount.Text = prize?.AmountText() ?? "?";
        _amount.Color = prize?.StatType == OxaStatType.Money ? Palette.Money : Palette.White;
    }

    protected override GameObject Layout()
    {
        var path = isSuccess ? "scenes/way_up" : "scenes/way_down";
        GameObject[] end = isSuccess
            ? [PrizeIcon, OnPill(_amount, 553, 308, 280, 88), OnPill(_chance, 262, 192, 190, 88)]
            : [Pig(), OnPill(_chance, 262, 602, 168, 80)];
        return new(isSuccess ? "WayUp" : "WayDown")
        {
            Place = Place.BottomCentre(0, 936, 752),
            Components = [_group],
            Children = [new Image($"{path}_glow") { Active = isLit }, new Image(path), .. end],
        };
    }

    private static Image Pig() => new("scenes/broken_piggy") { Place = Place.At(768, 664, 202, 163), GameObject = { Rotation = -8 } };

    private static Pill OnPill(Label label, float x, float y, float width, float height)
    {
        label.Place = Place.Inset(left: Space.M, right: Space.M);
        return new Pill { Place = Place.TopLeft(x, y, width, height), Children = [label] };
    }
}
