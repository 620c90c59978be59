namespace Game.Screens.Main.IncomeDetails;

/// <summary>A header, and under it a list of rows that scrolls and folds away.</summary>
public sealed class MultiplierList(string icon, LocalizationConst title) : ListFillerBase<MoneyTimeMultiplierCell>(() => new())
{
    private const float OriginalHeight = 4 * ListRow.Height;
    private const float UnitsPerSecond = 10200;

    private readonly ScrollView _scroller = new() { Place = Place.Sized(height: 0) };

    /// <summary>The figure that belongs in the title goes into its <see cref="FoldoutHeader.Value"/>.</summary>
    public FoldoutHeader Header { get; } = new(icon, title.With(""));

    public bool IsVisible { get => Header.IsOpen; set => Header.IsOpen = value; }
    public bool InteractableFoldout { get => Header.Interactable; set => Header.Interactable = Header.Arrow.Active = value; }
    public float ExtraHeight { get; set; }

    private float TargetHeight => IsVisible ? Math.Min(OriginalHeight + ExtraHeight, Count * ListRow.Height) : 0;
    private float Height { get => _scroller.Place.Size.Y; set => _scroller.Place = Place.Sized(height: value); }

    public void Toggle() => IsVisible = !IsVisible;

    /// <summary>Takes its size at once, with the first row at the top.</summary>
    public void SkipLerp()
    {
        Height = TargetHeight;
        _scroller.JumpTo(0);
    }

    protected override GameObject Layout()
    {
        _scroller.GameObject.Add(new ListGround(Corners.Bottom(Radius.Row))).Add(new Mask());
        _scroller.Content = Content = _scroller.GameObject.AddChild(new Column { Name = "Rows", Place = Place.Top() });
        return new Column { Children = [Header, _scroller] };
    }

    protected override void Update()
    {
        if (Height != TargetHeight) Height = Mathf.MoveTowards(Height, TargetHeight, UnitsPerSecond * Time.UnscaledDeltaTime);
    }
}
