/*
 * Gives each text an IconLabel of its own, which the factory of the CellList makes in the given
 * style, or in Style.Caption if there is none.
 */
namespace Game.Screens.Features.PremiumOffer;

/// <summary>A list of short texts, each with a tick in front.</summary>
public sealed class DescriptionView(TextStyle? style = null) : InnerView<IReadOnlyList<string>>
{
    private readonly CellList<IconLabel> _names = new(() => new("success", default, (style ?? Style.Caption).OneLine))
    {
        Components = [new Column { Along = Align.Centre }],
    };

    public override void Fill(IReadOnlyList<string> data)
    {
        base.Fill(data);
        _names.Show(data, (line, text) => line.Text = text);
    }

    protected override GameObject Layout() => _names;
}
