namespace Game.Ui.Controls.Bars;

/// <summary>A ring that shows its first value immediately and moves to each later one at a constant speed.</summary>
public sealed class RoundProgressBar(float width = 24) : Ring(width)
{
    public const int Quarters = 4;

    private const float PortionPerSecond = 1;

    private float? _target;

    /// <summary>One object for each quarter, shown as soon as the portion reaches into that quarter.</summary>
    public IReadOnlyList<GameObject> ProgressLines { get; init; } = [];

    /// <summary>A negative portion is ignored.</summary>
    public void Fill(float portion)
    {
        if (!(portion >= 0)) return;
        if (_target is null) Share = portion;
        _target = portion;
        for (var i = 0; i < Math.Min(ProgressLines.Count, Quarters); i++) ProgressLines[i].Active = (float)i / Quarters < portion;
    }

    protected override void Update() => Share = Mathf.MoveTowards(Share, _target ?? 0, PortionPerSecond * Time.UnscaledDeltaTime);
}
