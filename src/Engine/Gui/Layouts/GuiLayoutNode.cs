namespace Engine.Gui.Layouts;

internal enum GuiNodeKind : byte { Control, Space, FlexibleSpace, Row, Column }

/// <summary>The size options that a control or group was called with, in canvas units.</summary>
internal record struct GuiSizeOptions(
    float? Width, float MinWidth, float? MaxWidth, bool? ExpandWidth, float? Height, float MinHeight, float? MaxHeight);

/// <summary>
/// A control, a space, or a row or column of further nodes. The layout measures widths from the inside out, assigns them from the
/// outside in, and then calculates heights and positions. Lengths are canvas units, and y counts downwards.
/// </summary>
internal sealed class GuiLayoutNode
{
    public GuiNodeKind Kind { get; private set; }

    /// <summary>Null for spaces and groups.</summary>
    public GuiControl? Control { get; init; }

    public List<GuiLayoutNode> Children { get; } = [];

    public GuiSizeOptions Options { get; private set; }

    public Insets Margin { get; set; }

    public float MinWidth { get; private set; }

    public float PreferredWidth { get; private set; }

    public float MaxWidth { get; private set; }

    /// <summary>Takes a share of the spare width of its row.</summary>
    public bool ExpandsWidth { get; private set; }

    public float Width { get; set; }

    public float Height { get; private set; }

    private bool IsRow => Kind == GuiNodeKind.Row;

    private bool IsGroup => Kind is GuiNodeKind.Row or GuiNodeKind.Column;

    /// <summary>Contains a scroll view, which can do with less height than its content has.</summary>
    private bool CanShrinkHeight { get; set; }

    /// <summary>Nodes are reused in each pass.</summary>
    public void Reset(GuiNodeKind kind, GuiSizeOptions options = default)
    {
        Kind = kind;
        Options = options;
        Margin = default;
        Children.Clear();
    }

    /// <summary>Calculates the sizes of a column and of everything in it.</summary>
    /// <param name="maxHeight">Scroll views shrink until the column fits into it.</param>
    /// <returns>The height of the column with its margin.</returns>
    public float CalculateSizes(float width, float maxHeight)
    {
        MeasureWidth();
        AssignWidth(width - Margin.Horizontal);
        LimitHeight(maxHeight - Margin.Vertical);
        return Height + Margin.Vertical;
    }

    /// <param name="availableHeight">What exceeds the node's own height goes to its flexible spaces.</param>
    public void SetPosition(float x, float y, float availableHeight)
    {
        if (Control is not null) Control.SetLayoutRect(x, y, Width, Height);
        else if (IsRow) PositionRow(x, y);
        else if (Kind == GuiNodeKind.Column) PositionColumn(x, y, availableHeight);
    }

    /// <summary>Of two neighbouring margins the larger one counts.</summary>
    public static float GapBetween(GuiLayoutNode? previous, GuiLayoutNode next, bool isRow)
    {
        if (previous is null) return 0;
        return isRow
            ? MathF.Max(previous.Margin.Right, next.Margin.Left)
            : MathF.Max(previous.Margin.Bottom, next.Margin.Top);
    }

    private static float RoundToPixels(float length, Func<float, float> round) =>
        round(length * Screen.PixelsPerUnit) / Screen.PixelsPerUnit;

    private void MeasureWidth()
    {
        MinWidth = 0;
        PreferredWidth = 0;
        MaxWidth = float.PositiveInfinity;
        ExpandsWidth = Kind == GuiNodeKind.FlexibleSpace;
        CanShrinkHeight = Control is GuiScrollView;
        if (Control is not null) (MinWidth, PreferredWidth, ExpandsWidth) = Control.MeasureWidth();
        else if (Children.Count > 0) MeasureChildren();

        // Rounded up, because a control that loses part of a pixel would cut off or wrap its text.
        PreferredWidth = RoundToPixels(PreferredWidth - GuiRowLayout.Tolerance, MathF.Ceiling);
        ApplyWidthOptions();
    }

