namespace Game.Ui.Controls.Rows;

/// <summary>A panel for columns that folds open and shut; its children lie one below the other inside it.</summary>
public sealed class AccordionFoldout : Component
{
    private const float UnitsPerSecond = 6000;

    private readonly Group _group = new() { Alpha = 0, Interactable = false, BlocksPointer = false };
    private readonly GameObject _rows = new("Rows") { Place = Place.Top(), Components = [new Column()] };

    /// <summary>As high as its children, unless it is given.</summary>
    public float? FoldedOutHeight { get; set; }

    /// <summary>A panel that is folding shut takes no more taps.</summary>
    public bool IsVisible
    {
        get;
        set => field = _group.Interactable = _group.BlocksPointer = value;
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
