namespace Game.Ui.Controls.Rows;

/// <summary>A panel that expands and collapses. Its children form a column.</summary>
public sealed class AccordionFoldout : Component
{
    private const float UnitsPerSecond = 6000;

    private readonly Group _group = new() { Alpha = 0, Interactable = false, BlocksPointer = false };
    private readonly GameObject _rows = new("Rows") { Place = Place.Top(), Components = [new Column()] };

    /// <summary>The height of the open panel; null for the height of its children.</summary>
    public float? FoldedOutHeight { get; set; }

    /// <summary>Whether the panel is open or opening. A closing panel does not react to taps.</summary>
    public bool IsVisible
    {
        get;
        set
        {
            field = value;
            _group.Interactable = value;
            _group.BlocksPointer = value;
        }
    }

    public float Height
    {
        get => Place.Size.Y;
        set
        {
            Place = Place with { Size = Place.Size with { Y = value } };
            _group.Alpha = Mathf.SmoothStep(0, 1, value / (OpenHeight + 1));
        }
    }

    protected override GameObject Body => _rows;

    private float OpenHeight => FoldedOutHeight ?? _rows.Height;

    protected override GameObject Layout() => new(nameof(AccordionFoldout))
    {
        Place = Place.Sized(height: 0),
        Components = [_group, new Mask()],
        Children = [_rows],
    };

    protected override void Update()
    {
        var target = IsVisible ? OpenHeight : 0;
        if (Height != target) Height = Mathf.MoveTowards(Height, target, UnitsPerSecond * Time.UnscaledDeltaTime);
    }
}
