namespace Game.Screens.Features.Goals;

/// <summary>The probability of each kind of reward among the goals of the player's level.</summary>
public sealed class ProbabilitiesView : InnerViewGeneric<IQuestService>
{
    private readonly CellList<ProbabilityView> _probabilities = new(() => new()) { Components = [new Grid { Columns = 3, Gap = Space.M }] };

    [Inject] private IPlayerService Player { get; set; } = null!;

    protected override GameObject Layout() => _probabilities;

    protected override void FillInternal(IQuestService goals, ViewContext context)
    {
        Subscribe(Player.LevelGained, Rebuild, andInvoke: true);

        void Rebuild() => _probabilities.Show(goals.GetAllProbabilities(), (cell, odds) => cell.Fill(odds));
    }
}

/// <summary>One kind of reward and its probability in per cent.</summary>
public sealed class ProbabilityView : InnerView<Probability>
{
    private readonly Icon _icon = new(null, 76);
    private readonly Label _percent = new(Style.Value.OneLine);

    public override void Fill(Probability data)
    {
        base.Fill(data);
        _icon.Key = data.Info?.PlainIcon();
        _percent.Text = $"{data.Percent:0}%";
    }

    protected override GameObject Layout() =>
        new Row { Components = [new Well()], Padding = Space.M, Gap = Space.S, Along = Align.Centre, Children = [_icon, _percent] };
}
