namespace Game.Screens.Main.IncomeDetails;

/// <summary>The doctor's note that is shown while there are no boosters.</summary>
public sealed class EmptyMultiplierCell : InnerView<RewardSource>
{
    private readonly Icon _stat = new(null, 64) { Place = Place.BottomRight(-Space.S, -Space.XS, 64, 64) };
    private readonly Label _advice = new(Style.RowText.In(Palette.Ink));
    private readonly Label _sender = new(Style.PaperSecond.OneLine);

    public override void Fill(RewardSource source)
    {
        base.Fill(source);
        Active = true;
        _stat.Key = source == RewardSource.Health ? "health" : "happiness";
        var lines = Texts.UiIncomeNoboosters.Text.Split('\n');
        _advice.Text = lines[0];
        _sender.Text = lines.ElementAtOrDefault(1) ?? "";
    }

    protected override GameObject Layout() => new Row
    {
        Name = "NoBoosters",
        Place = Place.Centre(872, 200),
        Components = [new Paper { IsTaped = true }],
        Padding = (40, Space.S),
        Gap = 32,
        Children =
        [
            new Icon("booster", 132) { Children = [_stat] },
            new Column { Place = Place.Grow(), Along = Align.Centre, Gap = 4, Children = [_advice, _sender] },
        ],
    };
}