    private void ApplyWidthOptions()
    {
        ExpandsWidth = Options.ExpandWidth ?? ExpandsWidth;
        MinWidth = MathF.Max(MinWidth, Options.MinWidth);
        PreferredWidth = MathF.Max(PreferredWidth, Options.MinWidth);
        if (Options.MaxWidth is { } max)
        {
            MaxWidth = max;
            PreferredWidth = MathF.Min(PreferredWidth, max);
            MinWidth = MathF.Min(MinWidth, max);
        }

        if (Options.Width is { } width)
        {
            MinWidth = width;
            PreferredWidth = width;
            MaxWidth = width;
            ExpandsWidth = false;
        }
    }

    private void MeasureChildren()
    {
        GuiLayoutNode? previous = null;
        var widest = default(Insets);
        foreach (var child in Children)
        {
            child.MeasureWidth();
            ExpandsWidth |= child.ExpandsWidth && (IsRow || child.Kind != GuiNodeKind.FlexibleSpace);
            CanShrinkHeight |= child.CanShrinkHeight;
            var gap = GapBetween(previous, child, IsRow);
            PreferredWidth = IsRow ? PreferredWidth + gap + child.PreferredWidth : MathF.Max(PreferredWidth, child.PreferredWidth);
            MinWidth = IsRow ? MinWidth + gap + child.MinWidth : MathF.Max(MinWidth, child.MinWidth);
            widest = Insets.Max(widest, child.Margin);
            previous = child;
        }

        // The margins at the ends of the group are those of its first and last child.
        var first = Children[0].Margin;
        var last = Children[^1].Margin;
        Margin = IsRow
            ? widest with { Left = first.Left, Right = last.Right }
            : widest with { Top = first.Top, Bottom = last.Bottom };
    }

    private void AssignWidth(float width)
    {
        Width = RoundToPixels(width + GuiRowLayout.Tolerance, MathF.Floor);
        Height = Control?.MeasureHeight(Width) ?? 0;
        if (IsRow) AssignRowWidths();
        else AssignColumnWidths();

        var maxHeight = MathF.Max(Options.MinHeight, Options.MaxHeight ?? float.PositiveInfinity);
        Height = Options.Height ?? Math.Clamp(Height, Options.MinHeight, maxHeight);
        if (Control is not null) Height = RoundToPixels(Height, MathF.Round);
    }

    private void AssignRowWidths()
    {
        GuiRowLayout.DistributeWidth(Children, Width);
        foreach (var child in Children)
        {
            child.AssignWidth(child.Width);
            Height = MathF.Max(Height, child.Height);
        }
    }

    private void AssignColumnWidths()
    {
        GuiLayoutNode? previous = null;
        foreach (var child in Children)
        {
            var wanted = child.ExpandsWidth || child.IsGroup ? child.MaxWidth : child.PreferredWidth;
            child.AssignWidth(MathF.Min(wanted, Width));
            Height += GapBetween(previous, child, isRow: false) + child.Height;
            previous = child;
        }
    }

    private void LimitHeight(float max)
    {
        if (Height <= max || !CanShrinkHeight) return;
        if (Kind != GuiNodeKind.Column)
        {
            foreach (var child in Children) child.LimitHeight(max);
            Height = max;
            return;
        }

        for (var i = Children.Count - 1; i >= 0 && Height > max; i--)
        {
            var child = Children[i];
            if (!child.CanShrinkHeight) continue;
            var heightBefore = child.Height;
            child.LimitHeight(MathF.Max(heightBefore - (Height - max), GuiScrollView.MinHeight));
            Height -= heightBefore - child.Height;
        }
    }

    private void PositionRow(float x, float y)
    {
        GuiLayoutNode? previous = null;
        foreach (var child in Children)
        {
            x += GapBetween(previous, child, isRow: true);
            child.SetPosition(x, y + (Height - child.Height) / 2, child.Height);
            x += child.Width;
            previous = child;
        }
    }

    private void PositionColumn(float x, float y, float availableHeight)
    {
        var flexibleSpaces = 0;
        foreach (var child in Children) flexibleSpaces += child.Kind == GuiNodeKind.FlexibleSpace ? 1 : 0;
        var spaceHeight = flexibleSpaces == 0 ? 0 : MathF.Max(0, availableHeight - Height) / flexibleSpaces;
        GuiLayoutNode? previous = null;
        foreach (var child in Children)
        {
            y += GapBetween(previous, child, isRow: false);
            child.SetPosition(x, y, child.Height);
            y += child.Kind == GuiNodeKind.FlexibleSpace ? spaceHeight : child.Height;
            previous = child;
        }
    }
}
