namespace Game.Screens.Main.LevelUp;

/// <summary>The text of a cell, and the delay in seconds before it appears.</summary>
public sealed record LevelUpCellViewData(string Text, float Delay);

/// <summary>One effect of the new level. After its delay it fades in, and then the golden rim of a gain pulses.</summary>
public sealed class LevelUpCellView(string icon, Color color, bool isGain) : InnerView<LevelUpCellViewData>
{
    private const float RimWidth = 6;

    private readonly Label _text = new(Style.Lead.OneLine.In(color));
    private readonly Group _group = new();
    private readonly Box _highlighted = new(Fills.Income, Radius.Row + RimWidth)
    {
        Place = Place.Inset((Insets)(-RimWidth)).Floating(),
        Outline = RimWidth + 1,
    };

    public static GameObject InWell(string icon, Label text) => new Row
    {
        Place = Place.Grow(),
        Padding = (Space.M, 0),
        Gap = 14,
        Along = Align.Centre,
        Components = [new Well(Radius.Row)],
        Children = [new Icon(icon, 58), text],
    };

    public override void Fill(LevelUpCellViewData data)
    {
        base.Fill(data);
        _text.Text = data.Text;
        _group.Alpha = 0;
        _highlighted.Alpha = 0;
        Collector.Add(_group.FadeTo(1, 0.3f).Delayed(data.Delay).OnComplete(() =>
        {
            if (isGain) Collector.Add(_highlighted.FadeTo(1, 1).Looped());
        }));
    }

    protected override GameObject Layout()
    {
        var well = InWell(icon, _text).Add(_group);
        well.AddChild(_highlighted);
        return well;
    }
}
