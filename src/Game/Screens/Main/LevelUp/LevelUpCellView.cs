namespace Game.Screens.Main.LevelUp;

/// <summary>The text of a cell, and the delay in seconds before it appears.</summary>
public sealed record LevelUpCellViewData(string Text, float Delay);

/// <summary>
/// One effect of the new level, with an optional caption. After its delay it fades in, and then the golden rim of a gain pulses.
/// </summary>
public sealed class LevelUpCellView(string icon, TextStyle style, bool isGain, Words caption = default) : InnerView<LevelUpCellViewData>
{
    private const float RimWidth = 6;

    private readonly IconLabel _effect = new(icon, "", style.OneLine.Centred);
    private readonly Group _group = new();
    private readonly Box _highlighted = new(Fills.Income, Radius.Row + RimWidth)
    {
        Place = Place.Inset((Insets)(-RimWidth)).Floating(),
        Outline = RimWidth + 1,
    };

    public override void Fill(LevelUpCellViewData data)
    {
        base.Fill(data);
        _effect.Text = data.Text;
        _group.Alpha = 0;
        _highlighted.Alpha = 0;
        Collector.Add(_group.FadeTo(1, 0.3f).Delayed(data.Delay).OnComplete(() =>
        {
            if (isGain) Collector.Add(_highlighted.FadeTo(1, 1).Looped());
        }));
    }

    protected override GameObject Layout() => new Column
    {
        Place = Place.Grow(),
        Padding = (Space.M, 0),
        Gap = Space.XS,
        Along = Align.Centre,
        Components = [new Well(Radius.Row), _group],
        Children = caption.IsEmpty ? [_effect, _highlighted] : [new Label(caption, Style.Note.OneLine.Centred), _effect, _highlighted],
    };
}
